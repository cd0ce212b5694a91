/** How a company does business. */
export class TransProfile {
  owner;
  /** "CN" switches China mode on. */
  loc = '';
  curr = '';
  /** The product types it trades in, joined by commas. */
  prodAttrList = '';
}
