/*
 * Sends the requests about journals (Certificate) and their lines (StmtLog). The head and the
 * lines travel separately: a line is added, changed, deleted or listed through its own actions and
 * is tied to its journal by `owner`. Saving the head therefore does not send any lines, and a
 * changed line needs its own updateCertificateJournalEntry. Once handed in with doneCertificate,
 * journals are approved, rejected or deleted by lists of ids.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Rmk } from '@app/erp/entity/rmk';
import { Certificate } from '../entity/certificate';
import { StmtLog } from '../entity/stmt-log';

/**
 * The editable part of the head, without the id, so that createCertificate can use it as it is.
 * Methods that write an existing journal put `certificateId` in front.
 */
const HEAD = [
  'seq',
  'curr',
  'otherCurr',
  'toCurrRate',
  'crtDate',
  'rmk',
] satisfies (keyof Certificate)[];

/** Without a memo, the stored one stays. */
function headWithMemo(certificate: Certificate, memo?: Rmk): Params {
  // The memo has its own prefix because it is a separate Rmk record, not a field of the journal.
  // `memo?.rmk1` is undefined when no memo is given.
  return {
    ...fields('certificate', certificate, ['certificateId', ...HEAD]),
    'certRmk.rmk1': memo?.rmk1,
  };
}

/** Journals and their lines. */
@Injectable({ providedIn: 'root' })
export class CertificateService extends ActionService {
  /** Has the server make an empty journal. */
  gotoCreateCertificate = () =>
    this.ask('mny/gotoCreateCertificateWithoutEntity.action', asRecord(Certificate));

  /**
   * `frDate` and `toDate` are listed by hand next to the paging fields; both limit the journals by
   * period.
   */
  getCertificateList = (query: Certificate) =>
    this.ask(
      'mny/getCertificateList.action',
      asList(Certificate),
      fields('certificate', query, ['ref', 'seq', 'stat', ...PAGING, 'frDate', 'toDate']),
    );

  getCertificateById = (certificateId: Id) =>
    this.ask('mny/getCertificateById.action', asRecord(Certificate), { certificateId });
  /**
   * Sends the same parameters as doneCertificate but reads the answer as an outcome rather than a
   * message, so the two results cannot be handled alike.
   */
  saveCertificate = (certificate: Certificate, memo?: Rmk) =>
    this.ask('mny/saveCertificate.action', asOutcome, headWithMemo(certificate, memo));

  /** Saves the head, and hands the journal in for approval. */
  doneCertificate = (certificate: Certificate, memo?: Rmk) =>
    this.ask('mny/doneCertificate.action', asMessage, headWithMemo(certificate, memo));
  createCertificate = (certificate: Certificate) =>
    this.ask('mny/createCertificate.action', asMessage, fields('certificate', certificate, HEAD));

  /**
   * Sends the head without a memo. To store a memo, go through saveCertificate or doneCertificate.
   */
  updateCertificate = (certificate: Certificate) =>
    this.ask(
      'mny/updateCertificate.action',
      asMessage,
      fields('certificate', certificate, ['certificateId', ...HEAD]),
    );

  approveCertificateList = (certificateIdList: Ids) =>
    this.ask('mny/approveCertificateList.action', asMessage, { certificateIdList });
  rejectCertificateList = (certificateIdList: Ids) =>
    this.ask('mny/rejectCertificateList.action', asMessage, { certificateIdList });
  deleteCertificateListByStat = (certificateIdList: Ids) =>
    this.ask('mny/deleteCertificateListByStat.action', asMessage, { certificateIdList });
  deleteCertificateList = (certificateIdList: Ids) =>
    this.ask('mny/deleteCertificateList.action', asMessage, { certificateIdList });

  /** Has the server add an empty line to the journal `line.owner`. */
  createCertificateJournalEntry = (line: Partial<StmtLog>) =>
    this.ask(
      'mny/createCertificateJournalEntry.action',
      asRecord(StmtLog),
      fields('stmtLog', line, ['owner']),
    );

  /**
   * The account goes by `stmtId` alone; the `stmtName` fields are not sent. Amount, currencies and
   * rate go together because `mny` is in `curr`: 100 at a `toCurrRate` of 7 is worth 700 in
   * `toCurr`.
   */
  updateCertificateJournalEntry = (line: StmtLog) =>
    this.ask(
      'mny/updateCertificateJournalEntry.action',
      asMessage,
      fields('stmtLog', line, [
        'stmtLogId',
        'owner',
        'kind',
        'mny',
        'curr',
        'toCurr',
        'toCurrRate',
        'stmtId',
        'rmk',
        'transLocationId',
        'transClassId',
      ]),
    );

  /**
   * Needs both the line's id and its journal's id in `owner`; the rest of the line is not sent.
   */
  deleteCertificateJournalEntry = (line: Partial<StmtLog>) =>
    this.ask(
      'mny/deleteCertificateJournalEntry.action',
      asMessage,
      fields('stmtLog', line, ['owner', 'stmtLogId']),
    );

  /**
   * Filters by `owner` only and sends no paging fields.
   */
  getCertificateJournalEntryList = (line: Partial<StmtLog>) =>
    this.ask(
      'mny/getCertificateJournalEntryList.action',
      asList(StmtLog),
      fields('stmtLog', line, ['owner']),
    );
}
