/*
 * Creates orders: empty drafts, stock orders, sales made from quotations, and orders that are
 * confirmed from the start. Each gets its head from draftHead, which sets the defaults, the two
 * parties, the user and the status. The usual terms depend on the inserted order, so they are
 * written in a second step. A sale from a quotation then takes over its lines, addresses, remarks
 * and photos.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isProdTransTransferable } from '@app/core/entity/status-rules';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { isQuotationTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { homeCurr } from '@server/areas/company/profile';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { siteHas } from '@server/channel/rights';
import { getDocument, readDocument } from '@server/documents/access';
import { findAddress, saveAddress } from '@server/documents/addresses';
import { copyAlbum } from '@server/documents/album';
import { createDocument, deriveDocument } from '@server/documents/changes';
import { copyMemo } from '@server/documents/memo';
import { Store } from '@server/store/store';
import { partiesOf, updateHead } from './forms';
import { updateTotals } from './lines';
import { Order, orderLines, orders } from './tables';
import { usualTerms } from './terms';

const {
  ALBUM_T_TRANS_ATTACHMENT,
  PRODTRANS_T_TRANSFER,
  PRODTRANS_T_BUILD,
  PRODTRANS_T_DECOMPOSE,
  PRODTRANS_T_S_Q,
  PRODTRANS_T_P_REL,
  PRODTRANS_T_S_REL,
  RMK_T_PT_PRODITM,
  RMK_T_TRANS,
  TRANSFADDR_T_TRANS_BILL,
  TRANSFADDR_T_TRANS_SHIPPING,
} = TypeParam;

/** New orders: empty ones, and sales that are made of quotations. */
export const draftActions: Area = signedIn({
  createDefaultProdTrans: (call) => {
    const { frId, toId, curr } = call.record(orders);
    const transType = call.number('prodTrans.transType');
    const order = createDraft(call, { transType, frId, toId });
    const terms = usualTerms(call.store, order);
    // A currency in the form wins over the usual one. This goes through updateHead because a
    // changed currency also needs its exchange rate.
    updateHead(call, order, { ...terms, curr: curr || terms.curr });
    // Read again, because `order` still holds the head from before the terms.
    return getDocument(call.store, orders, order.prodTransId).record;
  },
  // A transfer starts with 0 for its receiver, to be chosen in the form; the next two name the
  // company itself.
  createTransferProdTrans: (call) => createStockOrder(call, PRODTRANS_T_TRANSFER, 0),
  createBuildProdTrans: (call) => createStockOrder(call, PRODTRANS_T_BUILD, call.owner),
  createDecomposeProdTrans: (call) => createStockOrder(call, PRODTRANS_T_DECOMPOSE, call.owner),
  transferAsSalesProdTransWithLimit,
});

/** Inserts a draft order with a new reference. */
export function createDraft(call: Call, order: Partial<ProdTrans>): Order {
  return createDocument(call, orders, draftHead(call, order));
}

/** Inserts a submitted order in the company's currency, whoever the caller is. It has no lines yet. */
export function deriveOrder(call: Call, order: Partial<ProdTrans>): Order {
  // The status has to follow the spread, as draftHead sets every order to TRANS_PO.
  const head = { ...draftHead(call, order), stat: StatusParam.TRANS_CONFRIM };
  const derived = deriveDocument(call, orders, head);
  // The company's currency replaces the one in the usual terms, since it comes later.
  const terms = { ...usualTerms(call.store, derived), curr: homeCurr(call.store) };
  call.store.update(orders, derived.prodTransId, terms);
  return { ...derived, ...terms };
}

function draftHead(call: Call, order: Partial<ProdTrans>): Partial<ProdTrans> {
  // The order of the spreads decides who wins. A caller can replace the defaults above `...order`,
  // as a quotation's rate replaces the 1, but not the parties, user and statuses below it. A key
  // that is present but undefined replaces a default, too.
  return {
    prodType: TypeParam.TRANS_PROD_T_PROD,
    transDate: today(),
    amtType: usualAmtType(call, order),
    otherCurr: SystemParam.RS_NO,
    toCurrRate: 1,
    ...order,
    ...partiesOf(call, order),
    userId: call.user,
    stat: StatusParam.TRANS_PO,
    statMny: StatusParam.MNY_CREATE,
  };
}

