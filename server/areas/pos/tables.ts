/*
 * Describes the rows that the restaurant's actions store: their columns, the indexes for finding
 * them and the words for a missing one. The columns under form are filled in by the client, while
 * others, such as a ticket's ord and code, are set by the server.
 */
import { Timeslot } from '@app/crm/entity/timeslot';
import { Voucher } from '@app/fms/entity/voucher';
import { Flag } from '@app/oms/entity/flag';
import { Job } from '@app/oms/entity/job';
import { ProdTransAttr } from '@app/oms/entity/prod-trans-attr';
import { Resource } from '@app/oms/entity/resource';
import { TransSeq } from '@app/oms/entity/trans-seq';
import { codesOf } from '@server/store/codes';
import { table } from '@server/store/table';

export const resources = table(
  Resource,
  { resourceId: 'id', name: 'text', type: 'int', num2: 'int', stat: 'int' },
  { search: ['name'] },
);

/**
 * num1 is the table where the guests sit, num2 their number and date2 the time of the last
 * seating, which decides how long the table is held.
 */
export const orderAttrs = table(
  ProdTransAttr,
  { prodTransAttrId: 'id', prodTransId: 'int', date2: 'dateTime' },
  { form: { date1: 'dateTime', num1: resources, num2: 'int' }, indexes: [['prodTransId']] },
);

class CounterPayment {
  counterPaymentId?: number;
  prodTransId?: number;
  bank?: string;
  chequeNumber?: string;
  rmk?: string;
}

/** What the cashier has noted about the payment of an order. Its receipt shows it. */
export const counterPayments = table(
  CounterPayment,
  { counterPaymentId: 'id', prodTransId: 'int', bank: 'text', chequeNumber: 'text', rmk: 'note' },
  { indexes: [['prodTransId']] },
);

/** `num1` is the order that has carried the voucher last. */
export const vouchers = table(
  Voucher,
  { voucherId: 'id', ref: 'text', num1: 'int', name: 'text', type: 'int', mny: 'real' },
  { missing: 'The voucher was not found', indexes: [['ref'], ['num1']] },
);

/**
 * The first index serves the search for a day's highest number, the second the search by code.
 */
export const tickets = table(
  TransSeq,
  { transSeqId: 'id', owner: 'int', ord: 'int', code: 'text', crtDate: 'dateTime', stat: 'int' },
  {
    missing: 'The ticket was not found',
    form: { type: codesOf('TRANSSEQ_T_'), custType: codesOf('TRANSSEQ_CT_'), frDate: 'day' },
    indexes: [['frDate', 'ord'], ['code']],
  },
);

/**
 * One row for each switch that has ever been set, found by its name.
 */
export const flags = table(Flag, { flagId: 'id', name: 'text', stat: 'int' });

/**
 * Only the time in bizDate counts for bookings.
 */
export const timeslots = table(
  Timeslot,
  { timeslotId: 'id', owner: 'int', stat: 'int' },
  {
    form: {
      bizDate: 'dateTime',
      startDate: 'dateTime',
      endDate: 'dateTime',
      numCount: 'int',
      rmk: 'note',
    },
  },
);

/**
 * A job asks for num1 of the dish in title. A change to the order can replace a job, so an id from
 * an older list may no longer be found; the text for a missing row says so.
 */
export const kitchenJobs = table(
  Job,
  {
    jobId: 'id',
    owner: 'int',
    prodTransId: 'int',
    prodTransItmId: 'int',
    text1: 'text',
    title: 'text',
    num1: 'real',
    text2: 'text',
    rmk: 'note',
    crtDate: 'dateTime',
    stat: 'int',
  },
  {
    date: 'crtDate',
    missing: 'The order has changed. Please refresh the list',
    indexes: [['stat', 'crtDate'], ['prodTransId']],
  },
);
