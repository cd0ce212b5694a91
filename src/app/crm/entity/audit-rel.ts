import { schema } from '@app/core/entity/schema';

/** Who approves one kind of document of one member of the staff. */
export class AuditRel {
  /** An `AUDITREL_T_` code. */
  type?: number;
  /** The staff member's user id. */
  frId?: number;
  /** The approver's user id. */
  toId?: number;
  owner?: number;

  static readonly schema = schema<AuditRel>('AuditRel', {
    type: 'int',
    frId: 'int',
    toId: 'int',
    owner: 'int',
  });
}
