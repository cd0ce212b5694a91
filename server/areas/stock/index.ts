/*
 * Joins the actions, tables, starter and demo data of stock into one domain. The keys under
 * `actions` are the first part of an action's name, as in `invt/addInvtQty`, and one key can take
 * groups from several modules.
 */
import { Domain } from '@server/areas/domain';
import { byHandActions } from './by-hand';
import { demo } from './demo';
import { stockDetailActions, stockLogActions, storedGoodsActions } from './details';
import { stockListActions } from './lists';
import { processingActions } from './processing';
import { productIdActions } from './product-ids';
import { serialNumberActions } from './serial-numbers';
import { starter } from './starter';
import * as tables from './tables';
import { warehouseActions } from './warehouses';

export const stockDomain: Domain = {
  actions: {
    invt: [stockListActions, stockDetailActions, byHandActions],
    log: [stockLogActions],
    prod: [serialNumberActions, productIdActions],
    trans: [processingActions],
    warehouse: [warehouseActions, storedGoodsActions],
  },
  tables,
  starter,
  demo,
};
