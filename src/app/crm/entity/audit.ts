import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** One person's approval of one document. */
export class Audit extends BaseEntity {
  rmk = '';

  auditId?: number;
  /** The kind of document: an `AUDITREL_T_` code. */
  type?: number;
  /** The document. */
  custId?: number;
  custRef?: string;
  /** The document's other party. */
  custName?: string;
  /** The user whose approval is asked for, and the one who asked. */
  auditor?: number;
  asker?: number;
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
    stat: 'int',
    owner: 'int',
  });
}
