import { schema } from '@app/core/entity/schema';

export class Country {
  /** Two capital letters, "SG". */
  code = '';
  /** In the reader's language. */
  name = '';

  static readonly schema = schema<Country>('Country', {});
}
