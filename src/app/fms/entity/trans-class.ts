import { schema } from '@app/core/entity/schema';

/** A line of business to which orders and bookings can be ascribed. */
export class TransClass {
  transClassId?: number;
  name?: string;
  descri?: string;
  type?: number;
  stat?: number;
  owner?: number;

  static readonly schema = schema<TransClass>('TransClass', {
    transClassId: 'int',
    type: 'int',
    stat: 'int',
    owner: 'int',
  });
}
