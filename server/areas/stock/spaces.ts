import { StatusParam } from '@app/core/entity/status-param';
import { refuse } from '@server/channel/refusal';
import { Store } from '@server/store/store';
import { storageAreas, storageSpaces, warehouses } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

/** Where goods lie. What is left out may be any. */
export interface Place {
  warehouseId?: number;
  storageSpaceId?: number;
}

/** The spaces of the place that take goods: they are enabled, as are their area and warehouse. */
export function findOpenSpaces(store: Store, { warehouseId, storageSpaceId }: Place) {
  const owner = store.find(warehouses, { warehouseId, stat }).map((one) => one.warehouseId);
  const storageAreaId = store.find(storageAreas, { owner, stat }).map((one) => one.storageAreaId);
  return store.find(storageSpaces, { storageSpaceId, storageAreaId, stat });
}

export function findOpenSpace(store: Store, place: Place) {
  return findOpenSpaces(store, place).at(0);
}

/** The same, but refuses a place that takes none. */
export function findSpace(store: Store, place: Place) {
  return (
    findOpenSpace(store, place) ??
    refuse(
      place.storageSpaceId === undefined
        ? 'Please set up a storage space first'
        : 'Please select a storage space of this warehouse',
    )
  );
}

/** Whether forms offer the space: it is enabled, as is its area. */
export function isOffered(store: Store, storageSpaceId: number): boolean {
  const space = store.first(storageSpaces, { storageSpaceId, stat });
  return !!space && store.count(storageAreas, { storageAreaId: space.storageAreaId, stat }) > 0;
}

/** "Main Warehouse / A / A-01" */
export function placeName(store: Store, storageSpaceId: number): string {
  const space = store.get(storageSpaces, storageSpaceId)!;
  const area = store.get(storageAreas, space.storageAreaId)!;
  return [store.get(warehouses, space.owner)!.name, area.name, space.name].join(' / ');
}
