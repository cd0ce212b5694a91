import { Domain } from '@server/areas/domain';
import { starter } from './starter';
import * as tables from './tables';
import { warehouseActions } from './warehouses';

export const stockDomain: Domain = {
  actions: {
    warehouse: [warehouseActions],
  },
  tables,
  starter,
};
