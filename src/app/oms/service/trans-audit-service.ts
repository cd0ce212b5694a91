import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id } from '@app/core/util/fields';
import { asList, asMessage, asOptional, asRecord } from '@app/core/util/readers';
import { Audit, AUDIT_FIELDS } from '@app/crm/entity/audit';
import { AuditRmk } from '@app/crm/entity/audit-rmk';

const RMK_FIELDS = ['auditRmkId', 'custId', 'auditor', 'owner'] satisfies (keyof AuditRmk)[];

/** The approval steps of documents, and the decisions on them. */
@Injectable({ providedIn: 'root' })
export class TransAuditService {
  private readonly _requestService = inject(RequestService);

  getTransAuditList(audit: Partial<Audit>): Reply<Audit[]> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getTransAuditList.action',
      params: fields('audit', audit, AUDIT_FIELDS),
      read: asList(Audit),
    });
  }

  getTransAuditById(auditId: Id): Reply<Audit> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getTransAuditById.action',
      params: { auditId },
      read: asRecord(Audit),
    });
  }

  getTransAuditByAttr(audit: Partial<Audit>): Reply<Audit> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getTransAuditByAttr.action',
      params: fields('audit', audit, AUDIT_FIELDS),
      read: asRecord(Audit),
    });
  }

  getTransAuditRmkList(auditRmk: AuditRmk): Reply<AuditRmk[]> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getTransAuditRmkList.action',
      params: fields('auditRmk', auditRmk, RMK_FIELDS),
      read: asList(AuditRmk),
    });
  }

  getTransAuditRmkByAttr(auditRmk: AuditRmk): Reply<AuditRmk | null> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getTransAuditRmkByAttr.action',
      params: fields('auditRmk', auditRmk, RMK_FIELDS),
      read: asOptional(AuditRmk),
    });
  }

  // Orders

  approveProdTransAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/approveProdTransAudit.action', audit);
  }

  rejectProdTransAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/rejectProdTransAudit.action', audit);
  }

  // Delivery orders and goods receipts

  approveProdTransfAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/approveProdTransfAudit.action', audit);
  }

  rejectProdTransfAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/rejectProdTransfAudit.action', audit);
  }

  // Invoices, and in China mode tax invoices

  approveInvAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/approveInvAudit.action', audit);
  }

  rejectInvAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/rejectInvAudit.action', audit);
  }

  approveInvCustAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/approveInvCustAudit.action', audit);
  }

  rejectInvCustAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/rejectInvCustAudit.action', audit);
  }

  approveInvChinaAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/approveInvChinaAudit.action', audit);
  }

  rejectInvChinaAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/rejectInvChinaAudit.action', audit);
  }

  // Payments and receipts; other income and expense

  approvePaymentAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/approvePaymentAudit.action', audit);
  }

  rejectPaymentAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/rejectPaymentAudit.action', audit);
  }

  approveOtherPaymentAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/approveOtherPaymentAudit.action', audit);
  }

  rejectOtherPaymentAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/rejectOtherPaymentAudit.action', audit);
  }

  private decide(url: string, audit: Partial<Audit>): Reply {
    return this._requestService.requestByPostWithToken({
      url,
      params: fields('audit', audit, ['auditId', 'rmk']),
      read: asMessage,
    });
  }
}
