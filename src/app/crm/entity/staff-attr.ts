import { schema } from '@app/core/entity/schema';

/** What a salary is paid for. */
export const SalaryType = { MONTH: 1, HOURS: 2, SEMI_MONTH: 3, DAYS: 6 } as const;

/** A staff member's employment and pay details. */
export class StaffAttr {
  userId?: number;
  departmentId?: number;
  positionId?: number;
  joinDate?: string;
  leaveDate?: string;
  /** A `SalaryType`. */
  salaryType?: number;
  salary?: number;
  salaryDay?: number;
  salaryHoliday?: number;
  salaryHour?: number;
  overtimeRate?: number;
  workDay?: number;
  /** Whether a work schedule is followed, and attendance recorded. */
  schedule?: number;
  attendance?: number;
  /** Whether the statutory fund is paid into. */
  fund?: number;
  fundDate?: string;
  fundAccount?: string;
  levy?: number;

  static readonly schema = schema<StaffAttr>('StaffAttr', {
    userId: 'int',
    departmentId: 'int',
    positionId: 'int',
    salaryType: 'int',
    salary: 'real',
    salaryDay: 'real',
    salaryHoliday: 'real',
    salaryHour: 'real',
    overtimeRate: 'real',
    workDay: 'real',
    schedule: 'int',
    attendance: 'int',
    fund: 'int',
    levy: 'real',
  });
}
