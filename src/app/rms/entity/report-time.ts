import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** The time that one staff member spent on a project, from `startDate` until before `endDate`. */
export class ReportTime extends BaseEntity {
  /** The project's id. */
  reportOwner?: number;
  reportOwnerName = '';
  /** The staff member's name. */
  frName?: string;
  startDate = '';
  endDate = '';
  /** The minutes of attendance. */
  mins = 0;
  /** The hours and the days that are paid, at `hourCost` and `dayCost` each. */
  hours = 0;
  days = 0;
  cost = 0;
  hourCost = 0;
  dayCost = 0;
  total = 0;

  static readonly schema = schema<ReportTime>('ReportTime', {
    reportOwner: 'int',
    mins: 'real',
    hours: 'real',
    days: 'real',
    cost: 'real',
    hourCost: 'real',
    dayCost: 'real',
    total: 'real',
  });
}
