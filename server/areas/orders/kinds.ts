import { FuncParam as Func } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isOpenCounterOrder, isProdTransEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import { ORDER_RIGHTS } from '@app/oms/entity/order-rights';
import {
  storeOfOrder,
  storeOfReceivedOrder,
  supplierOf,
  transferReceiver,
} from '@server/areas/cross-company';
import { cancelOutdatedDeliveries } from '@server/areas/deliveries/cancellation';
import { repeatMessage } from '@server/areas/deliveries/deliveries';
import { recallTransfer } from '@server/areas/deliveries/incoming-transfers';
import { IN_FORCE, NOT_DELIVERED } from '@server/areas/deliveries/ordered-goods';
import { storekeepersOf } from '@server/areas/deliveries/storekeepers';
import { updateKitchenJobs } from '@server/areas/pos/kitchen-jobs';
import { reopenServiceOrder } from '@server/areas/rental/reopening';
import { BUYING, PAYABLES, RECEIVABLES } from '@server/areas/right-groups';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { hasRight } from '@server/channel/rights';
import { setDocumentState } from '@server/documents/changes';
import { documentKind, DocumentKind } from '@server/documents/kind';
import { isSent, isWithdrawn, partnerOf } from './orders';
import { orderPaper } from './paper';
import { receiptPaper } from './receipt';
import {
  notifySupplier,
  requireNotInvoiced,
  setSuppliedStatus,
  statusAsSeen,
  suppliedNotices,
  suppliedTodos,
} from './supplied';
import { Order, orderLines, orders } from './tables';

const { TRANS_PO, TRANS_FINISH } = StatusParam;

/** What a supplier's invoices take over from the head of its distributor's order. */
const BILLED_FIELDS = ['frId', 'curr', 'amtType'] as const;

/** What differs between the types of order. */
interface OrderType
  extends
    Pick<
      DocumentKind<Order>,
      'prefix' | 'readers' | 'notice' | 'bookmark' | 'approval' | 'afterChange'
    >,
    Partial<
      Pick<
        DocumentKind<Order>,
        'isEditable' | 'todoOf' | 'papers' | 'receivedNotices' | 'receivedTodos'
      >
    > {
  transType: number;
  title: string;
}

function approval(type: number) {
  return { type, switch: Func.ORD_AUDIT, column: 'statAudit' } as const;
}

// Orders are also read by those who deliver them, and by those who work on their invoices or open
// them from a report, since an invoice shows its order's addresses. The relation reports list sales and
// what distributors have ordered.
const sale = {
  title: 'Sales Order',
  prefix: 'SO-',
  readers: [
    ...RECEIVABLES,
    Func.INVEDIT,
    Func.DOMGT,
    Func.DISTRIBUTORMGT,
    Func.OPERATEING_SALES_REPORT,
    Func.REL_RECEIVING_TOTAL_REPORT,
  ],
  notice: Type.ACTIVITY_T_SALES,
  bookmark: Type.FAVORITE_T_SALES,
  approval: { ...approval(Type.AUDITREL_T_SALES), nextRights: [Func.DOCREATE, Func.INVEDIT] },
};
const purchase = {
  title: 'Purchase Order',
  prefix: 'PO-',
  readers: [...PAYABLES, Func.INVEDIT, Func.DOPURCHASEMGT, Func.OPERATEING_PURCHASE_REPORT],
  notice: Type.ACTIVITY_T_PURCHASE,
  bookmark: Type.FAVORITE_T_PURCHASE,
  approval: { ...approval(Type.AUDITREL_T_PURCHASE), nextRights: [Func.DOCREATE, Func.INVEDIT] },
};

const relPurchaseReaders = [
  ...purchase.readers,
  Func.DISTRIBUTORMGT,
  Func.REL_RECEIVING_TOTAL_REPORT,
];

// The staff can neither write nor change such an order.
const readonlyOrder = {
  isEditable: () => false,
  afterChange: (_: Call, { stat }: Order) => {
    if (stat === TRANS_PO) refuse('Please select a type');
  },
};

// No list shows these. What they were made for decides what becomes of them.
const hiddenOrder = {
  readers: [Func.DOMGT, Func.DOPURCHASEMGT, Func.DOCREATE],
  isEditable: () => false,
  afterChange: (_: Call, { stat }: Order) => {
    if (stat === TRANS_PO || isWithdrawn(stat)) refuse('This can no longer be changed');
  },
};

