import { BaseEntity } from '@app/core/entity/base-entity';
import { quantity } from '@app/core/entity/quantity';
import { schema } from '@app/core/entity/schema';

/** A leave entitlement: the days of one leave type that a staff member may take within a period. */
export class LeveRecord extends BaseEntity {
  leveRecordId?: number;
  staffId = 0;
  staffName = '';
  rmk = '';
  /** The kind number of one of the company's leave types. */
  type?: number;
  typeName?: string;
  days?: number;
  daysUse?: number;
  startDate?: string;
  endDate?: string;
  stat?: number;
  /** The request for leave that made it, as long as nobody has changed it. */
  leveId?: number;

  static readonly schema = schema<LeveRecord>('LeveRecord', {
    leveRecordId: 'int',
    staffId: 'int',
    type: 'int',
    days: 'real',
    daysUse: 'real',
    stat: 'int',
    leveId: 'int',
  });
}

/** Negative if more was taken than granted. */
export function daysLeft({ days = 0, daysUse = 0 }: LeveRecord): number {
  return quantity(days - daysUse);
}
