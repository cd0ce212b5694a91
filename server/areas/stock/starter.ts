/*
 * Gives a new company the storage it needs before goods can be put anywhere, inserting from the
 * top down because each row needs the id of the one above.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { NewCompany } from '@server/areas/company/create-company';
import { storageAreas, storageSpaces, warehouses } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

/** Adds a warehouse with one area and one space, since every batch lies in a space. */
export function starter({ store, owner, localName }: NewCompany): void {
  const { warehouseId } = store.insert(warehouses, {
    owner,
    name: localName('Main Warehouse', '主仓库'),
    type: TypeParam.WAREHOUSE_T_STORAGE,
    stat,
  });
  const { storageAreaId } = store.insert(storageAreas, {
    owner: warehouseId,
    custRef: 'A',
    name: localName('Main Area', '主库区'),
    stat,
  });
  // The space holds the warehouse's id besides its area's, since `placeName` looks up the
  // warehouse directly from the space.
  store.insert(storageSpaces, {
    owner: warehouseId,
    storageAreaId,
    custRef: 'A-1',
    name: localName('Shelf 1', '1号货架'),
    stat,
  });
}
