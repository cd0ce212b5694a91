/*
 * Maintains and lists the bookable times through the server's `job` actions. Create and update
 * share one list of fields, and the count and the two list methods share another, so a name added
 * to either reaches its whole group. Enabling, disabling and deleting take ids and read back a
 * message.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asOutcome, asRecord } from '@app/core/util/readers';
import { Timeslot } from '../entity/timeslot';

/**
 * Leaves out `timeslotId`, which the update adds. A changed `stat` or `owner` isn't sent by either
 * method.
 */
const SLOT = ['bizDate', 'startDate', 'endDate', 'numCount', 'rmk'] satisfies (keyof Timeslot)[];
/**
 * Used for the count and for both lists, so one filter object gives a count that belongs to the
 * rows. It names no paging fields.
 */
const QUERY = ['ref', 'stat', 'owner', 'frDate', 'toDate', 'ordering'] satisfies (keyof Timeslot)[];

/** The times for which a restaurant takes bookings. */
@Injectable({ providedIn: 'root' })
export class TimeslotService extends ActionService {
  createBookingSalesTimeslot = (timeslot: Timeslot) =>
    this.ask(
      'job/createBookingSalesTimeslot.action',
      asOutcome,
      fields('timeslot', timeslot, SLOT),
    );

  updateBookingSalesTimeslot = (timeslot: Timeslot) =>
    this.ask(
      'job/updateBookingSalesTimeslot.action',
      asOutcome,
      fields('timeslot', timeslot, ['timeslotId', ...SLOT]),
    );

  getBookingSalesTimeslotListCount = (timeslot: Timeslot) =>
    this.ask(
      'job/getBookingSalesTimeslotListCount.action',
      asNumber,
      fields('timeslot', timeslot, QUERY),
    );

  getBookingSalesTimeslotList = (timeslot: Timeslot) =>
    this.ask(
      'job/getBookingSalesTimeslotList.action',
      asList(Timeslot),
      fields('timeslot', timeslot, QUERY),
    );

  /**
   * Same filter and reader as getBookingSalesTimeslotList; the server action is what differs.
   */
  getBookingSalesTimeslotListWithCheckingUse = (timeslot: Timeslot) =>
    this.ask(
      'job/getBookingSalesTimeslotListWithCheckingUse.action',
      asList(Timeslot),
      fields('timeslot', timeslot, QUERY),
    );

  getBookingSalesTimeslotById = (timeslotId: Id) =>
    this.ask('job/getBookingSalesTimeslotById.action', asRecord(Timeslot), { timeslotId });

  /**
   * Narrower than QUERY: it adds `timeslotId` but sends neither `ref` nor the dates.
   */
  getBookingSalesTimeslotByAttr = (timeslot: Timeslot) =>
    this.ask(
      'job/getBookingSalesTimeslotByAttr.action',
      asRecord(Timeslot),
      fields('timeslot', timeslot, ['timeslotId', 'stat', 'owner']),
    );

  disableBookingSalesTimeslotList = (timeslotIdList: Ids) =>
    this.ask('job/disableBookingSalesTimeslotList.action', asMessage, { timeslotIdList });
  enableBookingSalesTimeslotList = (timeslotIdList: Ids) =>
    this.ask('job/enableBookingSalesTimeslotList.action', asMessage, { timeslotIdList });
  deleteBookingSalesTimeslotListByStat = (timeslotIdList: Ids) =>
    this.ask('job/deleteBookingSalesTimeslotListByStat.action', asMessage, { timeslotIdList });
  /**
   * Takes no ids and no filter, so a caller can't limit the reset to some of the slots.
   */
  resetBookingSalesTimeslot = () => this.ask('job/resetBookingSalesTimeslot.action', asOutcome);
}
