import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply, success } from '@app/core/entity/result';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { isScreen } from '@screens/registry';
import { OrderActions } from '../order-actions';
import { pendingInvMny } from '../order-sides';

const { INVEDIT, PAYEDIT, DOCREATE } = FuncParam;

/** The right and the screen that each task needs. */
const requirements = {
  invoice: [INVEDIT, 'InvWithDO'],
  invoiceDeliveries: [INVEDIT, 'InvWithDO'],
  pay: [PAYEDIT, 'InvPayment'],
  createDelivery: [DOCREATE, 'DOWithInv'],
  deliver: [DOCREATE, 'DODetail'],
} as const;

/** An open task on an order, its invoices or its deliveries. */
export interface Todo {
  task: keyof typeof requirements;
  /** Whether the user may do it. */
  mayDo: boolean;
  amount?: number;
  invoices?: Inv[];
  deliveries?: ProdTransf[];
}

/** Finds the open tasks of an order. */
@Injectable({ providedIn: 'root' })
export class TodoFinder {
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly invService = inject(InvService);
  private readonly funcService = inject(FuncService);
  private readonly orderActions = inject(OrderActions);

  async find(order: ProdTrans): Reply<Todo[]> {
    const isQuotation = this.orderActions.sideOf(order).kind === 'quotation';
    if (isQuotation || !this.orderActions.isSent(order)) return success([]);
    const { prodTransId: transId } = order;
    const { prodTransfService: deliveries } = this;
    const byDelivery = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.FINANCE_INV_BY_DO);
    const [unbilled, unpaid, isMissing, undelivered] = await Promise.all([
      byDelivery ? dataIfAny(deliveries.getProdTransfListForProdTransInv(transId)) : undefined,
      dataIfAny(this.invService.getInvListForPay({ transId })),
      dataIfAny(this.prodTransService.checkProdTransNeedNewsDO(transId)),
      dataIfAny(deliveries.getProdTransfListForPendingDlvy(transId)),
    ]);
    const todos: Omit<Todo, 'mayDo'>[] = [];
    const amount = pendingInvMny(order);
    if (amount && !byDelivery) todos.push({ task: 'invoice', amount });
    if (unbilled?.length) todos.push({ task: 'invoiceDeliveries', deliveries: unbilled });
    if (unpaid?.length) todos.push({ task: 'pay', invoices: unpaid });
    if (isMissing) todos.push({ task: 'createDelivery' });
    if (undelivered?.length) todos.push({ task: 'deliver', deliveries: undelivered });
    return success(todos.map((todo) => ({ ...todo, mayDo: this.mayDo(todo.task) })));
  }

  private mayDo(task: Todo['task']): boolean {
    const [right, screen] = requirements[task];
    return isScreen(screen) && this.funcService.checkCurrUserFuncByVal(right);
  }
}

/** The data of a reply; nothing after a refusal, by which the server says that there is none. */
async function dataIfAny<T>(reply: Reply<T>): Promise<T | undefined> {
  return (await reply).data;
}
