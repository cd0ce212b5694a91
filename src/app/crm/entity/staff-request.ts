import { BaseEntity } from '@app/core/entity/base-entity';

/** What leave requests and claims have in common. */
export abstract class StaffRequest extends BaseEntity {
  /** The name of its type when it was saved. */
  title = '';
  /** In a query, 0 stands for all staff. */
  staffId = 0;
  staffName = '';
  /** The kind number of one of the company's leave types or claim types. */
  type?: number;
  typeName?: string;
  ref?: string;
  auditor?: number;
  /** In a decision, the remark of whoever decides. */
  rmk?: string;
  stat?: number;
  /** The payroll that has used the approved request. */
  usedBy?: number;
}
