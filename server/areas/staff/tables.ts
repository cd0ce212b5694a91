/*
 * Declares the tables of staff data: job terms, the bank account for salaries, relations between
 * staff, and pay items with their start and end days. `table` takes a row class, some columns and
 * options, where a `form` column is given as a kind such as 'day', a list of permitted values or
 * another table that its id points to. Jobs and pay items point to `users` in this way.
 */
import { SalaryType, StaffAttr } from '@app/crm/entity/staff-attr';
import { StaffPayItm } from '@app/crm/entity/staff-pay-itm';
import { StaffRel } from '@app/crm/entity/staff-rel';
import { BankAccount } from '@app/fms/entity/bank-account';
import { payItms } from '@server/areas/payments/tables';
import { bankBranches, banks, catgyDatas } from '@server/areas/settings/tables';
import { users } from '@server/channel/tables';
import { YES_OR_NO } from '@server/store/codes';
import { table } from '@server/store/table';

class StoredJob extends StaffAttr {
  staffAttrId?: number;
}

/** At most one row for a staff member. */
export const staffJobs = table(
  StoredJob,
  { staffAttrId: 'id' },
  {
    form: {
      userId: users,
      departmentId: catgyDatas,
      joinDate: 'day',
      leaveDate: 'day',
      salaryType: Object.values(SalaryType),
      salary: 'real',
      salaryDay: 'real',
      salaryHoliday: 'real',
      salaryHour: 'real',
      overtimeRate: 'real',
      workDay: 'real',
      schedule: YES_OR_NO,
      attendance: YES_OR_NO,
      fund: YES_OR_NO,
      fundDate: 'day',
      fundAccount: 'text',
      levy: 'real',
    },
    alias: 'staffAttr',
    indexes: [['userId']],
  },
);

class SalaryAccount extends BankAccount {}

/** Where salaries are paid to: at most one row for a staff member, who is its `owner`. */
export const salaryAccounts = table(
  SalaryAccount,
  { bankAccountId: 'id', owner: 'int', type: 'int', stat: 'int' },
  {
    form: { bankId: banks, bankBranchId: bankBranches, bankAccount: 'text', text2: 'text' },
    alias: 'bankAccount',
    indexes: [['owner']],
  },
);

class StoredStaffRel extends StaffRel {
  staffRelId?: number;
}

/**
 * With `staffId` first, the index serves a search for one person's relations of one type as well
 * as for all of that person's relations.
 */
export const staffRels = table(
  StoredStaffRel,
  { staffRelId: 'id', staffId: 'int', relId: 'int', type: 'int' },
  { alias: 'staffRel', indexes: [['staffId', 'type']] },
);

/**
 * One person can have several rows here, each for its own pay item and days.
 */
export const staffPayItms = table(
  StaffPayItm,
  { staffPayItmId: 'id', curr: 'text', stat: 'int' },
  {
    form: {
      staffId: users,
      payItmId: payItms,
      mny: 'real',
      startDate: 'day',
      endDate: 'day',
      rmk: 'note',
    },
    indexes: [['staffId']],
  },
);
