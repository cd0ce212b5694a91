import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { codeOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Customer } from '@app/crm/entity/customer';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { OrderActions } from '../order/order-actions';
import { isScreen, ScreenName } from '../registry';

/** The id of a new document, under the name by which its screen takes it. */
export type Draft = Reply<{ prodTransId?: number; mnyTransId?: number }>;

/** A document that can be started with a member. */
interface Start {
  text: string;
  /** The screen that goes on with it. */
  screen: string;
  /** What the member has to be for it. */
  role: 'cust' | 'supplier';
  /** The feature that the company needs. */
  func: number;
  draft: (entId: number) => Draft;
}

/** The documents between the user's company and its customers and suppliers. */
@Injectable({ providedIn: 'root' })
export class MemberDocuments {
  private readonly funcService = inject(FuncService);
  private readonly mnyTransService = inject(MnyTransService);
  private readonly orderActions = inject(OrderActions);

  private readonly starts: Start[] = [
    {
      text: 'Purchase',
      screen: 'Purchase',
      role: 'supplier',
      func: FuncParam.PURCHASE,
      draft: (entId) => this.orderActions.create(TypeParam.PRODTRANS_T_P, entId),
    },
    {
      text: 'Quotation',
      screen: 'Quotation',
      role: 'cust',
      func: FuncParam.QUOTATION,
      draft: (entId) => this.orderActions.create(TypeParam.PRODTRANS_T_Q, entId),
    },
    {
      text: 'Sale',
      screen: 'Sale',
      role: 'cust',
      func: FuncParam.SALE,
      draft: (entId) => this.orderActions.create(TypeParam.PRODTRANS_T_S, entId),
    },
    {
      text: 'Payment Receiving',
      screen: 'PaymentReceiving',
      role: 'cust',
      func: FuncParam.PAYEDIT,
      draft: (entId) => this.mnyTransService.gotoMnyTransReceiving(entId),
    },
    {
      text: 'Payment',
      screen: 'Payment',
      role: 'supplier',
      func: FuncParam.PAYEDIT,
      draft: (entId) => this.mnyTransService.gotoMnyTransPayment(entId),
    },
  ];

  startsWith(member: Customer): (Start & { screen: ScreenName })[] {
    return this.starts.filter(
      (start): start is Start & { screen: ScreenName } =>
        isScreen(start.screen) &&
        codeOf(member[start.role]) === SystemParam.RS_YES &&
        this.funcService.checkCurrWebSiteFuncByVal(start.func),
    );
  }
}
