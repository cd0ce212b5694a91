import { schema } from '@app/core/entity/schema';

/** Payment terms: the number of days within which an invoice is to be paid. */
export class Terms {
  termsId?: number;
  name?: string;
  type?: number;
  days?: number;
  rmk?: string;
  stat?: number;
  owner?: number;

  static readonly schema = schema<Terms>('Terms', {
    termsId: 'int',
    type: 'int',
    days: 'int',
    stat: 'int',
    owner: 'int',
  });
}
