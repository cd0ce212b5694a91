/*
 * Lets HR enter, change, enable and list entitlements to leave, and lets staff read their own. An
 * entry takes effect at once if its author may enable entitlements, and waits otherwise. Entries
 * that a request has made carry its id in `leveId`: a new entry may not overlap such a one while
 * it is enabled, until a change by HR resets the id to 0. Names of staff and types are added to
 * what is answered, not to what is stored.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { leaveTypeName, requireType } from '@server/areas/settings/hr-settings';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { checkPeriod } from '@server/channel/period';
import { notFound, refuse } from '@server/channel/refusal';
import { checkRight, hasRight } from '@server/channel/rights';
import { disable, enable, listCriteria, remove } from '@server/channel/standard-actions';
import { nameOfUser } from '@server/channel/users';
import { NOT_DELETED } from '@server/store/codes';
import { Above } from '@server/store/store';
import { Row } from '@server/store/table';
import { overlapping } from './days';
import { leveRecords } from './tables';

type Entitlement = Row<typeof leveRecords>;

const { COMMON_CREATE, COMMON_ACTIVE } = StatusParam;
const { HRMMGT, LEAVEAUDIT, LEAVERECORDAUDIT, LEAVERECORDEDIT, LEAVERECORDMMGT } = FuncParam;
const MANAGERS = [LEAVERECORDMMGT, LEAVERECORDEDIT, LEAVERECORDAUDIT];

/** The days of leave that the staff may take. Only an enabled entitlement counts. */
export const entitlementActions: Area = {
  ...signedIn({ getStaffCurrLeveRecordList }),
  ...requireRight(MANAGERS, {
    getLeveRecordList,
    getLeveRecordById: (call) => withNames(call, getEntitlement(call, call.number('leveRecordId'))),
  }),
  ...requireRight([LEAVERECORDEDIT], {
    createLeveRecord,
    updateLeveRecord,
    deleteLeveRecordListByStat: remove(leveRecords),
  }),
  ...requireRight([LEAVERECORDAUDIT], {
    enableLeveRecordList: enable(leveRecords),
    disableLeveRecordList: disable(leveRecords),
  }),
};

/** Everybody reads their own. */
function getStaffCurrLeveRecordList(call: Call) {
  const staffId = call.number('leveRecord.staffId');
  if (staffId !== call.user) checkRight(call, ...MANAGERS, HRMMGT, LEAVEAUDIT);
  // Both ends count: an entitlement that starts or ends today is still in force.
  const current = { staffId, stat: COMMON_ACTIVE, ...overlapping(today(), today()) };
  const rows = call.store.find(leveRecords, current, { ordering: 'type' });
  return { LeveRecord: rows.map((row) => withNames(call, row)) };
}

/** By the staff members' names; of each the latest period first. */
function getLeveRecordList(call: Call) {
  const { frDate, toDate } = call.page(leveRecords);
  const criteria = listCriteria(call, leveRecords, overlapping(frDate, toDate));
  const rows = call.store.find(leveRecords, criteria).map((row) => withNames(call, row));
  // Sorted here and not by the store, since the names are only added to the rows above.
  rows.sort((a, b) => a.staffName.localeCompare(b.staffName) || b.endDate.localeCompare(a.endDate));
  return { LeveRecord: rows };
}

function createLeveRecord(call: Call): string {
  const entitlement = call.record(leveRecords);
  // Has to come first, as the search for an overlap relies on a staff member, a type and a valid
  // period.
  checkEntitlement(call, entitlement);
  refuseSecond(call, entitlement);
  const stat = hasRight(call, LEAVERECORDAUDIT) ? COMMON_ACTIVE : COMMON_CREATE;
  // The status comes after the spread, so that it wins over one in the record.
  call.store.insert(leveRecords, { ...entitlement, stat });
  return 'Save successfully';
}

/** A change by somebody who may not enable entitlements waits to be enabled again. */
function updateLeveRecord(call: Call): string {
  const stored = getEntitlement(call, call.id(leveRecords));
  // Fields that were not sent keep their stored values. With `leveId` at 0 the entry counts as
  // HR's own, so `refuseSecond` no longer finds it.
  const changed = { ...stored, ...call.record(leveRecords), leveId: 0 };
  checkEntitlement(call, changed, stored.type);
  // Only an enabled entry falls back to waiting; one that is disabled or waits already keeps its
  // status.
  if (stored.stat === COMMON_ACTIVE && !hasRight(call, LEAVERECORDAUDIT)) {
    changed.stat = COMMON_CREATE;
  }
  call.store.update(leveRecords, stored.leveRecordId, changed);
  return 'Update successfully';
}

/** An entitlement may keep a type that the company has deleted since. */
function checkEntitlement(
  call: Call,
  entitlement: Partial<Entitlement>,
  storedType?: number,
): void {
  const { staffId, type, days, startDate, endDate } = entitlement;
  if (!staffId) refuse('Please select a staff member');
  // A new entry has no stored type, so a missing type would equal it and slip through without the
  // first test. On a change, only another type than the stored one is looked up.
  if (!type || type !== storedType) requireType(call, 'leaveType', type);
  // Only missing days are refused; 0 is accepted.
  if (days === undefined) refuse('Please enter the days');
  checkPeriod(startDate, endDate);
}

/** What a request has made would count beside it, and HR may not know of that. */
function refuseSecond({ store }: Call, entitlement: Partial<Entitlement>): void {
  const { staffId, type, startDate, endDate } = entitlement;
  // Entries by HR have no request's id above 0, so they may overlap one another. Disabled and
  // waiting ones don't count either.
  const made = { staffId, type, stat: COMMON_ACTIVE, leveId: new Above(0) };
  // With an entry made for 2040-01-01 to 2040-12-31, a new one from 2040-12-31 is refused and one
  // from 2041-01-01 is not.
  if (store.count(leveRecords, { ...made, ...overlapping(startDate, endDate) })) {
    refuse('A leave request has already added leave of this type. Please change that entry');
  }
}

/**
 * A deleted entitlement is treated as not found, so it can be neither read nor changed by its id.
 */
function getEntitlement({ store }: Call, leveRecordId: number): Entitlement {
  return store.first(leveRecords, { leveRecordId, stat: NOT_DELETED }) ?? notFound(leveRecords);
}

/**
 * Answers a copy, which leaves the row itself without the names.
 */
function withNames(call: Call, entitlement: Entitlement): Entitlement {
  return {
    ...entitlement,
    staffName: nameOfUser(call.store, entitlement.staffId),
    typeName: leaveTypeName(call, entitlement.type),
  };
}
