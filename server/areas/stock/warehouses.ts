import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { Action, Area, requireRight, signedIn } from '@server/channel/action';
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

const { COMMON_ACTIVE } = StatusParam;

/** The warehouses, their areas, and the spaces in each area. */
export const warehouseActions: Area = {
  ...signedIn({
    getWarehouseList,
    getStorageAreaList: list(storageAreas),
    getStorageSpaceList: list(storageSpaces),
  }),
  ...requireRight([FuncParam.WAREHOUSEMGT], {
    getWarehouseByAttr: one(warehouses),
    createWarehouse: requireName(warehouses, create(warehouses, { stat: COMMON_ACTIVE })),
    updateWarehouse: requireName(warehouses, update(warehouses)),
    enableWarehouseList: enable(warehouses),
    disableWarehouseList: disable(warehouses),
    deleteWarehouseListByStat: deleteIfEmpty(warehouses),

    getStorageAreaByAttr: one(storageAreas),
    createStorageArea: requireRefAndName(storageAreas, createStorageArea),
    updateStorageArea: requireRefAndName(storageAreas, update(storageAreas)),
    enableStorageAreaList: enable(storageAreas),
    disableStorageAreaList: disable(storageAreas),

    getStorageSpaceByAttr: one(storageSpaces),
    createStorageSpace: requireRefAndName(storageSpaces, createStorageSpace),
    updateStorageSpace: requireRefAndName(storageSpaces, update(storageSpaces)),
    enableStorageSpaceList: enable(storageSpaces),
    disableStorageSpaceList: disable(storageSpaces),
    deleteStorageSpaceListByStat: deleteIfEmpty(storageSpaces),
  }),
};

/** The list shows `text1` under a warehouse's name. */
function getWarehouseList(call: Call) {
  const rows = call.store.find(warehouses, listCriteria(call, warehouses));
  return { Warehouse: rows.map((warehouse) => ({ ...warehouse, text1: warehouse.descri })) };
}

function createStorageArea(call: Call): string {
  const { store } = call;
  const { warehouseId: owner } = getRow(store, warehouses, call.number('storageArea.owner'));
  store.insert(storageAreas, { ...call.record(storageAreas), owner, stat: COMMON_ACTIVE });
  return 'Save successfully';
}

/** A space belongs to the warehouse of its area, whichever the form names. */
function createStorageSpace(call: Call): string {
  const { store } = call;
  const { storageAreaId, owner } = getRow(
    store,
    storageAreas,
    call.number('storageSpace.storageAreaId'),
  );
  const own = { storageAreaId, owner, stat: COMMON_ACTIVE };
  store.insert(storageSpaces, { ...call.record(storageSpaces), ...own });
  return 'Save successfully';
}

function requireRefAndName<R extends { name?: string }>(table: Table<R>, action: Action): Action {
  const named = requireName(table, action);
  return (call) =>
    call.text(`${table.alias}.custRef`).trim() ? named(call) : refuse('Please enter the reference');
}

/** For a table whose id is a column of the batches. */
function deleteIfEmpty<R extends { stat: number }>(table: Table<R>): Action {
  return (call) =>
    call.store.count(batches, { [table.key]: listedIds(call, table), qtyLeft: new Above(0) })
      ? refuse('This can not be deleted while goods are stored in it')
      : remove(table)(call);
}
