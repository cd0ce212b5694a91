/*
 * Answers the payroll requests: reading, drafting, saving, deciding, reporting and printing.
 * Saving and changing the staff member both run through savePayroll, which checks the merged row,
 * refreshes the proposed lines and then calculates the amounts. Approval calculates nothing; it
 * compares the stored payroll with the present data and refuses if they differ.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isPayrollDeleteable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { preparedByOthers } from '@server/areas/staff/approvers';
import { staffJobs } from '@server/areas/staff/tables';
import { Area, download, FileAnswer, long, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { reportPage } from '@server/channel/period';
import { refuse } from '@server/channel/refusal';
import { listedIds } from '@server/channel/rows';
import { readDocument } from '@server/documents/access';
import { decideDocument } from '@server/documents/approval';
import { createDocument, submitDocument, setListedState } from '@server/documents/changes';
import { findPersonal, readPersonal } from '@server/documents/personal';
import { printDocument, printPaper } from '@server/documents/printing';
import { calculatePayroll } from './amounts';
import { basicSalary } from './basic-salary';
import { PREPARERS } from './kinds';
import { hasDuplicate, newDraft, SUBMITTED, withStaffAndMonth } from './monthly';
import { payrollList } from './paper';
import { isUpToDate, updateProposals } from './proposals';
import { PayrollRow, payrolls } from './tables';

const { COMMON_CREATE, COMMON_ACTIVE, COMMON_DELETE } = StatusParam;

/**
 * Actions are grouped by the right they need. The first group asks only for a signed-in user,
 * since staff may read their own payroll and the document decides about the rest.
 */
export const payrollActions: Area = {
  ...signedIn({
    getPayrollById: (call) => readPersonal(call, payrolls, call.number('payrollId')),
    approvePayroll: decideDocument(payrolls, 'approve', refuseOutdated),
    rejectPayroll: decideDocument(payrolls, 'reject'),
    download: long(download(printPayrolls)),
  }),
  ...requireRight([FuncParam.PAYROLLMGT], {
    getPayrollList: (call) => ({ Payroll: findPersonal(call, payrolls, { stat: SUBMITTED }) }),
  }),
  ...requireRight([FuncParam.SALARY_REPORT], { getPayrollListForReport }),
  ...requireRight(PREPARERS, {
    // A draft has no staff member or month to check yet; the save does that.
    createDefaultPayroll: (call) => createDocument(call, payrolls, newDraft(call.store)),
    updateDefaultPayrollStaff,
    saveDefaultPayroll,
    deletePayrollListByStat: setListedState(payrolls, isPayrollDeleteable, { stat: COMMON_DELETE }),
  }),
};

/** The approved payrolls. */
function getPayrollListForReport(call: Call) {
  return {
    Payroll: call.store.find(payrolls, { stat: COMMON_ACTIVE }, reportPage(call, payrolls)),
  };
}

/** The payroll begins again with the salary of the new staff member's job. */
function updateDefaultPayrollStaff(call: Call): string {
  // Without a staff member or a job the salary is 0.
  const { staffId = 0 } = call.record(payrolls);
  const mnyBase = call.store.first(staffJobs, { userId: staffId })?.salary ?? 0;
  return savePayroll(call, { staffId, mnyBase });
}

function saveDefaultPayroll(call: Call): string {
  // The state comes last, so the form can not set another one, and a rejected payroll is submitted
  // again. A change of staff member sends no state and leaves it as it is.
  return savePayroll(call, { ...call.record(payrolls), stat: COMMON_CREATE });
}

function savePayroll(call: Call, changes: Partial<PayrollRow>): string {
  const { store } = call;
  submitDocument(call, payrolls, call.id(payrolls), (stored) => {
    // A form may be incomplete: fields it lacks keep their stored values.
    const payroll = withStaffAndMonth(store, { ...stored, ...changes });
    // Another basic salary was typed.
    if (payroll.mnyBase !== stored.mnyBase) payroll.salaryType = 0;
    // Checked only when the staff member changes, so a payroll can still be saved if its routing
    // changes later.
    if (payroll.staffId !== stored.staffId && preparedByOthers(call).includes(payroll.staffId)) {
      refuse("Somebody else prepares this staff member's payroll");
    }
    if (hasDuplicate(store, payrolls, payroll)) {
      refuse('This staff member already has a payroll for this month');
    }
    // The proposals are brought up to date first, as an argument, because the calculation has to
    // add up the new lines.
    calculatePayroll(store, { ...payroll, proposals: updateProposals(call, payroll) });
  });
  return 'Save successfully';
}

/** Leave, attendances and pay items may have changed since the last save. Nothing is adjusted. */
function refuseOutdated({ store }: Call, payroll: PayrollRow): Partial<PayrollRow> {
  // Both parts are needed: a change in attendances may alter the base without altering a line, or
  // the other way round.
  const isCurrent = basicSalary(store, payroll) === payroll.mnyBase && isUpToDate(store, payroll);
  return isCurrent ? {} : refuse('The pay has changed. The payroll must be saved again');
}

/** One payslip, or the list of the payrolls in "payrollIdList". */
function printPayrolls(call: Call): FileAnswer {
  if (call.number('type') !== TypeParam.REPORT_T_MNY_PAYROLL_LIST) return printDocument(call);
  // Each payroll is read with the caller's rights, so a single refusal stops the whole list.
  const rows = listedIds(call, payrolls).map((id) => readDocument(call, payrolls, id).record);
  return printPaper(payrollList(call, rows));
}
