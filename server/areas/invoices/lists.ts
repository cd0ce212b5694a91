import { FuncParam } from '@app/core/entity/func-param';
import { cents, sumOf } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { openAmount } from '@app/fms/entity/inv';
import { deliveriesOfOrder } from '@server/areas/deliveries/lists';
import { orders } from '@server/areas/orders/tables';
import { PAYABLES, RECEIVABLES } from '@server/areas/right-groups';
import { Area, long, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse, refuseIfEmpty } from '@server/channel/refusal';
import { listCriteria } from '@server/channel/standard-actions';
import { readDocument } from '@server/documents/access';
import { Criteria } from '@server/store/store';
import { View } from '@server/store/view';
import { billableLines } from './billable';
import { COUNTING, isTaxInvoice } from './invoices';
import { PURCHASE_READERS, SALES_READERS } from './kinds';
import { invoicesOpenAtDate } from './reports';
import { readableSides } from './sides';
import { Invoice, invoiceLines, invoices } from './tables';

const { INV_T_ORDINARY, INV_T_CHINA } = TypeParam;
const { INV_CHINA_MGT, INV_CHINA_EXPENSE_MGT } = FuncParam;

/** Unpaid or partly paid, and with no payment under way. */
const PAYABLE = { ...COUNTING, stat: [StatusParam.COMMON_CREATE, StatusParam.COMMON_ACTIVE] };

/** Finding invoices. Clients take a refusal to mean that nothing is left to pay. */
export const listActions: Area = signedIn({
  getInvByAttr: (call) => readInvoice(call, call.id(invoices)),
  getInvList: (call) => ({
    Inv: findInvoices(call, { ...readableInvoices(call), transType: INV_T_ORDINARY }),
  }),
  // Only the balance reports name a day.
  getInvListForPay: long(
    (call) => ({
      Inv: call.page(invoices).toDate
        ? invoicesOpenAtDate(call)
        : refuseIfEmpty(payableInvoices(call)),
    }),
    (form) => !!form['inv.toDate'],
  ),
  getInvAmtPendingPaidByAttr: (call) =>
    cents(sumOf(payableInvoices(call), openAmount)) || refuse('No Data'),

  getChinaInvByAttr: (call) => {
    const invoice = readInvoice(call, call.id(invoices));
    return isTaxInvoice(invoice) ? invoice : notFound(invoices);
  },
  getChinaInvList: (call) => {
    const sides = readableSides(call, [INV_CHINA_MGT], [INV_CHINA_EXPENSE_MGT]);
    return { Inv: findInvoices(call, { ...sides, transType: INV_T_CHINA }) };
  },
});

export const lineListActions: Area = signedIn({
  getTransItmList: (call) => ({
    TransItm: call.store.find(invoiceLines, {
      transId: readInvoice(call, call.number('transItm.transId')).invId,
    }),
  }),
});

/** By a refusal, clients know that no delivery waits for its invoice. */
export const deliveryListActions: Area = signedIn({
  getProdTransfListForInv: (call) => {
    const unbilled = deliveriesOfOrder(call).filter((one) => billableLines(call, one).length);
    return { ProdTransf: refuseIfEmpty(unbilled) };
  },
});

function readInvoice(call: Call, invId: number): Invoice {
  return readDocument(call, invoices, invId).record;
}

function payableInvoices(call: Call): Invoice[] {
  return findInvoices(call, { ...readableInvoices(call), ...PAYABLE })
    .filter((invoice) => openAmount(invoice) > 0)
    .sort((one, other) => one.dueDate.localeCompare(other.dueDate));
}

/** Those that the form asks for, among those that match `where`. */
function findInvoices(call: Call, where: Criteria<Invoice>): Invoice[] {
  const view = new View(call.store, invoices, { where });
  return view.find(listCriteria(call, invoices), call.page(invoices));
}

/** Those of one order are also listed for who may open them but has no list of all invoices. */
function readableInvoices(call: Call): Criteria<Invoice> {
  const transId = call.number('inv.transId');
  if (!transId) return readableSides(call, RECEIVABLES, PAYABLES);
  readDocument(call, orders, transId);
  return { ...readableSides(call, SALES_READERS, PURCHASE_READERS), transId };
}
