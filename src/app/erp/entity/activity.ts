import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A notice about a document: a to-do, a request for approval or plain information. */
export class Activity extends BaseEntity {
  activityId?: number;
  owner?: number;
  /** The kind of document: an `ACTIVITY_T_` code. */
  type?: number;
  /** The document's id. */
  custId?: number;
  ref = '';
  name = '';
  /** The id of the document's customer or supplier. */
  entId?: number;
  entName = '';
  /** The document's status, and its second status: for an order, that of its payment. */
  custStat1?: number;
  custStat2?: number;
  /** The document's approval status, from a server that sends it. */
  statAudit?: number;
  curr?: string;
  mny1?: number;
  custMny1?: number;
  crtDate?: string;
  /** What was remarked with the last decision, for whoever asked for it or decides next. */
  rmk?: string;

  static readonly schema = schema<Activity>('Activity', {
    activityId: 'int',
    owner: 'int',
    type: 'int',
    custId: 'int',
    entId: 'int',
    custStat1: 'int',
    custStat2: 'int',
    statAudit: 'int',
    mny1: 'real',
    custMny1: 'real',
  });
}
