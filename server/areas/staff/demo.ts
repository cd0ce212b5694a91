/*
 * Fills the demo with staff records through the same actions that the forms call, so the sample
 * data has to pass their checks. For each person in the list, mei first completes the user record
 * and then employ adds the job, the bank account and an allowance. Chen and grace do the same kind
 * of work for themselves and for hafiz. Dates are counted from today, so the data does not age.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { SalaryType } from '@app/crm/entity/staff-attr';
import { roles } from '@server/areas/company/tables';
import { payItms } from '@server/areas/payments/tables';
import { bankBranches, catgyDatas } from '@server/areas/settings/tables';
import { users } from '@server/channel/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter, monthStart } from '@server/store/days';

const { RS_YES, RS_NO } = SystemParam;

/**
 * The position in this list gives the staff code, the mobile number and the fund account, so a new
 * entry belongs at the end.
 */
const LION_CITY_STAFF = [
  { userName: 'mei', salutation: 'Ms', race: 'Chinese', department: 'Finance', salary: 7200 },
  { userName: 'arun', salutation: 'Mr', race: 'Indian', department: 'Sales', salary: 3600 },
  { userName: 'wei', salutation: 'Mr', race: 'Chinese', department: 'Operations', salary: 5400 },
  { userName: 'priya', salutation: 'Ms', race: 'Indian', department: 'Operations', salary: 2640 },
];

export function demo(user: DemoUsers): void {
  const mei = user('mei');
  // Department and salary are taken out here because employ stores them with the job. What remains
  // in details goes into the user record.
  LION_CITY_STAFF.forEach(({ userName, department, salary, ...details }, at) => {
    const { user: userId } = user(userName);
    // Mei, at position 0, gets E001, 8123 4501 and CPF-0001. The fixed zeros suit up to nine
    // people.
    const number = at + 1;
    const account = { userId, custCode: `E00${number}`, mobile: `8123 450${number}` };
    mei.do('staff/updateStaff', {
      user: { ...account, ...details, cnty: 'SG', citizenship: 'Singaporean' },
    });
    employ(mei, userId, department, salary, `CPF-000${number}`);
  });
  const home = { country: 'SG', blockNo: '214', stName: 'Serangoon Avenue 4', levl: '08' };
  mei.do('staff/saveStaffAddr', {
    addr: { ...home, owner: user('arun').user, unitNo: '112', postalCode: '550214' },
  });
  const chen = user('chen');
  // Without a fund account, employ stores the job with the fund switched off.
  employ(chen, chen.user, '运营', 15_000);
  giveRoles(user('grace'), user('hafiz').user, 'Engineer', 'Staff');
}

function giveRoles(admin: DemoUser, userId: number, ...names: string[]): void {
  // The action takes several roles as one text of ids separated by commas. A role name that the
  // company lacks stops the demo here.
  const roleList = names.map((name) => admin.store.first(roles, { name })!.roleId).join();
  const user = { userId, custCode: 'E001', mobile: '8123 4601', roleList };
  admin.do('staff/updateStaff', { user });
}

/** Gives a staff member a job, a bank account and an allowance. */
function employ(
  admin: DemoUser,
  userId: number,
  department: string,
  salary: number,
  fundAccount?: string,
): void {
  const { store } = admin;
  const joinDate = dayAfter(today(), -500);
  // The rates follow from the monthly salary. For 3600 the day is 3600 / 22, rounded to 164, the
  // hour 164 / 8, rounded to 21, and the holiday rate 328.
  const salaryDay = Math.round(salary / 22);
  // Bank and branch are read from one row, since saving refuses a branch that belongs to another
  // bank.
  const { bankId, bankBranchId } = store.first(bankBranches, {})!;
  const { fullName } = store.get(users, userId)!;
  admin.do('staff/saveStaffAttr', {
    staffAttr: {
      userId,
      joinDate,
      departmentId: store.first(catgyDatas, { name: department })?.catgyId,
      salaryType: SalaryType.MONTH,
      salary,
      salaryDay,
      salaryHour: Math.round(salaryDay / 8),
      salaryHoliday: salaryDay * 2,
      schedule: RS_NO,
      attendance: RS_NO,
      ...(fundAccount ? { fund: RS_YES, fundDate: joinDate, fundAccount } : { fund: RS_NO }),
    },
    bankAccount: { bankId, bankBranchId, bankAccount: `072-4410${userId}-6`, text2: fullName },
  });

  // The range runs from six months back to twelve months ahead, so the allowance covers the
  // current month.
  admin.do('payroll/createStaffPayItm', {
    staffPayItm: {
      staffId: userId,
      payItmId: store.first(payItms, { catgyType: TypeParam.PAYITM_T_ALLOWANCE })?.payItmId,
      mny: 150,
      startDate: monthStart(today(), -6),
      endDate: monthStart(today(), 12),
    },
  });
}
