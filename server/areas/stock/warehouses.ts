/*
 * Serves the screens on which a company keeps its warehouses, the areas in them and the spaces in
 * each area. Most actions are built from the standard ones and wrapped in checks or follow-up
 * work. The lists need a sign-in, while reading one row or changing any needs the warehouse
 * management right. Areas and spaces carry their warehouse's id in `owner`, which is taken from
 * the parent row on creation.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { redirectReceipts } from '@server/areas/deliveries/receiving-orders';
import { Action, Answer, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { getRow, listedIds } from '@server/channel/rows';
import {
  create,
  disable,
  enable,
  list,
  listCriteria,
  one,
  remove,
  requireName,
  update,
} from '@server/channel/standard-actions';
import { Above } from '@server/store/store';
import { Table } from '@server/store/table';
import { batches, storageAreas, storageSpaces, warehouses } from './tables';

/** The warehouses, their areas, and the spaces in each area. */
export const warehouseActions: Area = {
  ...signedIn({
    getWarehouseList,
    getStorageAreaList: list(storageAreas),
    getStorageSpaceList: list(storageSpaces),
  }),
  ...requireRight([FuncParam.WAREHOUSEMGT], {
    getWarehouseByAttr: one(warehouses),
    createWarehouse: requireName(warehouses, create(warehouses)),
    updateWarehouse: requireName(warehouses, update(warehouses)),
    enableWarehouseList: thenRedirect(enable(warehouses)),
    disableWarehouseList: thenRedirect(disable(warehouses)),
    deleteWarehouseListByStat: thenRedirect(deleteIfEmpty(warehouses)),

    getStorageAreaByAttr: one(storageAreas),
    createStorageArea: requireRefAndName(storageAreas, createStorageArea),
    updateStorageArea: requireRefAndName(storageAreas, update(storageAreas)),
    enableStorageAreaList: thenRedirect(enable(storageAreas)),
    disableStorageAreaList: thenRedirect(disable(storageAreas)),

    getStorageSpaceByAttr: one(storageSpaces),
    createStorageSpace: thenRedirect(requireRefAndName(storageSpaces, createStorageSpace)),
    updateStorageSpace: requireRefAndName(storageSpaces, update(storageSpaces)),
    enableStorageSpaceList: thenRedirect(enable(storageSpaces)),
    disableStorageSpaceList: thenRedirect(disable(storageSpaces)),
    deleteStorageSpaceListByStat: thenRedirect(deleteIfEmpty(storageSpaces)),
  }),
};

/** The list shows `text1` under a warehouse's name. */
function getWarehouseList(call: Call) {
  const rows = call.store.find(warehouses, listCriteria(call, warehouses));
  // Each row is copied before `text1` is added, so the row from the store keeps its own fields.
  return { Warehouse: rows.map((warehouse) => ({ ...warehouse, text1: warehouse.descri })) };
}

function createStorageArea(call: Call): Answer {
  // The form's `owner` is looked up as a warehouse first, and the id of the row found becomes the
  // `owner` of the new area.
  const { warehouseId: owner } = getRow(call.store, warehouses, call.number('storageArea.owner'));
  return create(storageAreas, { owner })(call);
}

/** A space belongs to the warehouse of its area, whichever the form names. */
function createStorageSpace(call: Call): Answer {
  const storageAreaId = call.number('storageSpace.storageAreaId');
  // `owner` here is the warehouse id that the area got when it was created, so the space and its
  // area agree.
  const { owner } = getRow(call.store, storageAreas, storageAreaId);
  return create(storageSpaces, { storageAreaId, owner })(call);
}

function requireRefAndName<R extends { name?: string }>(table: Table<R>, action: Action): Action {
  // The reference is checked before the name, so a form lacking both is told about the reference.
  // One of blanks only counts as empty.
  const named = requireName(table, action);
  return (call) =>
    call.text(`${table.alias}.custRef`).trim() ? named(call) : refuse('Please enter the reference');
}

/** After a change of what takes goods, those that are about to arrive may go elsewhere. */
function thenRedirect(action: Action): Action {
  return (call) => {
    const answer = action(call);
    // This has to follow the action, because receipts are redirected by the state it leaves. If
    // the action throws, nothing is redirected.
    redirectReceipts(call);
    return answer;
  };
}

/** For a table whose id is a column of the batches. */
function deleteIfEmpty<R extends { stat: number }>(table: Table<R>): Action {
  // `table.key` names the batch column to search, such as `storageSpaceId`. Used-up batches, with
  // `qtyLeft` 0, do not block. One filled place blocks the whole request: for ids 3 and 4 with 2.5
  // left in 4, neither is deleted.
  return (call) =>
    call.store.count(batches, { [table.key]: listedIds(call, table), qtyLeft: new Above(0) })
      ? refuse('This can not be deleted while goods are stored in it')
      : remove(table)(call);
}
