import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { Audit, AUDIT_FIELDS } from '@app/crm/entity/audit';

/** The approval steps of rental documents, and the decisions on them. */
@Injectable({ providedIn: 'root' })
export class RentalAuditService {
  private readonly _requestService = inject(RequestService);

  getRentalAuditList(audit: Partial<Audit>): Reply<Audit[]> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getAuditList.action',
      params: fields('audit', audit, AUDIT_FIELDS),
      read: asList(Audit),
    });
  }

  getRentalAuditById(auditId: Id): Reply<Audit> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getAuditById.action',
      params: { auditId },
      read: asRecord(Audit),
    });
  }

  getRentalAuditByAttr(audit: Partial<Audit>): Reply<Audit> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getAuditByAttr.action',
      params: fields('audit', audit, AUDIT_FIELDS),
      read: asRecord(Audit),
    });
  }

  approveRentalQuotaAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/approveRentalQuotaAudit.action', audit);
  }

  rejectRentalQuotaAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/rejectRentalQuotaAudit.action', audit);
  }

  approveRentalContractAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/approveRentalContractAudit.action', audit);
  }

  rejectRentalContractAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/rejectRentalContractAudit.action', audit);
  }

  approveRentalServiceAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/approveRentalServiceAudit.action', audit);
  }

  rejectRentalServiceAudit(audit: Partial<Audit>): Reply {
    return this.decide('audit/rejectRentalServiceAudit.action', audit);
  }

  private decide(url: string, audit: Partial<Audit>): Reply {
    const params = fields('audit', audit, ['auditId', 'rmk']);
    return this._requestService.requestByPostWithToken({ url, params, read: asMessage });
  }
}
