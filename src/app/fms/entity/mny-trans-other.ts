import { schema } from '@app/core/entity/schema';
import { MnyTrans } from './mny-trans';

/** An "other" expense or income, as its list shows it. */
export class MnyTransOther extends MnyTrans {
  /** The name of its pay item. */
  otherMnyTypeName?: string;

  static override readonly schema = schema<MnyTransOther>('MnyTransOther', MnyTrans.schema.types);
}
