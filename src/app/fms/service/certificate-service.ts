import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Rmk } from '@app/erp/entity/rmk';
import { Certificate } from '../entity/certificate';
import { StmtLog } from '../entity/stmt-log';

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
  return {
    ...fields('certificate', certificate, ['certificateId', ...HEAD]),
    'certRmk.rmk1': memo?.rmk1,
  };
}

/** Journals and their lines. */
@Injectable({ providedIn: 'root' })
export class CertificateService {
  private readonly _requestService = inject(RequestService);

  /** Has the server make an empty journal. */
  gotoCreateCertificate(): Reply<Certificate> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoCreateCertificateWithoutEntity.action',
      read: asRecord(Certificate),
    });
  }

  getCertificateList(query: Certificate): Reply<Certificate[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getCertificateList.action',
      params: fields('certificate', query, ['ref', 'seq', 'stat', ...PAGING, 'frDate', 'toDate']),
      read: asList(Certificate),
    });
  }

  getCertificateById(certificateId: Id): Reply<Certificate> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getCertificateById.action',
      params: { certificateId },
      read: asRecord(Certificate),
    });
  }

  saveCertificate(certificate: Certificate, memo?: Rmk): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/saveCertificate.action',
      params: headWithMemo(certificate, memo),
      read: asOutcome,
    });
  }

  /** Saves the head, and hands the journal in for approval. */
  doneCertificate(certificate: Certificate, memo?: Rmk): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/doneCertificate.action',
      params: headWithMemo(certificate, memo),
      read: asMessage,
    });
  }

  createCertificate(certificate: Certificate): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/createCertificate.action',
      params: fields('certificate', certificate, HEAD),
      read: asMessage,
    });
  }

  updateCertificate(certificate: Certificate): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/updateCertificate.action',
      params: fields('certificate', certificate, ['certificateId', ...HEAD]),
      read: asMessage,
    });
  }

  approveCertificateList(certificateIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/approveCertificateList.action',
      params: { certificateIdList },
      read: asMessage,
    });
  }

  rejectCertificateList(certificateIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/rejectCertificateList.action',
      params: { certificateIdList },
      read: asMessage,
    });
  }

  deleteCertificateListByStat(certificateIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteCertificateListByStat.action',
      params: { certificateIdList },
      read: asMessage,
    });
  }

  deleteCertificateList(certificateIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteCertificateList.action',
      params: { certificateIdList },
      read: asMessage,
    });
  }

  /** Has the server add an empty line to the journal `line.owner`. */
  createCertificateJournalEntry(line: Partial<StmtLog>): Reply<StmtLog> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/createCertificateJournalEntry.action',
      params: fields('stmtLog', line, ['owner']),
      read: asRecord(StmtLog),
    });
  }

  updateCertificateJournalEntry(line: StmtLog): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/updateCertificateJournalEntry.action',
      params: fields('stmtLog', line, [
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
      read: asMessage,
    });
  }

  deleteCertificateJournalEntry(line: Partial<StmtLog>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteCertificateJournalEntry.action',
      params: fields('stmtLog', line, ['owner', 'stmtLogId']),
      read: asMessage,
    });
  }

  getCertificateJournalEntryList(line: Partial<StmtLog>): Reply<StmtLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getCertificateJournalEntryList.action',
      params: fields('stmtLog', line, ['owner']),
      read: asList(StmtLog),
    });
  }
}
