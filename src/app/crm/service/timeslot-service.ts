import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asOutcome, asRecord } from '@app/core/util/readers';
import { Timeslot } from '../entity/timeslot';

const SLOT = ['bizDate', 'startDate', 'endDate', 'numCount', 'rmk'] satisfies (keyof Timeslot)[];
const QUERY = ['ref', 'stat', 'owner', 'frDate', 'toDate', 'ordering'] satisfies (keyof Timeslot)[];

/** The times for which a restaurant takes bookings. */
@Injectable({ providedIn: 'root' })
export class TimeslotService {
  private readonly _requestService = inject(RequestService);

  createBookingSalesTimeslot(timeslot: Timeslot): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'job/createBookingSalesTimeslot.action',
      params: fields('timeslot', timeslot, SLOT),
      read: asOutcome,
    });
  }

  updateBookingSalesTimeslot(timeslot: Timeslot): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'job/updateBookingSalesTimeslot.action',
      params: fields('timeslot', timeslot, ['timeslotId', ...SLOT]),
      read: asOutcome,
    });
  }

  getBookingSalesTimeslotListCount(timeslot: Timeslot): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'job/getBookingSalesTimeslotListCount.action',
      params: fields('timeslot', timeslot, QUERY),
      read: asNumber,
    });
  }

  getBookingSalesTimeslotList(timeslot: Timeslot): Reply<Timeslot[]> {
    return this._requestService.requestByPostWithToken({
      url: 'job/getBookingSalesTimeslotList.action',
      params: fields('timeslot', timeslot, QUERY),
      read: asList(Timeslot),
    });
  }

  getBookingSalesTimeslotListWithCheckingUse(timeslot: Timeslot): Reply<Timeslot[]> {
    return this._requestService.requestByPostWithToken({
      url: 'job/getBookingSalesTimeslotListWithCheckingUse.action',
      params: fields('timeslot', timeslot, QUERY),
      read: asList(Timeslot),
    });
  }

  getBookingSalesTimeslotById(timeslotId: Id): Reply<Timeslot> {
    return this._requestService.requestByPostWithToken({
      url: 'job/getBookingSalesTimeslotById.action',
      params: { timeslotId },
      read: asRecord(Timeslot),
    });
  }

  getBookingSalesTimeslotByAttr(timeslot: Timeslot): Reply<Timeslot> {
    return this._requestService.requestByPostWithToken({
      url: 'job/getBookingSalesTimeslotByAttr.action',
      params: fields('timeslot', timeslot, ['timeslotId', 'stat', 'owner']),
      read: asRecord(Timeslot),
    });
  }

  disableBookingSalesTimeslotList(timeslotIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'job/disableBookingSalesTimeslotList.action',
      params: { timeslotIdList },
      read: asMessage,
    });
  }

  enableBookingSalesTimeslotList(timeslotIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'job/enableBookingSalesTimeslotList.action',
      params: { timeslotIdList },
      read: asMessage,
    });
  }

  deleteBookingSalesTimeslotListByStat(timeslotIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'job/deleteBookingSalesTimeslotListByStat.action',
      params: { timeslotIdList },
      read: asMessage,
    });
  }

  resetBookingSalesTimeslot(): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'job/resetBookingSalesTimeslot.action',
      read: asOutcome,
    });
  }
}
