import { Area, signedIn } from '@server/channel/action';
import { list } from '@server/channel/standard-actions';
import { warehouses } from './tables';

/** Where the company keeps its goods. */
export const warehouseActions: Area = signedIn({ getWarehouseList: list(warehouses) });
