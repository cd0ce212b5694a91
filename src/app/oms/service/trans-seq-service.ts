import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { TransSeq } from '../entity/trans-seq';

const TICKET = [
  'transSeqId',
  'type',
  'custId',
  'custType',
  'custOwner',
] satisfies (keyof TransSeq)[];

/** Queue tickets. */
@Injectable({ providedIn: 'root' })
export class TransSeqService {
  private readonly _requestService = inject(RequestService);

  /** Takes a new ticket. */
  getNextTransSeq(transSeq: TransSeq): Reply<TransSeq> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getNextTransSeq.action',
      params: fields('transSeq', transSeq, ['owner', 'type', 'custType', 'frDate']),
      read: asRecord(TransSeq),
    });
  }

  getTransSeqById(transSeqId: Id): Reply<TransSeq> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getTransSeqById.action',
      params: { transSeqId },
      read: asRecord(TransSeq),
    });
  }

  getTransSeqByAttr(transSeq: TransSeq): Reply<TransSeq> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getTransSeqByAttr.action',
      params: fields('transSeq', transSeq, [...TICKET, 'code', 'stat', 'owner']),
      read: asRecord(TransSeq),
    });
  }

  getTransSeqList(transSeq: TransSeq): Reply<TransSeq[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getTransSeqList.action',
      params: fields('transSeq', transSeq, [
        ...TICKET,
        'stat',
        'owner',
        'frDate',
        'index',
        'size',
        'ordering',
      ]),
      read: asList(TransSeq),
    });
  }

  enableTransSeqList(transSeqIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/enableTransSeqList.action',
      params: { transSeqIdList },
      read: asMessage,
    });
  }

  disableTransSeqList(transSeqIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/disableTransSeqList.action',
      params: { transSeqIdList },
      read: asMessage,
    });
  }

  doneTransSeqList(transSeqIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/doneTransSeqList.action',
      params: { transSeqIdList },
      read: asMessage,
    });
  }

  deleteTransSeqList(transSeqIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/deleteTransSeqList.action',
      params: { transSeqIdList },
      read: asMessage,
    });
  }

  deleteTransSeqListByStat(transSeqIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/deleteTransSeqListByStat.action',
      params: { transSeqIdList },
      read: asMessage,
    });
  }
}
