import { Domain } from '@server/areas/domain';
import { bookingActions } from './bookings';
import { demoGuests } from './demo-guests';
import { kitchenActions } from './kitchen';
import { orderAttrActions } from './order-attrs';
import { queueActions, ticketPrintActions } from './queue';
import { receiptPrinterActions } from './receipt-printer';
import { tableActions } from './restaurant-tables';
import { starter } from './starter';
import { switchActions } from './switches';
import * as tables from './tables';
import { takeawayActions } from './takeaway';
import { timeslotActions } from './timeslots';

export const posDomain: Domain = {
  actions: {
    flag: [switchActions],
    job: [timeslotActions],
    print: [receiptPrinterActions],
    qrcode: [ticketPrintActions],
    resource: [tableActions],
    trans: [orderAttrActions, queueActions, bookingActions, takeawayActions, kitchenActions],
  },
  tables,
  starter,
  demo: demoGuests,
};
