import { schema } from './schema';

/** How a company does business. */
export class TransProfile {
  owner?: number;
  /** "CN" switches China mode on. */
  loc = '';
  curr = '';
  /** The product types it trades in, joined by commas. */
  prodAttrList = '';

  static readonly schema = schema<TransProfile>('TransProfile', { owner: 'int' });
}
