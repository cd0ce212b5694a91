/*
 * Sends queries about approval steps, and the decisions on them, to the server's audit actions.
 * The queries differ in their filter and in the reader that shapes the reply, a list or one
 * record. The decisions all run through one private helper, so a pair for quota, contract or
 * service differs only in its URL.
 */
import { Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { Audit, AUDIT_FIELDS } from '@app/crm/entity/audit';

/** The approval steps of rental documents, and the decisions on them. */
@Injectable({ providedIn: 'root' })
export class RentalAuditService extends ActionService {
  getRentalAuditList = (audit: Partial<Audit>) =>
    this.ask('audit/getAuditList.action', asList(Audit), fields('audit', audit, AUDIT_FIELDS));
  /**
   * The id goes out as a bare `auditId` key, while the other calls here build theirs with `fields`
   * and the `audit` prefix.
   */
  getRentalAuditById = (auditId: Id) =>
    this.ask('audit/getAuditById.action', asRecord(Audit), { auditId });
  getRentalAuditByAttr = (audit: Partial<Audit>) =>
    this.ask('audit/getAuditByAttr.action', asRecord(Audit), fields('audit', audit, AUDIT_FIELDS));
  approveRentalQuotaAudit = (audit: Partial<Audit>) =>
    this.decide('audit/approveRentalQuotaAudit.action', audit);
  rejectRentalQuotaAudit = (audit: Partial<Audit>) =>
    this.decide('audit/rejectRentalQuotaAudit.action', audit);
  approveRentalContractAudit = (audit: Partial<Audit>) =>
    this.decide('audit/approveRentalContractAudit.action', audit);
  rejectRentalContractAudit = (audit: Partial<Audit>) =>
    this.decide('audit/rejectRentalContractAudit.action', audit);
  approveRentalServiceAudit = (audit: Partial<Audit>) =>
    this.decide('audit/approveRentalServiceAudit.action', audit);
  rejectRentalServiceAudit = (audit: Partial<Audit>) =>
    this.decide('audit/rejectRentalServiceAudit.action', audit);

  private decide(url: string, audit: Partial<Audit>): Reply {
    // Only the step's id and the remark are named, so whatever else the caller has set on `audit`
    // is left out, and the URL alone tells an approval from a rejection.
    const params = fields('audit', audit, ['auditId', 'rmk']);
    return this.ask(url, asMessage, params);
  }
}
