/*
 * Serves the leave types, claim types and work schedules of a company, which share the table
 * `systemInfos` and differ in what their slots mean. `HR_LISTS` ties each list to its right and to
 * the reader that checks a row and puts it into stored form. A creation passes the posted row
 * through that reader; an update first lays the posted fields over the stored row, so both obey
 * the same rules. Other areas look up a type by its kind, the number in `val1` that claims and
 * leave records hold.
 */
import { FuncParam } from '@app/core/entity/func-param';
import {
  ClaimScope,
  ClaimTypeSlot,
  LeaveTypeSlot,
  WorkScheduleSlot,
} from '@app/crm/entity/hr-slots';
import { SystemInfo } from '@app/erp/entity/system-info';
import { claims } from '@server/areas/claims/tables';
import { leveRecords, leves } from '@server/areas/leave/tables';
import { checkChosenAccount, CLAIM_ACCOUNTS } from '@server/areas/ledger/chosen-account';
import { Action, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { readCode, readField, readId, readIds } from '@server/channel/field';
import { notFound, refuse } from '@server/channel/refusal';
import { hasRight } from '@server/channel/rights';
import { listedIds } from '@server/channel/rows';
import { byId } from '@server/channel/standard-actions';
import { NOT_DELETED } from '@server/store/codes';
import { Except, ReadonlyStore } from '@server/store/store';
import { standardClaimKinds, StandardKind, standardLeaveKinds } from './hr-kinds';
import { listSettings } from './settings-lists';
import { SettingsList, systemInfos } from './tables';

const { SYSTEM_LEAVE_SETTING, SYSTEM_CLAIM_SETTING, SYSTEM_WORK_SCHEDULE_SETTING } = FuncParam;

/** The settings lists that may be changed here: the right that each takes, and how a row is read. */
const HR_LISTS = {
  leaveType: { right: SYSTEM_LEAVE_SETTING, read: readLeaveType },
  claimType: { right: SYSTEM_CLAIM_SETTING, read: readClaimType },
  workSchedule: { right: SYSTEM_WORK_SCHEDULE_SETTING, read: readWorkSchedule },
};
/**
 * The readers are function declarations, which are hoisted, so the table above can name them
 * before they appear.
 */
type HRList = keyof typeof HR_LISTS;

/**
 * Takes two digits on each side: '06:00' passes, '6:00' and '24:00' don't. The fixed width is what
 * lets `readWorkSchedule` compare two times as text.
 */
const TIME = /^([01]\d|2[0-3]):[0-5]\d$/;

/**
 * The update and the deletion serve all three lists, so the rights named here don't settle which
 * rows a user may touch; `editableLists` narrows that down for each call.
 */
export const hrSettingActions: Area = {
  ...signedIn({
    getLeveTypeList: listKinds(standardLeaveKinds),
    getClaimTypeList: listKinds(standardClaimKinds),
    getCompanyWorkScheduleList: listSettings('workSchedule'),
    getSystemInfoById: byId(systemInfos),
  }),
  ...requireRight([SYSTEM_LEAVE_SETTING], { createCompanyLeveType: createIn('leaveType') }),
  ...requireRight([SYSTEM_CLAIM_SETTING], { createCompanyClaimType: createIn('claimType') }),
  ...requireRight([SYSTEM_WORK_SCHEDULE_SETTING], {
    createCompanyWorkSchedule: createIn('workSchedule'),
  }),
  ...requireRight([SYSTEM_LEAVE_SETTING, SYSTEM_CLAIM_SETTING, SYSTEM_WORK_SCHEDULE_SETTING], {
    updateSystemInfo,
    deleteSystemInfoList,
  }),
};

/** The company's name for a kind of leave; the standard name once it has deleted that type. */
export function leaveTypeName(call: Call, kind: number): string {
  const own = findLeaveType(call.store, kind);
  if (own) return own[LeaveTypeSlot.name];
  return call.say(standardLeaveKinds.find(({ val1 }) => val1 === String(kind))?.text1 ?? '');
}

/** The company's own leave type of a kind. */
export function findLeaveType(store: ReadonlyStore, kind: number) {
  return store.first(systemInfos, { list: 'leaveType', [LeaveTypeSlot.kind]: String(kind) });
}

/** The company's leave type or claim type that a form names by its kind. */
export function requireType({ store }: Call, list: 'leaveType' | 'claimType', kind = 0) {
  // A form without a kind looks for '0' and is refused like one that names a kind the company
  // lacks.
  return store.first(systemInfos, { list, val1: String(kind) }) ?? refuse('Please select a type');
}

function listKinds(all: StandardKind[]): Action {
  // Copies each kind before translating its name, since the standard kinds are shared by all calls
  // and must keep their original text.
  return (call) => ({ SystemInfo: all.map((kind) => ({ ...kind, text1: call.say(kind.text1) })) });
}

function createIn(list: HRList): Action {
  return (call) => {
    const row = HR_LISTS[list].read(call, call.record(systemInfos));
    // `list` and `ext1` come after the row, so the server's values win over any that the row
    // carries.
    call.store.insert(systemInfos, { ...row, list, ext1: String(call.owner) });
    return 'Save successfully';
  };
}

function updateSystemInfo(call: Call): string {
  // The lists are part of the condition, so a row of a list that the user has no right to is
  // answered as not found.
  const entry = { systemInfoId: call.id(systemInfos), list: editableLists(call) };
  const stored = call.store.first(systemInfos, entry) ?? notFound(systemInfos);
  // Slots that the form leaves out keep their stored values, and the reader then checks the row as
  // a whole.
  const changed = { ...stored, ...call.record(systemInfos) };
  // Records hold the kind and not the row's id, so a type that went from '1' to '9' would leave
  // its records pointing at no type. For a work schedule the count is 0, and its `val1`, the work
  // hours, stays free to change.
  if (changed.val1 !== stored.val1 && countUses(call, stored.list, stored.val1)) {
    refuse('The type can no longer be changed, since it is in use');
  }
  const { read } = HR_LISTS[stored.list as HRList];
  call.store.update(systemInfos, entry, read(call, changed));
  return 'Update successfully';
}

/** How many records name a leave type or claim type by its kind. */
function countUses({ store }: Call, list: string, kind = ''): number {
  // The setting keeps its kind as text and the records keep it as a number, hence the conversion.
  const uses = { type: Number(kind), stat: NOT_DELETED };
  if (list === 'claimType') return store.count(claims, uses);
  return list === 'leaveType' ? store.count(leveRecords, uses) + store.count(leves, uses) : 0;
}

function deleteSystemInfoList(call: Call): string {
  const systemInfoId = listedIds(call, systemInfos);
  // Refuses only if no row at all was deleted. Uses aren't counted here; `leaveTypeName` falls
  // back to the standard name for a leave type that is gone.
  if (!call.store.delete(systemInfos, { systemInfoId, list: editableLists(call) })) {
    notFound(systemInfos);
  }
  return 'Deleted';
}

function editableLists(call: Call): HRList[] {
  return (Object.keys(HR_LISTS) as HRList[]).filter((list) => hasRight(call, HR_LISTS[list].right));
}

function readLeaveType(call: Call, row: SystemInfo): SystemInfo {
  // The slots are names of columns, so `row[name]` reads whichever column holds the name in this
  // list.
  const { name, validMonths, defaultDays } = LeaveTypeSlot;
  checkName(row[name]);
  return {
    ...row,
    key: freeKind(call, 'leaveType', standardLeaveKinds, row).key,
    [validMonths]: String(readField(row[validMonths] ?? '', 'int')),
    [defaultDays]: amount(row[defaultDays]),
  };
}

function readClaimType(call: Call, row: SystemInfo): SystemInfo {
  const { name, scope, account } = ClaimTypeSlot;
  checkName(row[name]);
  const stmtId = readId(row[account] ?? '');
  checkChosenAccount(call.store, stmtId, CLAIM_ACCOUNTS);
  // The scope may be left out: what reads as 0 is stored as `ClaimScope.HR`, while a code outside
  // `ClaimScope` is refused.
  const chosenScope = readCode(row[scope] ?? '', Object.values(ClaimScope).map(Number));
  return {
    ...row,
    key: freeKind(call, 'claimType', standardClaimKinds, row).key,
    [scope]: String(chosenScope || ClaimScope.HR),
    [account]: String(stmtId),
  };
}

/** Records name a type by its kind, so a company has no more than one type of each. */
function freeKind(
  call: Call,
  list: SettingsList,
  kinds: StandardKind[],
  row: SystemInfo,
): StandardKind {
  const kind = kinds.find(({ val1 }) => val1 === row.val1) ?? refuse('Please select a type');
  // Leaves out the row itself, or an update that keeps its kind would collide with its own stored
  // row. A new row has no id yet and passes 0.
  const others = { list, val1: kind.val1, systemInfoId: new Except(row.systemInfoId ?? 0) };
  const taken = call.store.first(systemInfos, others);
  if (taken) refuse('"{{name}}" already has this type', { name: taken.text1 });
  return kind;
}

function readWorkSchedule(_: Call, row: SystemInfo): SystemInfo {
  const slot = WorkScheduleSlot;
  checkName(row[slot.name]);
  const [start = '', end = ''] = [row[slot.startTime], row[slot.endTime]];
  if (!TIME.test(start) || !TIME.test(end)) refuse('Please enter the start time and the end time');
  // The schedules that are made from it start and end on one day.
  if (end <= start) refuse('The end time must be after the start time');
  // Weekdays come as a list such as '5,4,3,2,1,'; '8,' is refused.
  if (readIds(row[slot.weekdays] ?? '').some((weekday) => weekday > 7)) {
    refuse('Something that you selected does not exist');
  }
  const schedule = {
    ...row,
    [slot.workHours]: amount(row[slot.workHours]),
    [slot.breakHours]: amount(row[slot.breakHours]),
    [slot.overtimeMultiple]: amount(row[slot.overtimeMultiple]),
    [slot.lateAllowance]: amount(row[slot.lateAllowance]),
    [slot.leaveEarlyAllowance]: amount(row[slot.leaveEarlyAllowance]),
  };
  // `amount` returns text, and the text '0' counts as true, so only the conversion to a number
  // catches a zero.
  if (!Number(schedule[slot.workHours])) refuse('Please enter the work hours');
  if (!Number(schedule[slot.overtimeMultiple])) refuse('Please enter the overtime multiple');
  return schedule;
}

function checkName(name?: string): void {
  if (!name?.trim()) refuse('Please enter the name');
}

/** A slot's number as it is stored. Refuses any other text, and a negative number. */
function amount(slot = ''): string {
  return String(readField(slot, 'real'));
}
