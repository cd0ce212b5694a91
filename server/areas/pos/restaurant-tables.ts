/*
 * Lists a restaurant's tables with those that are taken, and seats an open counter order at one.
 * Whether a table is taken isn't stored with it: both actions work it out through seatedOrders,
 * from the open counter orders and their attributes. The list only shows the changed state, while
 * seating checks the holder before it writes.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { OPEN_AT_COUNTER } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { orders } from '@server/areas/orders/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { byId, findPage } from '@server/channel/standard-actions';
import { now } from '@server/store/days';
import { Above, Store } from '@server/store/store';
import { openCounterOrder } from './counter';
import { shiftStart } from './kitchen-jobs';
import { orderAttrs, resources } from './tables';

/** The tables of a restaurant. One is taken until its order is paid, but for no longer than a shift. */
export const tableActions: Area = requireRight([FuncParam.POS, FuncParam.RESOURCEMGT], {
  getTableListWithChecking,
  getResourceById: byId(resources),
});

export const seatingActions: Area = requireRight([FuncParam.POS], { createOrUpdateProdTransAttr });

function getTableListWithChecking(call: Call) {
  // Holds the ids of taken tables, so that each table of the page needs just one lookup.
  const taken = new Set(seatedOrders(call.store).map(({ num1 }) => num1));
  const tables = findPage(call, resources);
  return {
    Resource: tables.map((table) =>
      taken.has(table.resourceId) ? { ...table, stat: Stat.COMMON_SELECTION } : table,
    ),
  };
}

function createOrUpdateProdTransAttr(call: Call): string {
  const { store } = call;
  const { prodTransId } = openCounterOrder(store, call.number('prodTransAttr.prodTransId'));
  const seating = call.record(orderAttrs);
  // Without a num1 in the post there is no holder, since seatedOrders leaves out rows without a
  // table.
  const holder = seatedOrders(store).find(({ num1 }) => num1 === seating.num1);
  // An order may save again at its own table, for instance with another number of guests.
  if (holder && holder.prodTransId !== prodTransId) refuse('This table is taken');
  // Keyed by the order, so each has one row. The new date2 starts the hold on the table afresh.
  store.upsert(orderAttrs, { prodTransId }, { ...seating, date2: now() });
  return 'Save successfully';
}

/** The attributes of the open counter orders that hold a table. */
function seatedOrders(store: Store) {
  const open = store.find(orders, {
    transType: TypeParam.PRODTRANS_T_S_POS,
    stat: OPEN_AT_COUNTER,
  });
  const prodTransId = open.map((order) => order.prodTransId);
  // A seating from before this time no longer holds its table, even if its order is still open.
  const date2 = new Above(shiftStart());
  return store.find(orderAttrs, { prodTransId, date2 }).filter(({ num1 }) => num1);
}
