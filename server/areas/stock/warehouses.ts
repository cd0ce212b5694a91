import { FuncParam } from '@app/core/entity/func-param';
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

function createStorageArea(call: Call): Answer {
  const { warehouseId: owner } = getRow(call.store, warehouses, call.number('storageArea.owner'));
  return create(storageAreas, { owner })(call);
}

/** A space belongs to the warehouse of its area, whichever the form names. */
function createStorageSpace(call: Call): Answer {
  const storageAreaId = call.number('storageSpace.storageAreaId');
  const { owner } = getRow(call.store, storageAreas, storageAreaId);
  return create(storageSpaces, { storageAreaId, owner })(call);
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
