import { schema } from '@app/core/entity/schema';

/** Who approves one kind of document of one member of the staff. */
export class AuditRel {
  /** An `AUDITREL_T_` code. */
  type?: number;
  /** The member of the staff. */
  frId?: number;
  /** The approver. */
  toId?: number;
  owner?: number;

  static readonly schema = schema<AuditRel>('AuditRel', {
    type: 'int',
    frId: 'int',
    toId: 'int',
    owner: 'int',
  });
}
