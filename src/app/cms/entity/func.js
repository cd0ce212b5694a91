/** A feature that is switched on for a company's site, a role or a user. */
export class Func {
  funcId;
  webSiteId;
  roleId;
  entId;
  userId;
  /** The feature's code. */
  val;
  statFunc;
}
