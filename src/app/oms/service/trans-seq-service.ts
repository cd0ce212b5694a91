import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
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
export class TransSeqService extends ActionService {
  /** Takes a new ticket. */
  getNextTransSeq = (transSeq: TransSeq) =>
    this.ask(
      'trans/getNextTransSeq.action',
      asRecord(TransSeq),
      fields('transSeq', transSeq, ['owner', 'type', 'custType', 'frDate']),
    );

  getTransSeqById = (transSeqId: Id) =>
    this.ask('trans/getTransSeqById.action', asRecord(TransSeq), { transSeqId });

  getTransSeqByAttr = (transSeq: TransSeq) =>
    this.ask(
      'trans/getTransSeqByAttr.action',
      asRecord(TransSeq),
      fields('transSeq', transSeq, [...TICKET, 'code', 'stat', 'owner']),
    );

  getTransSeqList = (transSeq: TransSeq) =>
    this.ask(
      'trans/getTransSeqList.action',
      asList(TransSeq),
      fields('transSeq', transSeq, [
        ...TICKET,
        'stat',
        'owner',
        'frDate',
        'index',
        'size',
        'ordering',
      ]),
    );

  enableTransSeqList = (transSeqIdList: Ids) =>
    this.ask('trans/enableTransSeqList.action', asMessage, { transSeqIdList });
  disableTransSeqList = (transSeqIdList: Ids) =>
    this.ask('trans/disableTransSeqList.action', asMessage, { transSeqIdList });
  doneTransSeqList = (transSeqIdList: Ids) =>
    this.ask('trans/doneTransSeqList.action', asMessage, { transSeqIdList });
  deleteTransSeqList = (transSeqIdList: Ids) =>
    this.ask('trans/deleteTransSeqList.action', asMessage, { transSeqIdList });
  deleteTransSeqListByStat = (transSeqIdList: Ids) =>
    this.ask('trans/deleteTransSeqListByStat.action', asMessage, { transSeqIdList });
}
