/*
 * Keeps the items that recur in a staff member's pay over a range of months. Creating and updating
 * both go through postedItem, which merges, checks and then picks the fields to store. Reads check
 * the caller's right to see this person's pay. Deleted items remain as rows, so the lookups here
 * filter them out by status.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { homeCurr } from '@server/areas/company/profile';
import { checkSalaryItem } from '@server/areas/payments/pay-items';
import { payItms } from '@server/areas/payments/tables';
import { signedAmount } from '@server/areas/payroll/amounts';
import { PAY_EDITORS } from '@server/areas/right-groups';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse, requireAmount } from '@server/channel/refusal';
import { disable, enable, remove } from '@server/channel/standard-actions';
import { NOT_DELETED } from '@server/store/codes';
import { Row } from '@server/store/table';
import { checkMayReadPay, postedStaffId } from './pay-rights';
import { staffPayItms } from './tables';

type Item = Row<typeof staffPayItms>;

const { COMMON_ACTIVE } = StatusParam;

/** What is regularly added to a staff member's salary, or taken off it. */
export const staffPayItemActions: Area = {
  ...signedIn({ getStaffPayItmList, getStaffPayItmById }),
  ...requireRight(PAY_EDITORS, {
    createStaffPayItm,
    updateStaffPayItm,
    enableStaffPayItmList: enable(staffPayItms),
    disableStaffPayItmList: disable(staffPayItms),
    deleteStaffPayItmListByStat: remove(staffPayItms),
  }),
};

function getStaffPayItmList(call: Call) {
  const staffId = postedStaffId(call, 'staffPayItm.staffId');
  checkMayReadPay(call, staffId);
  const items = call.store.find(staffPayItms, { staffId, stat: NOT_DELETED });
  const rows = items.map((item) => {
    // Name and category live in the pay item, not in this row. Amounts are stored without a sign:
    // a deduction saved as 20 is listed as -20.
    const { name, catgyType } = call.store.get(payItms, item.payItmId)!;
    // A row shows no category, so a deduction is negative.
    return { ...item, name, mny: signedAmount({ catgyType, mny: item.mny }) };
  });
  return { StaffPayItm: rows };
}

function getStaffPayItmById(call: Call): Item {
  const item = getItem(call, call.number('staffPayItmId'));
  // The form names the item and not its owner, so the row has to be loaded before the right can be
  // checked.
  checkMayReadPay(call, item.staffId);
  return { ...item, name: call.store.get(payItms, item.payItmId)?.name };
}

function createStaffPayItm(call: Call): string {
  const staffId = postedStaffId(call, 'staffPayItm.staffId');
  // The staff member and the status are set here, not in postedItem. An update therefore cannot
  // move an item to somebody else or change its status.
  call.store.insert(staffPayItms, { ...postedItem(call), staffId, stat: COMMON_ACTIVE });
  return 'Save successfully';
}

function updateStaffPayItm(call: Call): string {
  // A deleted or unknown item ends here, before any posted field is looked at.
  const stored = getItem(call, call.id(staffPayItms));
  call.store.update(staffPayItms, stored.staffPayItmId, postedItem(call, stored));
  return 'Update successfully';
}

function postedItem(call: Call, stored?: Item): Partial<Item> {
  const item = { ...stored, ...call.record(staffPayItms) };
  const { payItmId = 0, startDate, endDate, rmk } = item;
  // The stored pay item is passed along so that an item which has since been disabled can stay on
  // an update, while a new entry cannot choose it.
  checkSalaryItem(call.store, payItmId, stored?.payItmId);
  if (!startDate || !endDate) refuse('Please select the start month and the end month');
  // Dates are texts such as 2026-01-01, whose alphabetical order is also their order in time. A
  // range of a single month passes.
  if (endDate < startDate) refuse('The end month is before the start month');
  const mny = requireAmount(item.mny);
  // The currency comes from the company, whatever the form says: USD posted to a company that
  // works in SGD is stored as SGD. Returning named fields also keeps other posted columns out of
  // the row.
  return { payItmId, startDate, endDate, mny, rmk, curr: homeCurr(call.store) };
}

function getItem({ store }: Call, staffPayItmId: number): Item {
  return store.first(staffPayItms, { staffPayItmId, stat: NOT_DELETED }) ?? notFound(staffPayItms);
}
