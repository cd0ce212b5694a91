import { Fund } from '@app/crm/entity/fund';
import { Payroll } from '@app/crm/entity/payroll';
import { PayrollPayItm } from '@app/crm/entity/payroll-pay-itm';
import { payItms } from '@server/areas/payments/tables';
import { users } from '@server/channel/tables';
import { Row, table } from '@server/store/table';

class StoredPayroll extends Payroll {
  /** What lines have been proposed for, one a text line, whatever became of them. */
  proposals?: string;
  /** The terms by which the basic salary was worked out from attendances. Without a type, it was typed. */
  salary?: number;
  salaryDay?: number;
  salaryHour?: number;
  joinDate?: string;
  /** What its month had earned by attendances when a payroll for it or a later one was last approved. */
  mnyEarned?: number;
  /**
   * 1 if a former version of the server has approved it, which didn't keep that. 2 if one line has also
   * corrected it together with other months, so that what was paid for it alone is unknown.
   */
  isConverted?: number;
}

/** At most one for a staff member and month, besides drafts and deleted ones. */
export const payrolls = table(
  StoredPayroll,
  {
    payrollId: 'id',
    owner: 'int',
    ref: 'text',
    staffName: 'text',
    curr: 'text',
    mnyClaim: 'real',
    mnyPayroll: 'real',
    proposals: 'note',
    salaryType: 'int',
    salary: 'real',
    salaryDay: 'real',
    salaryHour: 'real',
    joinDate: 'day',
    mnyEarned: 'real',
    isConverted: 'int',
    stat: 'int',
  },
  {
    missing: 'The payroll was not found',
    form: { staffId: users, bizDate: 'dateTime', mnyBase: 'real', rmk: 'note' },
    alias: 'payroll',
    date: 'bizDate',
    indexes: [['bizDate'], ['staffId', 'bizDate']],
  },
);

export type PayrollRow = Row<typeof payrolls>;

class PayrollLine extends PayrollPayItm {
  /** Which of the payroll's proposals it is; empty if it was added by hand. */
  source?: string;
  /** The first day of the earlier month whose basic salary it corrects. */
  payMonth?: string;
  /** What such a correction takes back if the pay is enough for it. */
  mnyFull?: number;
}

/** A line keeps the name, category and account of its pay item, since those may change. */
export const payrollLines = table(
  PayrollLine,
  {
    payrollPayItmId: 'id',
    payrollId: 'int',
    source: 'text',
    payMonth: 'day',
    mnyFull: 'real',
    name: 'text',
    catgyType: 'int',
    stmtId: 'int',
  },
  {
    form: { payItmId: payItms, mny: 'real', rmk: 'note' },
    alias: 'payrollPayItm',
    indexes: [['payrollId']],
  },
);

export type PayrollLineRow = Row<typeof payrollLines>;

class PaidClaim {
  paidClaimId?: number;
  claimId?: number;
  payrollId?: number;
}

/** The claims that a waiting or approved payroll pays. */
export const paidClaims = table(
  PaidClaim,
  { paidClaimId: 'id', claimId: 'int', payrollId: 'int' },
  { indexes: [['claimId'], ['payrollId']] },
);

/** At most one for a staff member and month, besides drafts and deleted ones. */
export const funds = table(
  Fund,
  {
    fundId: 'id',
    ref: 'text',
    staffName: 'text',
    curr: 'text',
    account: 'text',
    mnyEmployee: 'real',
    mnyEmployer: 'real',
    mnyTot: 'real',
    stat: 'int',
  },
  {
    missing: 'The fund was not found',
    form: {
      staffId: users,
      bizDate: 'dateTime',
      mnyOrd: 'real',
      mnyAdd: 'real',
      mnyLevy: 'real',
      employStat: 'text',
      rmk: 'note',
    },
    date: 'bizDate',
    indexes: [['bizDate'], ['staffId', 'bizDate']],
  },
);

export type FundRow = Row<typeof funds>;

class FundSetting {
  fundSettingId?: number;
  /** In percent of the wages. */
  employeeRate?: number;
  employerRate?: number;
  /** A month's ordinary wages count up to this amount. */
  ceiling?: number;
}

/** One row for a company. */
export const fundSettings = table(FundSetting, {
  fundSettingId: 'id',
  employeeRate: 'real',
  employerRate: 'real',
  ceiling: 'real',
});
