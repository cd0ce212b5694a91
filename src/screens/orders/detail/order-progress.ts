import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { answer, Reply } from '@app/core/entity/result';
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

/** What has come of an order, and what is still to come. Absent is what there can't be yet. */
export interface OrderProgress {
  todos: Todo[];
  invoices?: Inv[];
  deliveries?: ProdTransf[];
  /** The sales created from a quotation. */
  sales?: ProdTrans[];
}

@Injectable({ providedIn: 'root' })
export class OrderProgressService {
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly invService = inject(InvService);
  private readonly funcService = inject(FuncService);
  private readonly orderActions = inject(OrderActions);

  async find(order: ProdTrans): Reply<OrderProgress> {
    const { prodTransId: transId } = order;
    // A draft or an unapproved order has no further documents.
    if (!this.orderActions.isSent(order)) return answer({ todos: [] });
    if (this.orderActions.sideOf(order).kind === 'quotation') {
      const sales = this.prodTransService.getQuotationSalesProdTransList(transId);
      return answer({ todos: [], sales: await dataOf(sales) });
    }
    const [todos, invoices, deliveries] = await Promise.all([
      this.findTodos(order),
      dataOf(this.invService.getInvListByAttr({ transId })),
      dataOf(this.prodTransfService.getProdTransfListByAttr({ transId })),
    ]);
    return answer({ todos, invoices, deliveries });
  }

  private async findTodos(order: ProdTrans): Promise<Todo[]> {
    const { prodTransId: transId } = order;
    const { prodTransfService: deliveries } = this;
    const byDelivery = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.FINANCE_INV_BY_DO);
    const [unbilled, unpaid, isMissing, undelivered] = await Promise.all([
      byDelivery ? dataOf(deliveries.getProdTransfListForProdTransInv(transId)) : undefined,
      dataOf(this.invService.getInvListForPay({ transId })),
      dataOf(this.prodTransService.checkProdTransNeedNewsDO(transId)),
      dataOf(deliveries.getProdTransfListForPendingDlvy(transId)),
    ]);
    const todos: Omit<Todo, 'mayDo'>[] = [];
    const amount = pendingInvMny(order);
    if (amount && !byDelivery) todos.push({ task: 'invoice', amount });
    if (unbilled?.length) todos.push({ task: 'invoiceDeliveries', deliveries: unbilled });
    if (unpaid?.length) todos.push({ task: 'pay', invoices: unpaid });
    if (isMissing) todos.push({ task: 'createDelivery' });
    if (undelivered?.length) todos.push({ task: 'deliver', deliveries: undelivered });
    return todos.map((todo) => ({ ...todo, mayDo: this.mayDo(todo.task) }));
  }

  private mayDo(task: Todo['task']): boolean {
    const [right, screen] = requirements[task];
    return isScreen(screen) && this.funcService.checkCurrUserFuncByVal(right);
  }
}

/** The data of a reply; nothing after a refusal, by which the server says that there is none. */
async function dataOf<T>(reply: Reply<T>): Promise<T | undefined> {
  return (await reply).data;
}
