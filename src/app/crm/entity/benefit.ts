import { schema } from '@app/core/entity/schema';

/** What a member gets when buying. */
export class Benefit {
  pointTot = 0;
  /** Percent */
  disc = 0;

  static readonly schema = schema<Benefit>('Benefit', { pointTot: 'real', disc: 'real' });
}
