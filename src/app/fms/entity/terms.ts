import { schema } from '@app/core/entity/schema';

/** How long a customer may take to pay. */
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
