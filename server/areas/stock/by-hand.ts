import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { network } from '@server/areas/cross-company';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { ledgerLines } from '@server/areas/ledger/tables';
import { wasBoughtAsCost } from '@server/areas/orders/stocked-lines';
import { requireStockable, withParent } from '@server/areas/products/stocked';
import { prods } from '@server/areas/products/tables';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { checkRight, siteHas } from '@server/channel/rights';
import { dayAfter } from '@server/store/days';
import { Except, Store } from '@server/store/store';
import { move, Movement, MovingDocument } from './move';
import { findBatchesInStock, stockOf } from './picks';
import { companyRecord, warehouseRecord } from './records';
import { findOpenSpaces, isOffered, placeName } from './spaces';
import { Batch, batches, stockLogs } from './tables';

const { IL_T_ADD, IL_T_DECREASE, IL_T_STORING, IL_T_SHIPING } = TypeParam;

/** The days after its registration in which a company enters the stock that it has already. */
const OPENING_DAYS = 31;

/** Corrections of stock by hand. */
export const byHandActions: Area = requireRight([FuncParam.INVTMGT_OWNER_EDIT], {
  addInvtQty: changeCompanyStock(IL_T_ADD),
  decreaseInvtQty: changeCompanyStock(IL_T_DECREASE),
  addInvtWarehouseQty: changeWarehouseStock(IL_T_ADD),
  decreaseInvtWarehouseQty: changeWarehouseStock(IL_T_DECREASE),
});

function changeCompanyStock(type: MovingDocument['type']): Action {
  return (call) => {
    if (siteHas(call, FuncParam.WAREHOUSE)) {
      refuse('Please change the stock in its warehouse');
    }
    const { prodId } = companyRecord(call, 'invtItm.invtId').prod;
    const goods = { prodId, qty: call.field('invtItm.qty', 'real') };
    const batch = type === IL_T_ADD && postedBatch(call, type, 'invtItm', prodId);
    return moveByHand(call, type, 'invtLog', { ...goods, ...batch });
  };
}

function changeWarehouseStock(type: MovingDocument['type']): Action {
  return (call) => {
    checkRight(call, FuncParam.WAREHOUSE);
    const { store } = call;
    const { prod, warehouse } = warehouseRecord(call, 'invt.invtId');
    const { prodId } = prod;
    const { warehouseId } = warehouse;
    const storageSpaceId = call.number('storageSpaceItm.storageSpaceId') || undefined;
    const isDecrease = type === IL_T_DECREASE;
    const stored = findBatchesInStock(store, { prodId, warehouseId });
    const isThere = stored.some((batch) => batch.storageSpaceId === storageSpaceId);
    if (isDecrease && !isThere) checkEnabled(store, stored);
    const places = isDecrease ? stored : findOpenSpaces(store, { warehouseId });
    const hasChoice = new Set(places.map((place) => place.storageSpaceId)).size > 1;
    if (!storageSpaceId && hasChoice) refuse('Please select a storage space of this warehouse');
    const goods = {
      prodId,
      qty: call.field('storageSpaceItm.qty', 'real'),
      warehouseId,
      storageSpaceId,
      ...postedBatch(call, type, 'storageSpaceItm', prodId),
    };
    // Goods also leave a disabled warehouse, so that it can be emptied and deleted.
    if (isDecrease && !findBatchesInStock(store, goods).length) {
      refuse('This storage space holds no such batch');
    }
    return moveByHand(call, type, 'storageLog', goods);
  };
}

/** The forms offer no disabled space or area. Whoever looks for goods there is told to enable it. */
function checkEnabled(store: Store, stored: Batch[]): void {
  const hidden = stored.find(({ storageSpaceId }) => !isOffered(store, storageSpaceId));
  if (!hidden) return;
  const name = placeName(store, hidden.storageSpaceId);
  refuse('The goods lie in {{name}}, which has to be enabled first', { name });
}

/**
 * Many goods have no batch number or expiry date, so each is required only if all stock of the
 * product has one. A decrease without them takes from any batch.
 */
function postedBatch(call: Call, type: MovingDocument['type'], alias: string, prodId: number) {
  const { store } = call;
  const batchRef = call.text(`${alias}.batchRef`).trim() || undefined;
  const date1 = call.field(`${alias}.date1`, 'day') || undefined;
  const inStock = findBatchesInStock(store, { prodId });
  const isRequired = (column: 'batchRef' | 'date1') =>
    inStock.length > 0 && inStock.every((batch) => batch[column]);
  // Goods without a number may just be on their way from one place to another.
  const mayHaveNone = type === IL_T_ADD && store.count(batches, { prodId, batchRef: '' }) > 0;
  if (!batchRef && !mayHaveNone && isRequired('batchRef')) refuse('Please enter the batch number');
  if (!date1 && isRequired('date1')) refuse('Please enter the expiry date');
  return { batchRef, date1 };
}

function moveByHand(
  call: Call,
  type: MovingDocument['type'],
  log: string,
  goods: Movement,
): string {
  const { store } = call;
  const ref = call.text(`${log}.text1`).trim() || refuse('Please enter the reference');
  if (type === IL_T_ADD) requireStockable(store, goods.prodId);
  const document = { type, ref, rmk: call.field(`${log}.rmk`, 'note'), day: today() };
  // What is left of a product that is no longer stocked can be corrected too.
  const invt = stockOf(store, goods.prodId) ? SystemParam.RS_YES : undefined;
  const prodId = withParent(store, goods.prodId);
  const isTraded = store.count(stockLogs, { prodId, type: [IL_T_STORING, IL_T_SHIPING] }) > 0;
  // Many products get their cost, or the right one, only after their stock was entered.
  const cost = isTraded ? undefined : store.first(prods, { prodId: goods.prodId })?.cost;
  const against =
    isTraded || wasBoughtAsCost(store, prodId)
      ? Account.STOCK_DIFFERENCES
      : untradedAccount(call, prodId);
  const { portions } = move(store, document, { ...goods, invt, price: cost || undefined }, against);
  if (!portions.length) refuse('No Data');
  return 'Update successfully';
}

/**
 * What a company begins with is the owners' capital, and no profit. What corrects a product's first entry
 * stands on the same account.
 */
function untradedAccount(call: Call, prodId: number[]): Account {
  const { store } = call;
  const entries = store.find(stockLogs, { prodId });
  const first = store.first(ledgerLines, {
    type: TypeParam.STMTLOG_T_INVTLOG,
    owner: entries.map(({ invtLogId }) => invtLogId),
    stmtId: new Except(findAccount(store, Account.INVENTORY).stmtId),
  });
  if (first) return first.stmtId;
  // An entry that was worth nothing yet has no lines.
  const day = entries[0]?.crtDate ?? today();
  const { crtDate: registered } = network(call).get(call.owner)!;
  return day <= dayAfter(registered, OPENING_DAYS)
    ? Account.SHARE_CAPITAL
    : Account.STOCK_DIFFERENCES;
}
