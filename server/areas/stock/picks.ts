import { quantity, totalQty } from '@app/core/entity/quantity';
import { today } from '@app/core/entity/today';
import { prodName } from '@app/pms/entity/prod-name';
import { prods } from '@server/areas/products/tables';
import { refuse } from '@server/channel/refusal';
import { Above, Store } from '@server/store/store';
import { Place } from './spaces';
import { Batch, batches } from './tables';

/** A quantity of a product, and which of its batches are meant. What is left out may be any. */
export interface Goods extends Place {
  prodId: number;
  qty: number;
  batchRef?: string;
  /** The expiry date. */
  date1?: string;
  /** Batches of which one piece has to be among them, each named once for a piece. */
  pieces?: number[];
}

/** So much of one batch. */
export interface Portion {
  batch: Batch;
  qty: number;
}

/** What `pick` has set aside of a batch, as whoever picked it has noted it. */
export interface Picked {
  invtItmId: number;
  qty: number;
}

/** How much of a product the company or one warehouse holds, picked goods included. */
export function stockOf(store: Store, prodId: number, warehouseId?: number): number {
  const inStock = { prodId, qtyLeft: new Above(0), warehouseId };
  return quantity(store.sums(batches, ['qtyLeft'], [], inStock)[0].qtyLeft);
}

/** The batches of which something is left, oldest first, as they go out. */
export function findBatchesInStock(store: Store, goods: Omit<Goods, 'qty'>): Batch[] {
  const { prodId, warehouseId, storageSpaceId, batchRef, date1 } = goods;
  const inStock = { prodId, warehouseId, storageSpaceId, batchRef, date1, qtyLeft: new Above(0) };
  return store.find(batches, inStock, { ordering: 'storeDate ASC' });
}

/** The goods, from the first of these batches that nobody has picked. Refuses more than there is. */
export function findFirst(store: Store, goods: Goods, inStock: Batch[]): Portion[] {
  const { prodId, pieces = [] } = goods;
  const portions = inStock.map((batch) => ({ batch, qty: 0 }));
  let missing = goods.qty;
  const take = (portion: Portion, most: number) => {
    const { qtyLeft, qtyBooked } = portion.batch;
    const qty = Math.min(missing, most, quantity(qtyLeft - qtyBooked - portion.qty));
    if (qty <= 0) return;
    portion.qty = quantity(portion.qty + qty);
    missing = quantity(missing - qty);
  };
  for (const portion of portions) {
    take(portion, pieces.filter((invtItmId) => invtItmId === portion.batch.invtItmId).length);
  }
  for (const portion of portions) take(portion, missing);
  const found = portions.filter(({ qty }) => qty > 0);
  if (missing > 0) {
    const name = prodName(store.first(prods, { prodId }) ?? refuse('Please select a product'));
    // The form of a new product starts with the switch on, also for a dish.
    if (!store.count(batches, { prodId })) {
      refuse(
        '{{name}} has never been in stock. If it needs none, switch off "Inventory" in "Product Setup"',
        { name },
      );
    }
    refuse('Not enough stock of {{name}}: {{qty}} available', { name, qty: totalQty(found) });
  }
  return found;
}

/**
 * Sets the goods aside, but none that have expired. They stay in stock, and only a movement that names
 * them takes them.
 */
export function pick(store: Store, goods: Goods): Portion[] {
  const fresh = findBatchesInStock(store, goods).filter(({ date1 }) => !date1 || date1 >= today());
  const portions = findFirst(store, goods, fresh);
  for (const { batch, qty } of portions) {
    store.update(batches, batch.invtItmId, { qtyBooked: quantity(batch.qtyBooked + qty) });
  }
  return portions;
}

/** Frees picked goods. */
export function release(store: Store, picked: Picked[]): Portion[] {
  return picked.map(({ invtItmId, qty }) => {
    const batch = store.get(batches, invtItmId);
    if (!batch || batch.qtyBooked < qty) throw new Error(`The batch ${invtItmId} is not picked`);
    store.update(batches, invtItmId, { qtyBooked: quantity(batch.qtyBooked - qty) });
    return { batch, qty };
  });
}
