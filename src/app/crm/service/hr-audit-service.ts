import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Params } from '@app/core/util/fields';
import {
  asList,
  asMessage,
  asOptional,
  asOptionalList,
  asOutcome,
  asRecord,
} from '@app/core/util/readers';
import { Audit } from '../entity/audit';
import { AuditRel } from '../entity/audit-rel';
import { AuditRmk } from '../entity/audit-rmk';
import { UserInfo } from '../entity/user-info';

const QUERY_FIELDS = ['custRef', 'custId', 'type', 'stat', 'owner'] satisfies (keyof Audit)[];
const RMK_FIELDS = ['auditRmkId', 'custId', 'auditor', 'owner'] satisfies (keyof AuditRmk)[];

/** Approval steps, and who approves each staff member's documents. */
@Injectable({ providedIn: 'root' })
export class HRAuditService {
  private readonly _requestService = inject(RequestService);

  addAudit(audit: Partial<Audit>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'audit/addAudit.action',
      params: fields('audit', audit, ['custId', 'auditor', 'type', 'owner']),
      read: asMessage,
    });
  }

  removeAudit(auditIds: number[]): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'audit/removeAudit.action',
      params: { auditIdList: auditIds.join() },
      read: asMessage,
    });
  }

  getAuditById(auditId: Id): Reply<Audit> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getAuditById.action',
      params: { auditId },
      read: asRecord(Audit),
    });
  }

  getAuditByAttr(audit: Partial<Audit>): Reply<Audit | null> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getAuditByAttr.action',
      params: fields('audit', audit, ['auditId', ...QUERY_FIELDS]),
      read: asOptional(Audit),
    });
  }

  getAuditList(audit: Partial<Audit>): Reply<Audit[]> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getAuditList.action',
      params: fields('audit', audit, ['auditId', 'auditor', ...QUERY_FIELDS]),
      read: asList(Audit),
    });
  }

  /** The server has no action that counts steps, so this answers the steps themselves. */
  getAuditListCount(audit: Partial<Audit>): Reply<Audit[]> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getAuditList.action',
      params: fields('audit', audit, QUERY_FIELDS),
      read: asList(Audit),
    });
  }

  getHRAuditRmkList(auditRmk: AuditRmk): Reply<AuditRmk[]> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getTransAuditRmkList.action',
      params: fields('auditRmk', auditRmk, RMK_FIELDS),
      read: asList(AuditRmk),
    });
  }

  getHRAuditRmkByAttr(auditRmk: AuditRmk): Reply<AuditRmk | null> {
    return this._requestService.requestByPostWithToken({
      url: 'audit/getTransAuditRmkByAttr.action',
      params: fields('auditRmk', auditRmk, RMK_FIELDS),
      read: asOptional(AuditRmk),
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

  /** The staff who may approve documents of the kind `auditType`. */
  getStaffListByAuditType(params: Params): Reply<UserInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getStaffListByAuditType.action',
      params,
      read: asList(UserInfo),
    });
  }

  /** Who approves one staff member's documents of the kind `auditType`. */
  getStaffAuditorByAuditType(params: Params): Reply<AuditRel | null> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getStaffAuditorByAuditType.action',
      params,
      read: asOptional(AuditRel),
    });
  }

  saveAuditRel(auditRel: AuditRel): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'staff/saveAuditRel.action',
      params: fields('auditRel', auditRel, ['type', 'frId', 'toId', 'owner']),
      read: asOutcome,
    });
  }
}
