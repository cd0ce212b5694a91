/*
 * Lists and edits the lines of a payroll. Adding, updating and deleting all go through editLines,
 * which opens the payroll for editing, changes the line and then calculates the payroll again,
 * because one line can change both the total and what another line may take. What a client posts
 * is first turned into a stored line by postedLine.
 */
import { checkSalaryItem } from '@server/areas/payments/pay-items';
import { payItms } from '@server/areas/payments/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { requireAmount } from '@server/channel/refusal';
import { getRow, listedIds, postedRow } from '@server/channel/rows';
import { readDocument } from '@server/documents/access';
import { editDocument } from '@server/documents/changes';
import { readLine } from '@server/documents/lines';
import { Store } from '@server/store/store';
import { calculatePayroll, linesOf, signedAmount } from './amounts';
import { PREPARERS } from './kinds';
import { PayrollLineRow, payrollLines, payrolls } from './tables';

export const lineActions: Area = {
  ...signedIn({
    getPayrollPayItmList,
    getPayrollPayItmById: (call) =>
      readLine(call, payrolls, payrollLines, call.number('payrollPayItmId')),
  }),
  ...requireRight(PREPARERS, {
    createOrUpdatePayrollPayItm,
    updatePayrollPayItm,
    deletePayrollPayItmList,
  }),
};

/** A row shows only a name and an amount, so its reason stands behind the name. */
function getPayrollPayItmList(call: Call) {
  const { record } = readDocument(call, payrolls, call.number('payrollPayItm.payrollId'));
  const rows = linesOf(call.store, record).map((line) => ({
    ...line,
    name: line.rmk ? `${line.name} (${line.rmk})` : line.name,
    mny: signedAmount(line),
  }));
  return { PayrollPayItm: rows };
}

/** Always adds a line: a payroll may have a pay item twice. */
function createOrUpdatePayrollPayItm(call: Call): string {
  const payrollId = call.number('payrollPayItm.payrollId');
  // The posted line comes back without its payroll, so the id is added here.
  editLines(call, payrollId, () =>
    call.store.insert(payrollLines, { ...postedLine(call), payrollId }),
  );
  return 'Save successfully';
}

function updatePayrollPayItm(call: Call): string {
  // The payroll is that of the stored line, so an update can't move a line to another payroll.
  const stored = postedRow(call, payrollLines);
  editLines(call, stored.payrollId, () =>
    call.store.update(payrollLines, stored.payrollPayItmId, postedLine(call, stored)),
  );
  return 'Update successfully';
}

function deletePayrollPayItmList(call: Call): string {
  for (const id of listedIds(call, payrollLines)) {
    // The listed lines may belong to different payrolls, and a line's payroll has to be read
    // before the line is gone.
    const { payrollId } = getRow(call.store, payrollLines, id);
    editLines(call, payrollId, () => call.store.delete(payrollLines, id));
  }
  return 'Deleted';
}

function editLines(call: Call, payrollId: number, edit: () => unknown): void {
  editDocument(call, payrolls, payrollId, (payroll) => {
    // The edit comes first, so that the calculation finds the changed lines in the store.
    edit();
    calculatePayroll(call.store, payroll);
  });
}

function postedLine(call: Call, stored?: PayrollLineRow): Partial<PayrollLineRow> {
  // Posted fields go over the stored ones, so an update may send just the amount.
  const { payItmId = 0, mny, rmk } = { ...stored, ...call.record(payrollLines) };
  checkSalaryItem(call.store, payItmId, stored?.payItmId);
  // With the same pay item, the line keeps the name and account it once took over, even if the
  // item has changed since.
  const item = payItmId === stored?.payItmId ? {} : itemOf(call.store, payItmId);
  // An unchanged amount keeps its mnyFull: with 600 and a mnyFull of 700 stored, posting 600 keeps
  // the 700, while posting 650 sets both to 650.
  const mnyFull = mny === stored?.mny ? stored?.mnyFull : mny;
  return { ...item, mny: requireAmount(mny), mnyFull, rmk };
}

/** What a line takes over from its pay item. */
export function itemOf(store: Store, payItmId: number): Partial<PayrollLineRow> {
  // The pay item has to exist, so callers check a posted id beforehand.
  const { name, catgyType, stmtId } = store.get(payItms, payItmId)!;
  return { payItmId, name, catgyType, stmtId };
}
