/*
 * Carries four optional numbers, each named again as 'int' in the schema, so a rename must touch
 * both.
 */
import { schema } from '@app/core/entity/schema';

/** An approver's remark on a document. */
export class AuditRmk {
  auditRmkId?: number;
  custId?: number;
  auditor?: number;
  owner?: number;

  static readonly schema = schema<AuditRmk>('AuditRmk', {
    auditRmkId: 'int',
    custId: 'int',
    auditor: 'int',
    owner: 'int',
  });
}
