/*
 * Answers requests for the details of a product's stock: its record, its batches, its log and a
 * report of what the batches are worth. Requests first resolve a company or warehouse record where
 * they name one, and then read batches or log rows for its product. Quantities used and available
 * are not stored but worked out from each batch on the way out.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { groupBy } from '@app/core/entity/group-by';
import { sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { TypeParam } from '@app/core/entity/type-param';
import { prodName } from '@app/pms/entity/prod-name';
import { prods } from '@server/areas/products/tables';
import { Area, long, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { reportPage } from '@server/channel/period';
import { Store } from '@server/store/store';
import { worthOf } from './move';
import { findBatchesInStock } from './picks';
import { companyRecord, describeRecord, warehouseRecord } from './records';
import { Batch, batches, stockLogs, storageSpaces } from './tables';

const { INVENTORY_VAL_SUMMARY_REPORT, INVTMGT, WAREHOUSE } = FuncParam;

/** The code of each movement in a warehouse's log. */
const STORAGE_LOG_TYPES: Record<number, number> = {
  [TypeParam.IL_T_STORING]: TypeParam.SL_T_STORING,
  [TypeParam.IL_T_SHIPING]: TypeParam.SL_T_PICKING,
  [TypeParam.IL_T_ADD]: TypeParam.SL_T_ADD,
  [TypeParam.IL_T_DECREASE]: TypeParam.SL_T_DECREASE,
};

/** One stock record, and the batches that it adds up. */
export const stockDetailActions: Area = {
  ...requireRight([INVTMGT], {
    getInvtById: (call) => describeRecord(call, companyRecord(call, 'invtId')),
    getInvtItmTableList,
  }),
  ...requireRight([WAREHOUSE], {
    getInvtWarehouseById: (call) => describeRecord(call, warehouseRecord(call, 'invtId')),
  }),
  ...requireRight([INVENTORY_VAL_SUMMARY_REPORT], { getInvtItmList: long(getInvtItmList) }),
};

/**
 * Kept apart from the other details because index.ts offers it under `warehouse` and not under
 * `invt`.
 */
export const storedGoodsActions: Area = requireRight([WAREHOUSE], {
  getStorageSpaceItmAvailableList,
});

export const stockLogActions: Area = {
  ...requireRight([INVTMGT], { getInvtLogList }),
  ...requireRight([WAREHOUSE], { getStorageLogList }),
};

function getInvtItmTableList(call: Call) {
  const { prodId } = companyRecord(call, 'invtItm.invtId').prod;
  const rows = findBatchesInStock(call.store, { prodId });
  // `invtId` is set to the product's id, which is how a company's stock record is addressed.
  return { InvtItm: rows.map((batch) => ({ ...batch, invtId: prodId, qtyUse: usedOf(batch) })) };
}

/** What is left of the batches that were stored in a range of days: one row for each product. */
function getInvtItmList(call: Call) {
  const { store } = call;
  const page = reportPage(call, batches);
  // Rows stay separate for each batch here, since each has its own price, and are added up by
  // product below.
  const rows = store.sums(batches, [], ['invtItmId', 'prodId', 'qtyLeft', 'price'], {}, page);
  const stored = groupBy(rows, ({ prodId }) => prodId);
  const products = store.find(prods, { prodId: [...stored.keys()] });
  const names = new Map(products.map((prod) => [prod.prodId, prodName(prod)]));
  return {
    InvtItm: [...stored].map(([prodId, group]) => {
      const qty = quantity(sumOf(group, ({ qtyLeft }) => qtyLeft));
      // The average price, weighted by what is left: 10 at 2 and 30 at 4 give 140 / 40 = 3.5. With
      // nothing left the price is 0, which avoids a division by zero.
      const price = qty && sumOf(group, worthOf) / qty;
      // `qty` is already what is left, so nothing is reported as used.
      return { prodId, prodName: names.get(prodId), qty, qtyUse: 0, price };
    }),
  };
}

function getStorageSpaceItmAvailableList(call: Call) {
  const { store } = call;
  const owner = call.number('storageSpaceItm.owner');
  const prodId = call.number('storageSpaceItm.prodId');
  const rows = findBatchesInStock(store, { prodId, warehouseId: owner });
  return {
    StorageSpaceItm: rows.map((batch) => {
      // A batch need not lie in a storage space; its area and space name are then undefined.
      const space = store.get(storageSpaces, batch.storageSpaceId);
      // If 50 came in, 30 are left and 12 of those are booked, then 20 are used and 18 available.
      return {
        ...batch,
        owner,
        storageAreaId: space?.storageAreaId,
        storageSpace: space?.name,
        qtyUsed: usedOf(batch),
        qtyAvailable: quantity(batch.qtyLeft - batch.qtyBooked),
      };
    }),
  };
}

/**
 * What has gone from the batch since it came in. Booked goods still count as left.
 */
function usedOf({ qty, qtyLeft }: Batch): number {
  return quantity(qty - qtyLeft);
}

function getInvtLogList(call: Call) {
  const { prodId } = companyRecord(call, 'invtLog.cowner').prod;
  return { InvtLog: findLog(call.store, prodId) };
}

function getStorageLogList(call: Call) {
  const { prod, warehouse } = warehouseRecord(call, 'storageLog.cowner');
  const rows = findLog(call.store, prod.prodId, warehouse.warehouseId);
  // Warehouse logs have their own type codes. A type without an entry in `STORAGE_LOG_TYPES` would
  // come out undefined, so a new kind of movement needs one there.
  return {
    StorageLog: rows.map((row) => ({ ...row, type: STORAGE_LOG_TYPES[row.type] })),
  };
}

/**
 * Newest first. The company's log passes no warehouse, the warehouse's log narrows the rows to its
 * own.
 */
function findLog(store: Store, prodId: number, warehouseId?: number) {
  return store.find(stockLogs, { prodId, warehouseId }, { ordering: 'crtDate DESC' });
}
