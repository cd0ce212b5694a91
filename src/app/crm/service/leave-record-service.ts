/*
 * Keeps the leave entitlements through requests that generate, save, search and change the status
 * of records. Saving picks its action from the record's id and is read as an outcome, so the
 * stored record has to be fetched separately if it is needed. The general list takes period and
 * paging fields, while the current list takes just a staffId. Status changes and deletion work on
 * lists of ids.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { LeveRecord } from '../entity/leve-record';

/** The leave entitlements of the staff. */
@Injectable({ providedIn: 'root' })
export class LeaveRecordService extends ActionService {
  /**
   * Sends no parameters, so the caller cannot limit it to certain staff or a period.
   */
  autoGenerateLeveRecord = () => this.ask('leave/autoGenerateLeveRecord.action', asOutcome);

  /**
   * Only a positive id means an update: 7 updates, while 0, -1, null and undefined create. The ??
   * 0 gives a missing id a number to compare. The id field is named in both cases, so the path
   * alone decides the action.
   */
  saveLeveRecord = (record: LeveRecord) =>
    this.ask(
      (record.leveRecordId ?? 0) > 0
        ? 'leave/updateLeveRecord.action'
        : 'leave/createLeveRecord.action',
      asOutcome,
      fields('leveRecord', record, [
        'leveRecordId',
        'staffId',
        'type',
        'days',
        'daysUse',
        'startDate',
        'endDate',
        'rmk',
      ]),
    );

  getLeveRecordById = (leveRecordId: Id) =>
    this.ask('leave/getLeveRecordById.action', asRecord(LeveRecord), { leveRecordId });

  /**
   * Looks up by leveRecordId and staffId only; a type or date on the query is not sent.
   */
  getLeveRecordByAttr = (query: LeveRecord) =>
    this.ask(
      'leave/getLeveRecordByAttr.action',
      asRecord(LeveRecord),
      fields('leveRecord', query, ['leveRecordId', 'staffId']),
    );

  getLeveRecordList = (query: LeveRecord) =>
    this.ask(
      'leave/getLeveRecordList.action',
      asList(LeveRecord),
      fields('leveRecord', query, ['leveRecordId', 'staffId', ...PERIOD_AND_PAGING]),
    );

  /**
   * This and the three methods after it send ids without the records, so unsaved edits to days or
   * dates are not carried along.
   */
  enableLeveRecordList = (leveRecordIdList: Ids) =>
    this.ask('leave/enableLeveRecordList.action', asMessage, { leveRecordIdList });
  disableLeveRecordList = (leveRecordIdList: Ids) =>
    this.ask('leave/disableLeveRecordList.action', asMessage, { leveRecordIdList });
  expireLeveRecordList = (leveRecordIdList: Ids) =>
    this.ask('leave/expireLeveRecordList.action', asMessage, { leveRecordIdList });
  deleteLeveRecordListByStat = (leveRecordIdList: Ids) =>
    this.ask('leave/deleteLeveRecordListByStat.action', asMessage, { leveRecordIdList });

  /** The entitlements that are in force today. */
  getStaffCurrLeveRecordList = (query: Pick<LeveRecord, 'staffId'>) =>
    this.ask(
      'leave/getStaffCurrLeveRecordList.action',
      asList(LeveRecord),
      fields('leveRecord', query, ['staffId']),
    );
}
