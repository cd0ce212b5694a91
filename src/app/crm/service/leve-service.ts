/*
 * Sends leave requests through saving, lookup and decision. Saving answers either the stored
 * request or a plain true, depending on whether it was new, so callers must tell the two apart.
 * For a decision, the request is read with its days, these are confirmed, and the result goes out
 * with an auditId through the shared helper.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Leve } from '../entity/leve';
import { decisionFields } from '../util/decision-fields';

/**
 * The day counts are absent from saveLeve's list, so approving or rejecting is what sends them.
 */
const decision = decisionFields<Leve>('leve', ['leveId', 'days', 'paidDays', 'notPaidDays']);

/** The staff's leave requests, and their approval. */
@Injectable({ providedIn: 'root' })
export class LeveService extends ActionService {
  /** A new one is answered as it was stored. */
  saveLeve = (leve: Leve) =>
    this.ask<Leve | true>(
      leve.leveId ? 'leave/updateLeve.action' : 'leave/createLeve.action',
      leve.leveId ? asOutcome : asRecord(Leve),
      fields('leve', leve, [
        'leveId',
        'staffId',
        'type',
        'title',
        'startDate',
        'endDate',
        'auditor',
        'rmk',
      ]),
    );

  getLeveById = (leveId: Id) => this.ask('leave/getLeveById.action', asRecord(Leve), { leveId });

  /** The request with the days that its approver is to confirm. */
  getLeveWithLeveDaysById = (leveId: Id) =>
    this.ask('leave/getLeveWithLeveDaysById.action', asRecord(Leve), { leveId });

  /**
   * Defaults from new Leve() come first so that the caller's values win. Of the merged object only
   * leveId and staffId are sent.
   */
  getLeveByAttr = (leve: Partial<Leve>) =>
    this.ask(
      'leave/getLeveByAttr.action',
      asRecord(Leve),
      fields('leve', { ...new Leve(), ...leve }, ['leveId', 'staffId']),
    );

  getLeveList = (query: Leve) =>
    this.ask(
      'leave/getLeveList.action',
      asList(Leve),
      fields('leve', query, ['leveId', 'staffId', ...PERIOD_AND_PAGING]),
    );

  deleteLeveListByStat = (leveIdList: Ids) =>
    this.ask('leave/deleteLeveListByStat.action', asMessage, { leveIdList });
  /**
   * Pass a leve whose day counts are filled in, such as one from getLeveWithLeveDaysById, because
   * they are sent with the decision.
   */
  approveLeve = (leve: Leve, auditId: Id) =>
    this.ask('leave/approveLeve.action', asMessage, decision(leve, auditId));
  rejectLeve = (leve: Leve, auditId: Id) =>
    this.ask('leave/rejectLeve.action', asMessage, decision(leve, auditId));
}
