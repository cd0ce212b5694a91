import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Leve } from '../entity/leve';

function decisionFields(leve: Leve): Params {
  return {
    ...fields('leve', leve, ['leveId', 'days', 'paidDays', 'notPaidDays']),
    'rmk.rmk1': leve.rmk,
  };
}

/** The staff's leave requests, and their approval. */
@Injectable({ providedIn: 'root' })
export class LeveService {
  private readonly _requestService = inject(RequestService);

  /** A new one is answered as it was stored. */
  saveLeve(leve: Leve): Reply<Leve | true> {
    return this._requestService.requestByPostWithToken<Leve | true>({
      url: leve.leveId ? 'leave/updateLeve.action' : 'leave/createLeve.action',
      params: fields('leve', leve, [
        'leveId',
        'staffId',
        'type',
        'title',
        'startDate',
        'endDate',
        'auditor',
        'rmk',
      ]),
      read: leve.leveId ? asOutcome : asRecord(Leve),
    });
  }

  getLeveById(leveId: Id): Reply<Leve> {
    return this._requestService.requestByPostWithToken({
      url: 'leave/getLeveById.action',
      params: { leveId },
      read: asRecord(Leve),
    });
  }

  /** The request with the days that its approver is to confirm. */
  getLeveWithLeveDaysById(leveId: Id): Reply<Leve> {
    return this._requestService.requestByPostWithToken({
      url: 'leave/getLeveWithLeveDaysById.action',
      params: { leveId },
      read: asRecord(Leve),
    });
  }

  getLeveByAttr(leve: Partial<Leve>): Reply<Leve> {
    return this._requestService.requestByPostWithToken({
      url: 'leave/getLeveByAttr.action',
      params: fields('leve', { ...new Leve(), ...leve }, ['leveId', 'staffId']),
      read: asRecord(Leve),
    });
  }

  getLeveList(query: Leve): Reply<Leve[]> {
    return this._requestService.requestByPostWithToken({
      url: 'leave/getLeveList.action',
      params: fields('leve', query, ['leveId', 'staffId', ...PERIOD_AND_PAGING]),
      read: asList(Leve),
    });
  }

  deleteLeveListByStat(leveIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'leave/deleteLeveListByStat.action',
      params: { leveIdList },
      read: asMessage,
    });
  }

  approveLeve(leve: Leve): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'leave/approveLeve.action',
      params: decisionFields(leve),
      read: asMessage,
    });
  }

  rejectLeve(leve: Leve): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'leave/rejectLeve.action',
      params: decisionFields(leve),
      read: asMessage,
    });
  }
}
