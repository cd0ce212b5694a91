import { schema } from '@app/core/entity/schema';

/** A staff member's link to another record, such as the project that they work on. */
export class StaffRel {
  staffId?: number;
  relId?: number;
  /** One of the `STAFFREL_T_` codes; it says what `relId` names. */
  type?: number;

  static readonly schema = schema<StaffRel>('StaffRel', {
    staffId: 'int',
    relId: 'int',
    type: 'int',
  });
}
