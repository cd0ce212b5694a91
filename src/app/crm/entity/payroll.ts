import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** The pay of one staff member for one month. The server works out its amounts. */
export class Payroll extends BaseEntity {
  /** The number of payrolls in a row of the monthly summary, and their sum. */
  count = 0;
  total = 0;
  payrollId = 0;
  /** Basic salary, claims and additions, less the deductions. */
  mnyPayroll = 0;
  staffId?: number;
  type?: number;
  salaryType?: number;
  /** A copy of `mnyBase`, which a save sends along. */
  baseSalary?: number;
  mnyBase?: number;
  /** The first day of the month, with a time. The form holds the month alone: "2026-03". */
  bizDate?: string;
  curr?: string;
  auditor?: number;
  rmk?: string;
  staffName?: string;
  userId?: number;
  owner?: number;
  mnyClaim?: number;
  stat?: number;
  ref?: string;

  // No screen shows the rest. A decision sends them back as they came.
  mnyBaseOther?: number;
  mnyBaseOtherVals?: string;
  mnyOtherFund?: number;
  mnyOther?: number;
  mnyOtherVals?: string;
  overtime?: number;
  attendanceDay?: number;
  mnyBaseClaimBack?: number;
  mnyBonus?: number;

  static readonly schema = schema<Payroll>('Payroll', {
    count: 'int',
    total: 'real',
    payrollId: 'int',
    mnyPayroll: 'real',
    staffId: 'int',
    type: 'int',
    salaryType: 'int',
    baseSalary: 'real',
    mnyBase: 'real',
    auditor: 'int',
    userId: 'int',
    owner: 'int',
    mnyClaim: 'real',
    stat: 'int',
    mnyBaseOther: 'real',
    mnyBaseOtherVals: 'raw',
    mnyOtherFund: 'real',
    mnyOther: 'real',
    mnyOtherVals: 'raw',
    overtime: 'real',
    attendanceDay: 'real',
    mnyBaseClaimBack: 'real',
    mnyBonus: 'real',
  });
}
