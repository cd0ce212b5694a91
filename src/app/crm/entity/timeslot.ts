import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A time of day for which a restaurant takes bookings. */
export class Timeslot extends BaseEntity {
  text1 = '';
  text2 = '';
  rmk = '';

  timeslotId?: number;
  ref?: string;
  /** The slot's time, on the day when it was last saved. `startDate` and `endDate` repeat it. */
  bizDate?: string;
  startDate?: string;
  endDate?: string;
  /** How many bookings it takes. */
  numCount?: number;
  /** How many bookings it has. Only the list "WithCheckingUse" fills it. */
  numUse?: number;
  stat?: number;
  owner?: number;
  /** The time as it is edited, "18:30". It is never sent. */
  timeVal?: string;

  static readonly schema = schema<Timeslot>('Timeslot', {
    timeslotId: 'int',
    numCount: 'int',
    numUse: 'int',
    stat: 'int',
    owner: 'int',
  });
}
