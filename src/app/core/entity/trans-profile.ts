import { schema } from './schema';

/** A company's business settings. */
export class TransProfile {
  owner?: number;
  /** "CN" switches China mode on. */
  loc = '';
  curr = '';
  /** The `PROD_T_` codes that the company uses, joined by commas. */
  prodAttrList = '';

  static readonly schema = schema<TransProfile>('TransProfile', { owner: 'int' });
}
