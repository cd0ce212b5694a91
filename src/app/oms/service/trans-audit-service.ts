import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id } from '@app/core/util/fields';
import { asList, asMessage, asOptional, asRecord } from '@app/core/util/readers';
import { Audit, AUDIT_FIELDS } from '@app/crm/entity/audit';
import { AuditRmk } from '@app/crm/entity/audit-rmk';

const RMK_FIELDS = ['auditRmkId', 'custId', 'auditor', 'owner'] satisfies (keyof AuditRmk)[];

/** The approval steps of documents, and the decisions on them. */
@Injectable({ providedIn: 'root' })
export class TransAuditService extends ActionService {
  getTransAuditList = (audit: Partial<Audit>) =>
    this.ask('audit/getTransAuditList.action', asList(Audit), fields('audit', audit, AUDIT_FIELDS));
  getTransAuditById = (auditId: Id) =>
    this.ask('audit/getTransAuditById.action', asRecord(Audit), { auditId });

  getTransAuditByAttr = (audit: Partial<Audit>) =>
    this.ask(
      'audit/getTransAuditByAttr.action',
      asRecord(Audit),
      fields('audit', audit, AUDIT_FIELDS),
    );

  getTransAuditRmkList = (auditRmk: AuditRmk) =>
    this.ask(
      'audit/getTransAuditRmkList.action',
      asList(AuditRmk),
      fields('auditRmk', auditRmk, RMK_FIELDS),
    );

  getTransAuditRmkByAttr = (auditRmk: AuditRmk) =>
    this.ask(
      'audit/getTransAuditRmkByAttr.action',
      asOptional(AuditRmk),
      fields('auditRmk', auditRmk, RMK_FIELDS),
    );

  // Orders

  approveProdTransAudit = (audit: Partial<Audit>) =>
    this.decide('audit/approveProdTransAudit.action', audit);
  rejectProdTransAudit = (audit: Partial<Audit>) =>
    this.decide('audit/rejectProdTransAudit.action', audit);

  // Delivery orders and goods receipts

  approveProdTransfAudit = (audit: Partial<Audit>) =>
    this.decide('audit/approveProdTransfAudit.action', audit);
  rejectProdTransfAudit = (audit: Partial<Audit>) =>
    this.decide('audit/rejectProdTransfAudit.action', audit);

  // Invoices, and in China mode tax invoices

  approveInvAudit = (audit: Partial<Audit>) => this.decide('audit/approveInvAudit.action', audit);
  rejectInvAudit = (audit: Partial<Audit>) => this.decide('audit/rejectInvAudit.action', audit);
  approveInvCustAudit = (audit: Partial<Audit>) =>
    this.decide('audit/approveInvCustAudit.action', audit);
  rejectInvCustAudit = (audit: Partial<Audit>) =>
    this.decide('audit/rejectInvCustAudit.action', audit);
  approveInvChinaAudit = (audit: Partial<Audit>) =>
    this.decide('audit/approveInvChinaAudit.action', audit);
  rejectInvChinaAudit = (audit: Partial<Audit>) =>
    this.decide('audit/rejectInvChinaAudit.action', audit);

  // Payments and receipts; other income and expense

  approvePaymentAudit = (audit: Partial<Audit>) =>
    this.decide('audit/approvePaymentAudit.action', audit);
  rejectPaymentAudit = (audit: Partial<Audit>) =>
    this.decide('audit/rejectPaymentAudit.action', audit);
  approveOtherPaymentAudit = (audit: Partial<Audit>) =>
    this.decide('audit/approveOtherPaymentAudit.action', audit);
  rejectOtherPaymentAudit = (audit: Partial<Audit>) =>
    this.decide('audit/rejectOtherPaymentAudit.action', audit);
  private decide = (url: string, audit: Partial<Audit>) =>
    this.ask(url, asMessage, fields('audit', audit, ['auditId', 'rmk']));
}
