import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { prodName } from '@app/pms/entity/prod-name';
import { Invt } from '@app/wms/entity/invt';
import { brandName } from '@server/areas/products/brands';
import { prods } from '@server/areas/products/tables';
import { unitName } from '@server/areas/settings/settings-lists';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { Row } from '@server/store/table';
import { stockOf } from './picks';
import { warehouses } from './tables';

/*
 * A stock record is not stored: every product has one for the company and one for each warehouse.
 * Its `invtId` is made of the warehouse's id, 0 for the company, and the product's.
 */

/** Above every `prodId`. */
const WAREHOUSE_STEP = 10_000_000;

interface StockRecord {
  prod: Row<typeof prods>;
  warehouse?: Row<typeof warehouses>;
}

export function invtIdOf(prodId: number, warehouseId = 0): number {
  return warehouseId * WAREHOUSE_STEP + prodId;
}

/** The company's stock record whose id the form holds in this field. */
export function companyRecord(call: Call, field: string): StockRecord {
  return { prod: call.store.first(prods, { prodId: call.number(field) }) ?? notFound(prods) };
}

/** The same for a warehouse's record. */
export function warehouseRecord(call: Call, field: string): Required<StockRecord> {
  const invtId = call.number(field);
  const prod = call.store.first(prods, { prodId: invtId % WAREHOUSE_STEP });
  const warehouse = call.store.get(warehouses, Math.floor(invtId / WAREHOUSE_STEP));
  return prod && warehouse ? { prod, warehouse } : notFound(prods);
}

export function describeRecord(call: Call, { prod, warehouse }: StockRecord): Invt {
  const { prodId } = prod;
  return {
    invtId: invtIdOf(prodId, warehouse?.warehouseId),
    type: warehouse ? TypeParam.INVT_T_WAREHOUSE : TypeParam.INVT_T_COMPANY,
    owner: warehouse?.warehouseId ?? call.owner,
    ownerName: warehouse?.name,
    prodId,
    prodName: prodName(prod),
    prodBrandName: brandName(call, prod.brandId),
    prodModel: prod.text2,
    qty: stockOf(call.store, prodId, warehouse?.warehouseId),
    unit: unitName(call.store, prod.unit),
    stat: StatusParam.COMMON_ACTIVE,
  };
}
