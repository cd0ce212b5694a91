import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { LeveRecord } from '../entity/leve-record';

/** The leave entitlements of the staff. */
@Injectable({ providedIn: 'root' })
export class LeaveRecordService {
  private readonly _requestService = inject(RequestService);

  autoGenerateLeveRecord(): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'leave/autoGenerateLeveRecord.action',
      read: asOutcome,
    });
  }

  saveLeveRecord(record: LeveRecord): Reply {
    return this._requestService.requestByPostWithToken({
      url:
        (record.leveRecordId ?? 0) > 0
          ? 'leave/updateLeveRecord.action'
          : 'leave/createLeveRecord.action',
      params: fields('leveRecord', record, [
        'leveRecordId',
        'staffId',
        'type',
        'days',
        'daysUse',
        'startDate',
        'endDate',
        'rmk',
      ]),
      read: asOutcome,
    });
  }

  getLeveRecordById(leveRecordId: Id): Reply<LeveRecord> {
    return this._requestService.requestByPostWithToken({
      url: 'leave/getLeveRecordById.action',
      params: { leveRecordId },
      read: asRecord(LeveRecord),
    });
  }

  getLeveRecordByAttr(query: LeveRecord): Reply<LeveRecord> {
    return this._requestService.requestByPostWithToken({
      url: 'leave/getLeveRecordByAttr.action',
      params: fields('leveRecord', query, ['leveRecordId', 'staffId']),
      read: asRecord(LeveRecord),
    });
  }

  getLeveRecordList(query: LeveRecord): Reply<LeveRecord[]> {
    return this._requestService.requestByPostWithToken({
      url: 'leave/getLeveRecordList.action',
      params: fields('leveRecord', query, ['leveRecordId', 'staffId', ...PERIOD_AND_PAGING]),
      read: asList(LeveRecord),
    });
  }

  enableLeveRecordList(leveRecordIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'leave/enableLeveRecordList.action',
      params: { leveRecordIdList },
      read: asMessage,
    });
  }

  disableLeveRecordList(leveRecordIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'leave/disableLeveRecordList.action',
      params: { leveRecordIdList },
      read: asMessage,
    });
  }

  expireLeveRecordList(leveRecordIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'leave/expireLeveRecordList.action',
      params: { leveRecordIdList },
      read: asMessage,
    });
  }

  deleteLeveRecordListByStat(leveRecordIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'leave/deleteLeveRecordListByStat.action',
      params: { leveRecordIdList },
      read: asMessage,
    });
  }

  /** The entitlements that are in force today. */
  getStaffCurrLeveRecordList(query: Pick<LeveRecord, 'staffId'>): Reply<LeveRecord[]> {
    return this._requestService.requestByPostWithToken({
      url: 'leave/getStaffCurrLeveRecordList.action',
      params: fields('leveRecord', query, ['staffId']),
      read: asList(LeveRecord),
    });
  }
}
