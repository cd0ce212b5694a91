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
}
