import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isPurchaseTrans, isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { homeCurr } from '@server/areas/company/profile';
import { ents } from '@server/areas/company/tables';
import { suppliers } from '@server/areas/cross-company';
import { redirectDeliveries, repeatMessage } from '@server/areas/deliveries/deliveries';
import { redirectReceipts } from '@server/areas/deliveries/receiving-orders';
import { isAddressOfContact, usualAddress } from '@server/areas/partners/addresses';
import { companyName } from '@server/areas/partners/companies';
import { currencyOf } from '@server/areas/settings/exchange-rates';
import { checkPayMode } from '@server/areas/settings/settings-lists';
import { warehouses } from '@server/areas/stock/tables';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { findAddress, saveAddress, savePostedAddress } from '@server/documents/addresses';
import { editDocument, submitDocument } from '@server/documents/changes';
import { savePostedMemo } from '@server/documents/memo';
import { transfAddrs } from '@server/documents/tables';
import { reprice, updateTotals } from './lines';
import { partnerOf } from './orders';
import { Order, orders } from './tables';
import { termsOfNext } from './terms';

type Fields = (keyof typeof orders.form)[];

const PARTIES: Fields = ['frId', 'toId'];

/** The two addresses, each with its alias in forms and the kind of contact that it usually names. */
const BILL = {
  type: TypeParam.TRANSFADDR_T_TRANS_BILL,
  alias: 'transBillAddr',
  contact: TypeParam.CONTACT_K_DEFAULT_BILL,
};
const SHIPPING = {
  type: TypeParam.TRANSFADDR_T_TRANS_SHIPPING,
  alias: 'transShippingAddr',
  contact: TypeParam.CONTACT_K_DEFAULT_SHIPPING,
};
export const ADDRESSES = [BILL, SHIPPING];

/** Writing an order, up to the moment when it is submitted. */
export const formActions: Area = signedIn({
  updateProdTransFrId: changeHead(PARTIES),
  updateProdTransToId: changeHead(PARTIES),
  updateProdTransAmtType: changeHead(['amtType']),
  updateProdTransCurr: changeHead(['curr', 'toCurrRate']),
  updateProdTransRmk: changeHead(['rmk']),
  saveProdTransBillInfo: edit('Save successfully', (call, order) =>
    saveFormAddress(call, order, BILL),
  ),
  saveProdTransShippingInfo: edit('Save successfully', (call, order) =>
    saveFormAddress(call, order, SHIPPING),
  ),
  saveProdTransAllData: edit('Save successfully', saveAll),
  doneProdTransAllData: submit(submitAll),
  confirmBuildProdTrans: confirmWithRemark(TypeParam.PRODTRANS_T_BUILD),
  confirmDecomposeProdTrans: confirmWithRemark(TypeParam.PRODTRANS_T_DECOMPOSE),
});

/** An action that changes the order which the form names, and answers the message. */
function edit(message: string, change: (call: Call, order: Order) => void): Action {
  return (call) => {
    editDocument(call, orders, call.id(orders), (order) => change(call, order));
    return message;
  };
}

/** The same for an action that also submits the order. */
function submit(change: (call: Call, order: Order) => void): Action {
  return (call) => {
    submitDocument(call, orders, call.id(orders), (order) => {
      change(call, order);
      confirmOrder(call, order.prodTransId);
    });
    return 'Submitted';
  };
}

function changeHead(names: Fields): Action {
  return edit('Update successfully', (call, order) =>
    updateHead(call, order, postedFields(call, names)),
  );
}

function confirmWithRemark(transType: number): Action {
  return submit((call, order) => {
    if (order.transType !== transType) notFound(orders);
    updateHead(call, order, postedFields(call, ['rmk']));
  });
}

/** The named fields, as far as the form carries them. */
function postedFields(call: Call, names: Fields): Partial<ProdTrans> {
  const form = call.record(orders);
  return Object.fromEntries(names.filter((name) => name in form).map((name) => [name, form[name]]));
}

/** Takes the whole form: the order's head, its memo and its addresses. */
function submitAll(call: Call, order: Order): void {
  saveHeadAndMemo(call, order);
  for (const address of ADDRESSES) saveFormAddress(call, order, address);
}

/**
 * The same for "Save". Forms offer the buyer's usual address to an order without one of its own. Where
 * nothing else is new, saving that with an order that was submitted is no change.
 */