/** An order that only moves goods. Its form has no currency to choose. */
function createStockOrder(call: Call, transType: number, toId: number): Order {
  return createDraft(call, { transType, toId, curr: homeCurr(call.store) });
}

/** Orders between related companies are always without the tax: their forms can't say otherwise. */
function usualAmtType(call: Call, { transType }: Partial<ProdTrans>): number {
  const { ORDER_AMTTYPE_CUST, ORDER_AMTTYPE_CUST_INC_TAX } = FuncParam;
  const isRelated = transType === PRODTRANS_T_P_REL || transType === PRODTRANS_T_S_REL;
  // Prices include the tax only if both settings are on and the companies aren't related.
  const isIncluded =
    !isRelated && siteHas(call, ORDER_AMTTYPE_CUST) && siteHas(call, ORDER_AMTTYPE_CUST_INC_TAX);
  return isIncluded ? TypeParam.AMOUNT_T_IN_TAX : TypeParam.AMOUNT_T_EX_TAX;
}

/**
 * Makes a draft sale from a quotation. Possible again only if that sale is cancelled or deleted.
 */
function transferAsSalesProdTransWithLimit(call: Call): ProdTrans {
  const { store } = call;
  const quotation = readDocument(call, orders, call.id(orders)).record;
  // An order of another type, or another company's quotation, is answered as if it didn't exist.
  if (!isQuotationTrans(quotation.transType) || quotation.owner !== call.owner) notFound(orders);
  if (!isProdTransTransferable(quotation)) refuse('This can no longer be changed');
  const { prodTransId: parId, toId, curr, otherCurr, toCurr, toCurrRate } = quotation;
  const { amtType, payType, transLocationId, transClassId, rmk } = quotation;
  const terms = { amtType, payType, transLocationId, transClassId, rmk };
  const money = { curr, otherCurr, toCurr, toCurrRate };
  // parId ties the sale to its quotation. The agreed currency and rate are passed on, so they
  // aren't looked up afresh.
  const sale = createDraft(call, { transType: PRODTRANS_T_S_Q, parId, toId, ...money, ...terms });
  const { prodTransId } = sale;
  // The due date isn't carried over: on a quotation it says how long the offer is valid, on a sale
  // it follows from the terms.
  const { termDays, dueDate } = usualTerms(store, sale);
  store.update(orders, prodTransId, { termDays, dueDate });
  copyContent(store, parId, prodTransId);
  // Has to follow copyContent, since the new head has no lines to add up before that.
  updateTotals(call, prodTransId);
  const photos = { type: ALBUM_T_TRANS_ATTACHMENT, owner: parId };
  copyAlbum(call, photos, getDocument(store, orders, prodTransId));
  // `sale` lacks the due date and the totals written since, so the row is read again.
  return getDocument(store, orders, prodTransId).record;
}

/** Copies the lines, addresses and remarks of one order to another. */
export function copyContent(store: Store, from: number, to: number): void {
  for (const line of store.find(orderLines, { prodTransId: from })) {
    const copy = store.insert(orderLines, { ...line, prodTransId: to });
    // A line's memo hangs on the line's id, so it is copied to the id that the insert has
    // returned.
    copyMemo(store, RMK_T_PT_PRODITM, line.prodTransItmId, copy.prodTransItmId);
  }
  for (const type of [TRANSFADDR_T_TRANS_BILL, TRANSFADDR_T_TRANS_SHIPPING]) {
    saveAddress(store, { type, owner: to }, findAddress(store, { type, owner: from }));
  }
  // This memo is stored apart from the head's own rmk field, which the caller has to copy itself.
  copyMemo(store, RMK_T_TRANS, from, to);
}
