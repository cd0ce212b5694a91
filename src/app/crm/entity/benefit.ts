import { schema } from '@app/core/entity/schema';

/** A member's points and discount. */
export class Benefit {
  pointTot = 0;
  /** The discount in percent. */
  disc = 0;

  static readonly schema = schema<Benefit>('Benefit', { pointTot: 'real', disc: 'real' });
}
