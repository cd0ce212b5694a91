import { Domain } from '@server/areas/domain';
import { receiptPrinterActions } from './receipt-printer';
import { tableActions } from './restaurant-tables';
import { starter } from './starter';
import * as tables from './tables';

export const posDomain: Domain = {
  actions: {
    print: [receiptPrinterActions],
    resource: [tableActions],
  },
  tables,
  starter,
};
