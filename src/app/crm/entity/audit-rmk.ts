/** What an approver said about a document. */
export class AuditRmk {
  auditRmkId?: number;
  custId?: number;
  auditor?: number;
  owner?: number;
}
