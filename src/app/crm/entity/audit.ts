import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** An approval step: one approver's decision on one document. */
export class Audit extends BaseEntity {
  rmk = '';

  auditId?: number;
  /** The kind of document: an `AUDITREL_T_` code. */
  type?: number;
  /** The document's id. */
  custId?: number;
  custRef?: string;
  /** The name of the document's customer or supplier. */
  custName?: string;
  /** The user ids of the approver and of the user who asked for the approval. */
  auditor?: number;
  asker?: number;
  /** The user who entered or changed the document last. */
  writer?: number;
  /** The staff member whose own record it is, such as a payroll. */
  staffId?: number;
  /** Open as long as it is `COMMON_CREATE`. */
  stat?: number;
  owner?: number;
  editDate?: string;

  static readonly schema = schema<Audit>('Audit', {
    auditId: 'int',
    type: 'int',
    custId: 'int',
    auditor: 'int',
    asker: 'int',
    writer: 'int',
    staffId: 'int',
    stat: 'int',
    owner: 'int',
  });
}

/** The fields by which steps are looked up. */
export const AUDIT_FIELDS = [
  'auditId',
  'custId',
  'auditor',
  'type',
  'stat',
  'owner',
] satisfies (keyof Audit)[];
