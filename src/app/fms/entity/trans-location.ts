import { schema } from '@app/core/entity/schema';

/** A place of the company to which orders and bookings can be ascribed. */
export class TransLocation {
  transLocationId?: number;
  name?: string;
  descri?: string;
  type?: number;
  stat?: number;
  owner?: number;

  static readonly schema = schema<TransLocation>('TransLocation', {
    transLocationId: 'int',
    type: 'int',
    stat: 'int',
    owner: 'int',
  });
}
