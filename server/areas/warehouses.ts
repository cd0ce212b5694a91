import { Area, list } from '../channel/area';
import { warehouses } from '../store/tables/wms';

/** Where the company keeps its goods. */
export const warehouse: Area = { getWarehouseList: list(warehouses) };
