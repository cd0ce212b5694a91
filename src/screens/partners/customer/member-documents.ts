import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Customer } from '@app/crm/entity/customer';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { OrderDrafts } from '@app/oms/service/order-drafts';
import { isScreen, KnownName, ScreenName } from '@screens/registry';

/** The id of a new document, named like the parameter of the screen that edits it. */
export type Draft = Reply<{ prodTransId?: number; mnyTransId?: number }>;

/** A document that can be started with a member. */
interface NewDocument {
  text: string;
  /** The screen that edits the draft. */
  screen: KnownName;
  /** The role that the member needs. */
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
  private readonly orderDrafts = inject(OrderDrafts);

  private readonly documents: NewDocument[] = [
    {
      text: 'Purchase',
      screen: 'Purchase',
      role: 'supplier',
      func: FuncParam.PURCHASE,
      draft: (entId) => this.orderDrafts.create(TypeParam.PRODTRANS_T_P, entId),
    },
    {
      text: 'Quotation',
      screen: 'Quotation',
      role: 'cust',
      func: FuncParam.QUOTATION,
      draft: (entId) => this.orderDrafts.create(TypeParam.PRODTRANS_T_Q, entId),
    },
    {
      text: 'Sale',
      screen: 'Sale',
      role: 'cust',
      func: FuncParam.SALE,
      draft: (entId) => this.orderDrafts.create(TypeParam.PRODTRANS_T_S, entId),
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

  availableFor(member: Customer): (NewDocument & { screen: ScreenName })[] {
    return this.documents.filter(
      (start): start is NewDocument & { screen: ScreenName } =>
        isScreen(start.screen) &&
        member[start.role] === SystemParam.RS_YES &&
        this.funcService.checkCurrWebSiteFuncByVal(start.func),
    );
  }
}