// Guests place these in their own app.
const guestOrder = { ...readonlyOrder, readers: [], todoOf: undefined };

const orderTypes: OrderType[] = [
  { ...purchase, transType: Type.PRODTRANS_T_P },
  {
    ...purchase,
    transType: Type.PRODTRANS_T_P_REL,
    readers: relPurchaseReaders,
    receivedNotices: suppliedNotices,
    receivedTodos: suppliedTodos,
    afterChange: (call, order, before) => {
      if (before) {
        const isSame = BILLED_FIELDS.every((name) => order[name] === before[name]);
        if (!isSame || isWithdrawn(order.stat)) requireNotInvoiced(call, before);
      }
      updateSource(call, order, before);
      const wasSent = before && isSent(before);
      if (wasSent) {
        const supplier = supplierOf(call, before);
        repeatMessage(supplier, before, order.rmk);
        cancelOutdatedDeliveries(supplier, before.prodTransId);
      }
      if (wasSent || isSent(order)) notifySupplier(call, order);
    },
  },
  { ...sale, transType: Type.PRODTRANS_T_S },
  {
    ...sale,
    transType: Type.PRODTRANS_T_S_REL,
    readers: [...sale.readers, Func.SALE],
  },
  { ...sale, transType: Type.PRODTRANS_T_S_Q, afterChange: updateSource },
  {
    ...sale,
    transType: Type.PRODTRANS_T_S_POS,
    approval: undefined,
    isEditable: isOpenCounterOrder,
    todoOf: undefined,
    afterChange: (call, order, before) => {
      const { prodTransId, stat } = order;
      // Once it was passed on to a supplier, it could no longer be paid.
      if (stat === StatusParam.TRANS_TRANSFERRED) refuse('This order is settled at the counter');
      // The sales form can submit it too, and it must stay on one of the counter's lists.
      if (stat === StatusParam.TRANS_CONFRIM) {
        call.store.update(orders, prodTransId, { statMny: StatusParam.MNY_WATTING_PAYMENT });
      }
      updateKitchenJobs(call, order);
      updateSource(call, order, before);
    },
  },
  {
    ...guestOrder,
    transType: Type.PRODTRANS_T_S_BOOKING,
    title: 'Booking Order',
    prefix: 'BK-',
    notice: Type.ACTIVITY_T_SALES_BOOKING,
  },
  {
    ...guestOrder,
    transType: Type.PRODTRANS_T_S_TAKEAWAY,
    title: 'Takeaway Order',
    prefix: 'TA-',
    readers: [Func.REL_RECEIVING_TOTAL_REPORT],
    notice: Type.ACTIVITY_T_SALES_TAKEAWAY,
    afterChange: (call, order) => {
      guestOrder.afterChange(call, order);
      updateKitchenJobs(call, order);
    },
  },
  {
    ...sale,
    ...readonlyOrder,
    transType: Type.PRODTRANS_T_P_S,
    prefix: 'RS-',
    // Closing its service order is the approval.
    approval: undefined,
    afterChange: (call, order, before) => {
      readonlyOrder.afterChange(call, order);
      if (isWithdrawn(order.stat) && before && !isWithdrawn(before.stat)) {
        reopenServiceOrder(call, order.prodTransId);
      }
    },
    papers: [Type.REPORT_T_RENTAL_SALES, Type.REPORT_T_ORDER].map((type) => ({
      type,
      compose: (call, order) => orderPaper(call, order, 'Rental Sales Order'),
    })),
  },
  { ...hiddenOrder, transType: Type.PRODTRANS_T_RENTAL, title: 'Rental Contract' },
  { ...hiddenOrder, transType: Type.PRODTRANS_T_TRANSFER_IN, title: 'Transfer Order' },
  {
    transType: Type.PRODTRANS_T_Q,
    title: 'Quotation',
    prefix: 'QU-',
    readers: [],
    notice: Type.ACTIVITY_T_QUOTATION,
    bookmark: Type.FAVORITE_T_QUOTATION,
    approval: {
      ...approval(Type.AUDITREL_T_QUOTATION),
      lastDay: ({ dueDate }) => dueDate,
    },
  },
  {
    transType: Type.PRODTRANS_T_TRANSFER,
    title: 'Transfer Order',
    prefix: 'TR-',
    readers: [],
    afterChange: (call, order, before) => {
      const { toId, stat } = order;
      // Refuses a company to which nothing can be transferred.
      if (toId && toId !== before?.toId) transferReceiver(call, toId);
      if (isWithdrawn(stat) && before?.stat === TRANS_FINISH) recallTransfer(call, order);
    },
  },
  {
    transType: Type.PRODTRANS_T_BUILD,
    title: 'Build Order',
    prefix: 'BU-',
    readers: [],
  },
  {
    transType: Type.PRODTRANS_T_DECOMPOSE,
    title: 'Decompose Order',
    prefix: 'DE-',
    readers: [],
  },
];

