import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList, asMessage, asOptionalList } from '@app/core/util/readers';
import { Audit } from '../entity/audit';

/** Lists approval steps, and assigns them to staff members. */
@Injectable({ providedIn: 'root' })
export class HRAuditService {
  private readonly _requestService = inject(RequestService);

  getAuditList(audit: Partial<Audit>): Reply<Audit[]> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getAuditList.action',
      params: fields('audit', audit, [
        'auditId',
        'custRef',
        'custId',
        'auditor',
        'type',
        'stat',
        'owner',
      ]),
      read: asList(Audit),
    });
  }

  /** The open steps of the signed-in user. */
  getCurrUserNeedAuditList(): Reply<Audit[]> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getCurrUserNeedAuditList.action',
      read: asOptionalList(Audit),
    });
  }

  /** Hands an open step to the user whom `auditor` names. */
  assignAudit(audit: Partial<Audit>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'staff/assignAudit.action',
      params: fields('audit', audit, ['auditId', 'auditor']),
      read: asMessage,
    });
  }
}
