import { Area, signedIn } from '@server/channel/action';
import { list } from '@server/channel/standard-actions';
import { warehouses } from './tables';

export const warehouseActions: Area = signedIn({ getWarehouseList: list(warehouses) });
