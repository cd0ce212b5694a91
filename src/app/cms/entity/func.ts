import { schema } from '@app/core/entity/schema';

/** A feature that is switched on for a company's site, a role or a user. */
export class Func {
  funcId?: number;
  webSiteId?: number;
  roleId?: number;
  entId?: number;
  userId?: number;
  /** The feature's code. */
  val?: number;
  statFunc?: number;

  static readonly schema = schema<Func>('Func', {
    funcId: 'int',
    webSiteId: 'int',
    roleId: 'int',
    entId: 'int',
    userId: 'int',
    val: 'int',
    statFunc: 'int',
  });
}
