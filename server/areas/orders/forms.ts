import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isPurchaseTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { homeCurr } from '@server/areas/company/profile';
import { companyName } from '@server/areas/partners/companies';
import { exchangeRates } from '@server/areas/settings/tables';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { askApproval } from '@server/documents/approval';
import { saveRmk } from '@server/documents/memo';
import { rmks } from '@server/documents/tables';
import { saveAddresses } from './addresses';
import { reprice, updateTotals } from './lines';
import { orderTypeOf } from './order-types';
import { announceOrder, editableOrder, ownOrder, partnerOf } from './orders';
import { orders } from './tables';

const { RS_YES, RS_NO } = SystemParam;
const { TRANS_CONFRIM, TRANS_QUOTATION_SOLD } = StatusParam;

type Fields = (keyof typeof orders.form)[];

const PARTIES: Fields = ['frId', 'toId'];

/** Writing an order, up to the moment when it is submitted. */
export const formActions: Area = signedIn({
  updateProdTransFrId: change(PARTIES),
  updateProdTransToId: change(PARTIES),
  updateProdTransAmtType: change(['amtType']),
  updateProdTransCurr: change(['curr', 'toCurrRate']),
  updateProdTransRmk: change(['rmk']),
  saveProdTransAllData: (call) => {
    save(call);
    return 'Save successfully';
  },
  doneProdTransAllData: (call) => {
    submitOrder(call, save(call));
    return 'Submitted';
  },
});

function change(names: Fields): Action {
  return (call) => {
    updateHead(
      call,
      editableOrder(call, call.number('prodTrans.prodTransId')),
      postedFields(call, names),
    );
    return 'Update successfully';
  };
}

/** The named fields, as far as the form carries them. */
function postedFields(call: Call, names: Fields): Partial<ProdTrans> {
  const form = call.record(orders);
  return Object.fromEntries(names.filter((name) => name in form).map((name) => [name, form[name]]));
}

/** Takes the whole form: the order's head, its memo and its addresses. */
function save(call: Call): number {
  const order = editableOrder(call, call.number('prodTrans.prodTransId'));
  const prodTransId = order.prodTransId!;
  updateHead(call, order, call.record(orders));
  const { rmk1 } = call.record(rmks, 'transRmk');
  if (rmk1 !== undefined) saveRmk(call, prodTransId, TypeParam.RMK_T_TRANS, rmk1);
  saveAddresses(call, prodTransId);
  return prodTransId;
}

/** Changes an order's head, and what depends on it: names, exchange rate, prices and amounts. */
export function updateHead(call: Call, order: ProdTrans, changes: Partial<ProdTrans>): void {
  const { store } = call;
  const id = order.prodTransId!;
  const { custRef = '', transDate = '' } = changes;
  const revised: ProdTrans = {
    ...order,
    ...changes,
    ...partiesOf(call, { ...order, ...changes }),
    ...currencyFields(call, order, changes),
    // Neither may be blanked: lists sort by the date, and scanning looks up the reference.
    custRef: custRef || order.custRef,
    transDate: transDate || order.transDate,
  };
  store.update(orders, id, revised);
  reprice(store, order, revised);
  updateTotals(store, id);
}

/** The two companies of an order. One side is always the user's own. */
export function partiesOf(call: Call, order: Partial<ProdTrans>): Partial<ProdTrans> {
  const { transType, frId = 0, toId = 0 } = order;
  const [seller, buyer] = isPurchaseTrans(transType) ? [frId, call.owner] : [call.owner, toId];
  return {
    frId: seller,
    frName: companyName(call, seller),
    toId: buyer,
    toName: companyName(call, buyer),
  };
}

/** The rate is the posted one, else the order's, else that of the company's list, else 0. */
function currencyFields(
  call: Call,
  order: ProdTrans,
  changes: Partial<ProdTrans>,
): Partial<ProdTrans> {
  const { curr = '' } = { ...order, ...changes };
  const home = homeCurr(call.store);
  if (!curr || curr === home) return { curr, otherCurr: RS_NO, toCurr: '', toCurrRate: 1 };
  const known = curr === order.curr ? order.toCurrRate : 0;
  const listed = call.store.first(exchangeRates, { frCurr: curr, toCurr: home })?.rate;
  const toCurrRate = changes.toCurrRate || known || listed || 0;
  return { curr, otherCurr: RS_YES, toCurr: home, toCurrRate };
}

/** Confirms the order, and asks for its approval where that is needed. */
export function submitOrder(call: Call, prodTransId: number): void {
  const { store } = call;
  const order = ownOrder(call, prodTransId);
  const { statAudit, auditors } = askApproval(call, {
    type: orderTypeOf(order)?.audit ?? 0,
    custId: prodTransId,
    custRef: order.custRef,
    custName: partnerOf(order).entName,
  });
  const curr = order.curr || homeCurr(store);
  store.update(orders, prodTransId, { curr, stat: TRANS_CONFRIM, statAudit });
  updateTotals(store, prodTransId);
  const quotation = { prodTransId: order.parId ?? 0, transType: TypeParam.PRODTRANS_T_Q };
  store.update(orders, quotation, { stat: TRANS_QUOTATION_SOLD });
  announceOrder(call, prodTransId, auditors.length ? { audit: auditors } : {});
}
