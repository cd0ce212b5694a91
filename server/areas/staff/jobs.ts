/*
 * Reads and saves a staff member's job, salary account and project. Reading is open to whoever is
 * signed in, but for job and account the functions then check whose pay is asked for. Saving needs
 * a right to edit pay. The saves of job and account lay the posted fields over the stored row
 * before they check anything, so a form may send a part of the fields, and they write by key to
 * keep one row.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { prjs } from '@server/areas/projects/tables';
import { PAY_EDITORS } from '@server/areas/right-groups';
import { checkCategoryType } from '@server/areas/settings/categories';
import { bankBranches } from '@server/areas/settings/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { checkMayReadPay, postedStaffId } from './pay-rights';
import { staffJobs, salaryAccounts, staffRels } from './tables';

const { ACCOUNT_T_STAFF, CATGYDATA_T_DEPARTMENT, STAFFREL_T_PRJ } = TypeParam;

/** A staff member's job and project. Where nothing is stored yet, the answer holds only the keys. */
export const jobActions: Area = {
  ...signedIn({ getStaffAttrByAttr, getStaffRelByAttr }),
  ...requireRight(PAY_EDITORS, { saveStaffAttr, savePrjStaffRel }),
};

export const salaryAccountActions: Area = signedIn({ getBankAccountByAttr });

function getStaffAttrByAttr(call: Call) {
  const userId = postedStaffId(call, 'staffAttr.userId');
  // People may read their own job without any special right, which is why this check needs the id
  // and cannot sit in the action table.
  checkMayReadPay(call, userId);
  return call.store.first(staffJobs, { userId }) ?? { userId };
}

function getBankAccountByAttr(call: Call) {
  const keys = { owner: postedStaffId(call, 'bankAccount.owner'), type: ACCOUNT_T_STAFF };
  checkMayReadPay(call, keys.owner);
  return call.store.first(salaryAccounts, keys) ?? keys;
}

function saveStaffAttr(call: Call): string {
  const userId = postedStaffId(call, 'staffAttr.userId');
  // The job is written before the account is checked. When the account is refused, the job must
  // not stay either, so this order relies on a refusal undoing the whole action.
  saveJob(call, userId);
  saveSalaryAccount(call, userId);
  return 'Save successfully';
}

function saveJob(call: Call, userId: number): void {
  const { store } = call;
  // Posted fields win over stored ones. After a save with a join date and salary 3000, a form with
  // just salary 3200 keeps the date and passes the next check.
  const job = { ...store.first(staffJobs, { userId }), ...call.record(staffJobs) };
  if (!job.joinDate) refuse('Please select the join date');
  checkCategoryType(store, CATGYDATA_T_DEPARTMENT, job.departmentId);
  // The fund details are judged on the merged job, so switching the fund on is enough if date and
  // account were stored earlier. An account of blanks counts as missing.
  if (job.fund === SystemParam.RS_YES && !(job.fundDate && job.fundAccount?.trim())) {
    refuse('Please enter the CPF start date and account');
  }
  store.upsert(staffJobs, { userId }, job);
}

/** Somebody who is paid in cash has no bank, and needs no account. */
function saveSalaryAccount(call: Call, owner: number): void {
  const { store } = call;
  const keys = { owner, type: ACCOUNT_T_STAFF, stat: StatusParam.COMMON_ACTIVE };
  const account = { ...store.first(salaryAccounts, keys), ...call.record(salaryAccounts) };
  const { bankId = 0, bankBranchId, bankAccount, text2 } = account;
  // The branch is counted together with its bank. A branch posted with no bank at all is looked up
  // under bank 0.
  if (bankBranchId && !store.count(bankBranches, { bankBranchId, bankId })) {
    refuse('This branch belongs to another bank');
  }
  // This applies once a bank is chosen; bank 0 passes with empty fields.
  if (bankId && !(bankAccount?.trim() && text2?.trim())) {
    refuse('Please enter the number and the name of the bank account');
  }
  store.upsert(salaryAccounts, keys, account);
}

function getStaffRelByAttr(call: Call) {
  // The project says nothing about pay, so checkMayReadPay is not called here.
  const keys = { staffId: postedStaffId(call, 'staffRel.staffId'), type: STAFFREL_T_PRJ };
  return call.store.first(staffRels, keys) ?? keys;
}

function savePrjStaffRel(call: Call): string {
  const keys = { staffId: postedStaffId(call, 'staffRel.staffId'), type: STAFFREL_T_PRJ };
  // The key is the staff member and the type, so a new project replaces the former one. An empty
  // project is not refused, unlike an empty staff member.
  call.store.upsert(staffRels, keys, { relId: call.field('staffRel.relId', prjs) });
  return 'Save successfully';
}