export const orderKinds = orderTypes.map(({ transType, title, ...differences }) =>
  documentKind({
    table: orders,
    covers: (order) => order.transType === transType,
    writers: [ORDER_RIGHTS[transType]],
    findStore: storeOfOrder,
    // For the other party there is the order's message.
    hidesMemo: ({ owner }, order) => order.owner !== owner && isParty(order, owner),
    onlyReaders,
    isEditable: isProdTransEditable,
    isSubmitted: ({ stat }) => stat !== TRANS_PO && !isWithdrawn(stat),
    reopened: { stat: TRANS_PO, statAudit: 0 },
    statusKind: 'sales',
    summary: (order, store) => ({
      ...partnerOf(order),
      ref: order.custRef,
      custStat1: statusAsSeen(store, order),
      custStat2: order.statMny,
      curr: order.curr,
      mny1: order.mnySale,
    }),
    todoOf: (call, { prodTransId }) => storekeepersOf(call, prodTransId, ORDER_RIGHTS[transType]),
    waiting: { transType, stat: isRelPurchaseTrans(transType) ? IN_FORCE : NOT_DELIVERED },
    memo: Type.RMK_T_TRANS,
    album: Type.ALBUM_T_TRANS_ATTACHMENT,
    addresses: [Type.TRANSFADDR_T_TRANS_BILL, Type.TRANSFADDR_T_TRANS_SHIPPING],
    lines: [{ table: orderLines, memo: Type.RMK_T_PT_PRODITM }],
    papers: [
      { type: Type.REPORT_T_ORDER, compose: (call, order) => orderPaper(call, order, title) },
      { type: Type.REPORT_T_ORDER_RECEIPT, idField: 'inv.transId', compose: receiptPaper },
    ],
    ...differences,
  }),
);

/** The `transType`s of the orders that the caller's rights allow to list. Hidden ones have no prefix. */
export function readableOrderTypes(call: Call): number[] {
  return orderTypes
    .filter(({ prefix }) => prefix)
    .filter(({ transType, readers }) => hasRight(call, ORDER_RIGHTS[transType], ...readers))
    .map(({ transType }) => transType);
}

/** The rights that another company's order takes to be read, where they aren't those of its kind. */
function onlyReaders({ owner }: Call, order: Order): number[] | undefined {
  if (order.owner === owner || order.frId === owner) return undefined;
  // What another company has sold to the caller's is a purchase to its staff.
  if (order.toId === owner) return [...BUYING, ...relPurchaseReaders];
  // A distributor's sale to its own customer is there for the relation reports alone.
  return [Func.REL_RECEIVING_TOTAL_REPORT];
}

function isParty({ frId, toId }: Order, company: number): boolean {
  return frId === company || toId === company;
}

/** Marks the quotation, booking or order from which this one was made, or frees it again. */
function updateSource(call: Call, order: Order, before?: Order): void {
  const { parId } = order;
  const stat = sourceStat(order);
  if (!parId || (before && stat === sourceStat(before))) return;
  // Once its goods have begun to move, these decide its status.
  const source = (storeOfReceivedOrder(call, parId) ?? call.store).get(orders, parId);
  if (before && source?.stat !== sourceStat(before)) return;
  if (source?.owner === call.owner) setDocumentState(call, orders, parId, { stat });
  else setSuppliedStatus(call, parId, stat);
}

function sourceStat({ transType, stat }: Order): number {
  const { TRANS_CONFRIM, TRANS_TRANSFERRED, TRANS_QUOTATION_ON_SALES, TRANS_QUOTATION_SOLD } =
    StatusParam;
  if (isWithdrawn(stat)) return TRANS_CONFRIM;
  if (isRelPurchaseTrans(transType) || transType === Type.PRODTRANS_T_S_POS) {
    return TRANS_TRANSFERRED;
  }
  return stat === TRANS_PO ? TRANS_QUOTATION_ON_SALES : TRANS_QUOTATION_SOLD;
}
