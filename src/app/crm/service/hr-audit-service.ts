import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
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
export class HRAuditService extends ActionService {
  addAudit = (audit: Partial<Audit>) =>
    this.ask(
      'audit/addAudit.action',
      asMessage,
      fields('audit', audit, ['custId', 'auditor', 'type', 'owner']),
    );

  removeAudit = (auditIds: number[]) =>
    this.ask('audit/removeAudit.action', asMessage, { auditIdList: auditIds.join() });
  getAuditById = (auditId: Id) =>
    this.ask('audit/getAuditById.action', asRecord(Audit), { auditId });

  getAuditByAttr = (audit: Partial<Audit>) =>
    this.ask(
      'audit/getAuditByAttr.action',
      asOptional(Audit),
      fields('audit', audit, ['auditId', ...QUERY_FIELDS]),
    );

  getAuditList = (audit: Partial<Audit>) =>
    this.ask(
      'audit/getAuditList.action',
      asList(Audit),
      fields('audit', audit, ['auditId', 'auditor', ...QUERY_FIELDS]),
    );

  /** The server has no action that counts steps, so this answers the steps themselves. */
  getAuditListCount = (audit: Partial<Audit>) =>
    this.ask('audit/getAuditList.action', asList(Audit), fields('audit', audit, QUERY_FIELDS));

  getHRAuditRmkList = (auditRmk: AuditRmk) =>
    this.ask(
      'audit/getTransAuditRmkList.action',
      asList(AuditRmk),
      fields('auditRmk', auditRmk, RMK_FIELDS),
    );

  getHRAuditRmkByAttr = (auditRmk: AuditRmk) =>
    this.ask(
      'audit/getTransAuditRmkByAttr.action',
      asOptional(AuditRmk),
      fields('auditRmk', auditRmk, RMK_FIELDS),
    );

  /** The open steps of the signed-in user. */
  getCurrUserNeedAuditList = () =>
    this.ask('audit/getCurrUserNeedAuditList.action', asOptionalList(Audit));

  /** Hands an open step to the user whom `auditor` names. */
  assignAudit = (audit: Partial<Audit>) =>
    this.ask('staff/assignAudit.action', asMessage, fields('audit', audit, ['auditId', 'auditor']));

  /** The staff who may approve documents of the kind `auditType`. */
  getStaffListByAuditType = (params: Params) =>
    this.ask('staff/getStaffListByAuditType.action', asList(UserInfo), params);

  /** Who approves one staff member's documents of the kind `auditType`. */
  getStaffAuditorByAuditType = (params: Params) =>
    this.ask('staff/getStaffAuditorByAuditType.action', asOptional(AuditRel), params);

  saveAuditRel = (auditRel: AuditRel) =>
    this.ask(
      'staff/saveAuditRel.action',
      asOutcome,
      fields('auditRel', auditRel, ['type', 'frId', 'toId', 'owner']),
    );
}
