/*
 * Joins the actions, tables, starter and demo data of the restaurant and its counter into one
 * domain. The key above a group of actions is the first part of their path:
 * `transf/gotoPaymentForPOS` is found in checkoutActions and `trans/keepProdTrans` in
 * counterActions. Moving a group to another key changes the path its callers must use.
 */
import { Domain } from '@server/areas/domain';
import { bookingActions } from './bookings';
import { checkoutActions, counterActions } from './counter';
import { demo } from './demo';
import { kitchenActions } from './kitchen';
import { orderAttrActions } from './order-attrs';
import { queueActions, ticketPrintActions } from './queue';
import { seatingActions, tableActions } from './restaurant-tables';
import { starter } from './starter';
import { switchActions } from './switches';
import * as tables from './tables';
import { takeawayActions } from './takeaway';
import { timeslotActions } from './timeslots';
import { voucherActions } from './vouchers';

export const posDomain: Domain = {
  actions: {
    flag: [switchActions],
    job: [timeslotActions],
    mny: [voucherActions],

    qrcode: [ticketPrintActions],
    resource: [tableActions],
    transf: [checkoutActions],
    trans: [
      counterActions,
      orderAttrActions,
      seatingActions,
      queueActions,
      bookingActions,
      takeawayActions,
      kitchenActions,
    ],
  },
  tables,
  starter,
  demo,
};
