import { Warehouse } from '@app/wms/entity/warehouse';
import { table } from '@server/store/table';

export const warehouses = table(Warehouse, {
  warehouseId: 'id',
  owner: 'int',
  name: 'text',
  type: 'int',
  descri: 'text',
  text1: 'text',
  stat: 'int',
});