function saveAll(call: Call, order: Order): void {
  const { changes } = call.store;
  saveHeadAndMemo(call, order);
  const isChanged = order.stat === StatusParam.TRANS_PO || call.store.changes > changes;
  for (const address of ADDRESSES) {
    if (isChanged || !isUsualAddress(call, order, address)) saveFormAddress(call, order, address);
  }
}

function saveHeadAndMemo(call: Call, order: Order): void {
  updateHead(call, order, call.record(orders));
  savePostedMemo(call, { type: TypeParam.RMK_T_TRANS, owner: order.prodTransId }, 'transRmk');
}

/** Whether the order has no address of its own, and the form one of the buyer's contacts. */
function isUsualAddress(
  call: Call,
  { prodTransId, toId }: Order,
  { type, alias }: (typeof ADDRESSES)[number],
): boolean {
  if (findAddress(call.store, { type, owner: prodTransId })) return false;
  const posted = Object.assign(new TransfAddr(), call.record(transfAddrs, alias));
  return !posted.warehouseId && isAddressOfContact(call, toId, posted);
}

function saveFormAddress(
  call: Call,
  order: Order,
  { type, alias }: (typeof ADDRESSES)[number],
): void {
  // Refuses a warehouse that isn't the company's.
  call.field(`${alias}.warehouseId`, warehouses);
  savePostedAddress(call, { type, owner: order.prodTransId }, alias);
  redirectReceipts(call, order.prodTransId);
}

/** Changes an order's head, and what depends on it: names, exchange rate, prices and amounts. */
export function updateHead(call: Call, order: Order, changes: Partial<ProdTrans>): void {
  const { store } = call;
  const id = order.prodTransId;
  const { custRef = '', transDate = '' } = changes;
  checkPayMode(store, changes.payType);
  const fixed = {
    ...partiesOf(call, { ...order, ...changes }),
    // Neither may be blanked: lists sort by the date, and scanning looks up the reference.
    custRef: custRef || order.custRef,
    transDate: transDate || order.transDate,
  };
  const addressed: Order = { ...order, ...fixed };
  const hasOtherPartner = partnerOf(addressed).entId !== partnerOf(order).entId;
  const revised: Order = {
    ...order,
    ...(hasOtherPartner && termsOfNext(store, order, addressed)),
    ...changes,
    ...currencyFields(call, order, changes),
    ...fixed,
  };
  store.update(orders, id, revised);
  if (revised.toId !== order.toId) replaceAddressesOfBuyer(call, order, revised.toId);
  if (hasOtherPartner) redirectDeliveries(call, revised);
  repeatMessage(call, order, revised.rmk);
  reprice(call, order, revised);
  updateTotals(call, id);
}

/** The next buyer's usual addresses take the place of this one's. An edited address stays. */
function replaceAddressesOfBuyer(call: Call, { prodTransId, toId }: Order, nextId: number): void {
  const { store } = call;
  for (const { type, contact } of ADDRESSES) {
    const key = { type, owner: prodTransId };
    const addr = findAddress(store, key);
    if (addr && isAddressOfContact(call, toId, addr)) {
      saveAddress(store, key, usualAddress(store, nextId, contact));
    }
  }
}

/** The two companies of an order. One side is always the user's own. */
export function partiesOf(call: Call, order: Partial<ProdTrans>): Partial<ProdTrans> {
  const { transType, frId = 0, toId = 0 } = order;
  const [seller, buyer] = isPurchaseTrans(transType) ? [frId, call.owner] : [call.owner, toId];
  // One that only buys from the company is known to it, too.
  if (isRelPurchaseTrans(transType) && seller && !suppliers(call).includes(seller)) notFound(ents);
  return {
    frId: seller,
    frName: companyName(call, seller),
    toId: buyer,
    toName: companyName(call, buyer),
  };
}

/** The rate is the posted one, else the order's, else that of the company's list, else 0. */
function currencyFields(call: Call, order: Order, changes: Partial<ProdTrans>): Partial<ProdTrans> {
  const { curr } = { ...order, ...changes };
  const known = curr === order.curr ? order.toCurrRate : 0;
  return currencyOf(call.store, curr, changes.toCurrRate || known);
}

/** Ends an order's time as a draft. Call it inside `submitDocument`. */
export function confirmOrder(call: Call, prodTransId: number): void {
  const { store } = call;
  const curr = store.get(orders, prodTransId)?.curr || homeCurr(store);
  store.update(orders, prodTransId, { curr, stat: StatusParam.TRANS_CONFRIM });
  updateTotals(call, prodTransId);
}
