import { cents, round, sumOf } from '@app/core/entity/money';
import { quantity, totalQty } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Account } from '@server/areas/ledger/account';
import { book, credit, debit } from '@server/areas/ledger/book';
import { isStocked, withParent } from '@server/areas/products/stocked';
import { prods } from '@server/areas/products/tables';
import { refuse } from '@server/channel/refusal';
import { notAfterToday } from '@server/store/days';
import { Store } from '@server/store/store';
import { findBatchesInStock, findFirst, Goods, Picked, Portion, release } from './picks';
import { findSpace } from './spaces';
import { Batch, batches, stockLogs, warehouses } from './tables';

const { COMMON_ACTIVE } = StatusParam;
const { IL_T_STORING, IL_T_ADD, IL_T_DECREASE, STMTLOG_T_INVTLOG, WAREHOUSE_T_COMMON } = TypeParam;

export const PRICE_DECIMALS = 6;

/** What the log tells of a movement. */
export interface MovingDocument {
  /** Goods come in by `IL_T_STORING`, and by hand by `IL_T_ADD`. The other two take them out. */
  type: (typeof TypeParam)['IL_T_STORING' | 'IL_T_ADD' | 'IL_T_SHIPING' | 'IL_T_DECREASE'];
  /** A `PRODTRANSF_T_` code. */
  prodTransfType?: number;
  /** The number that users see. */
  ref: string;
  day: string;
  rmk?: string;
}

export interface Movement extends Goods {
  /** An order line's `invt`. Without it, the product says whether it is stocked. */
  invt?: number;
  /** Of goods that come in: the cost of one unit, in the company's currency; else `usualPrice`. */
  price?: number;
  /** Of goods that go out: what was picked of them. The rest comes from the oldest batches. */
  picked?: Picked[];
  /** They are sold at the counter, which takes the goods of the shop first. */
  atCounter?: boolean;
}

/** What came into a batch or went out of it. */
interface Moved extends Portion {
  value: number;
}

/**
 * Takes goods into stock or out of it, writes the log, and books their value on the inventory
 * account against the given one. Nothing else changes stock. Passes over what isn't stocked.
 */
export function move(
  store: Store,
  document: MovingDocument,
  movement: Movement,
  against: Account,
): { value: number; portions: Moved[] } {
  const { prodId, qty, invt } = movement;
  const findProd = () => store.first(prods, { prodId }) ?? refuse('Please select a product');
  if (invt ? invt !== SystemParam.RS_YES : !isStocked(findProd())) {
    return { value: 0, portions: [] };
  }
  if (quantity(qty) <= 0) refuse('Please enter the quantity');

  const { type, prodTransfType, ref, rmk } = document;
  const day = notAfterToday(document.day);
  const comesIn = type === IL_T_STORING || type === IL_T_ADD;
  const findPrice = () => movement.price ?? usualPrice(store, type, movement, findProd().cost);
  const portions = comesIn
    ? [addBatch(store, movement, findPrice(), day)]
    : takeOut(store, movement);

  for (const warehouseId of new Set(portions.map(({ batch }) => batch.warehouseId))) {
    const moved = portions.filter(({ batch }) => batch.warehouseId === warehouseId);
    const value = totalValue(moved);
    const { invtLogId } = store.insert(stockLogs, {
      prodId,
      warehouseId,
      type,
      prodTransfType,
      prodTransfCustRef: ref,
      qty: totalQty(moved),
      price: round(value / totalQty(moved), PRICE_DECIMALS),
      rmk,
      crtDate: day,
    });
    const change = comesIn ? value : -value;
    const lines = [debit(Account.INVENTORY, change), credit(against, change)];
    book(store, { type: STMTLOG_T_INVTLOG, id: invtLogId, ref }, [{ day, lines }]);
  }
  return { value: totalValue(portions), portions };
}

export function worthOf({ qtyLeft, price }: Pick<Batch, 'qtyLeft' | 'price'>): number {
  return cents(qtyLeft * price);
}

/**
 * The price of the batch with this number. Else that at which the product was just taken out by hand, so
 * that goods which are carried from one place to another keep their worth. Else the average, else that of
 * the last goods, of which a customer may bring some back. Else the cost.
 */
function usualPrice(store: Store, type: number, { batchRef, ...goods }: Movement, cost: number) {
  // A sub price that was never in stock gets goods of its product.
  const wasInStock = (prodId: number) => store.count(batches, { prodId }) > 0;
  const prodId = withParent(store, goods.prodId).find(wasInStock);
  if (!prodId) return cost;
  const sameBatch = batchRef && store.first(batches, { prodId, batchRef }, 'storeDate DESC');
  if (sameBatch) return sameBatch.price;
  const byHand = { prodId, type: [IL_T_ADD, IL_T_DECREASE] };
  const former = type === IL_T_ADD && store.first(stockLogs, byHand, 'crtDate DESC');
  if (former && former.type === IL_T_DECREASE) return former.price;
  const inStock = findBatchesInStock(store, { prodId });
  const qty = sumOf(inStock, ({ qtyLeft }) => qtyLeft);
  if (qty) return sumOf(inStock, worthOf) / qty;
  return store.first(batches, { prodId }, 'storeDate DESC')!.price || cost;
}

function addBatch(store: Store, movement: Movement, price: number, storeDate: string): Moved {
  const { prodId, qty, batchRef, date1 } = movement;
  const { storageSpaceId, owner: warehouseId } = findSpace(store, movement);
  const batch = store.insert(batches, {
    prodId,
    warehouseId,
    storageSpaceId,
    qty,
    qtyLeft: qty,
    price: round(price, PRICE_DECIMALS),
    batchRef,
    date1,
    storeDate,
  });
  return { batch, qty, value: worthOf(batch) };
}

function takeOut(store: Store, { picked = [], atCounter, ...goods }: Movement): Moved[] {
  const qty = quantity(goods.qty - totalQty(picked));
  if (qty < 0) throw new Error('More was picked than is moved');
  const ofPicked = release(store, picked).map((portion) => takeFromBatch(store, portion));
  const oldestFirst = findBatchesInStock(store, goods);
  const inStock = atCounter ? shopFirst(store, oldestFirst) : oldestFirst;
  const rest = findFirst(store, { ...goods, qty }, inStock);
  return [...ofPicked, ...rest.map((portion) => takeFromBatch(store, portion))];
}

/** A shop is an enabled warehouse of the type "Common". */
function shopFirst(store: Store, inStock: Batch[]): Batch[] {
  const shops = store
    .find(warehouses, { type: WAREHOUSE_T_COMMON, stat: COMMON_ACTIVE })
    .map(({ warehouseId }) => warehouseId);
  const isInShop = ({ warehouseId }: Batch) => shops.includes(warehouseId);
  return [...inStock.filter(isInShop), ...inStock.filter((batch) => !isInShop(batch))];
}

/** Goods cost what their batch loses in worth, so that no cent stays behind in an empty one. */
function takeFromBatch(store: Store, { batch: { invtItmId }, qty }: Portion): Moved {
  const before = store.get(batches, invtItmId)!;
  const batch = { ...before, qtyLeft: quantity(before.qtyLeft - qty) };
  store.update(batches, invtItmId, { qtyLeft: batch.qtyLeft });
  return { batch, qty, value: cents(worthOf(before) - worthOf(batch)) };
}

function totalValue(portions: Moved[]): number {
  return cents(sumOf(portions, ({ value }) => value));
}
