import { FuncParam } from '@app/core/entity/func-param';
import { SystemInfo } from '@app/erp/entity/system-info';
import { Action, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { hasRight } from '@server/channel/rights';
import { byId } from '@server/channel/standard-actions';
import { settingsList } from './settings-lists';
import { SettingsList, systemInfos } from './tables';

const { SYSTEM_LEAVE_SETTING, SYSTEM_CLAIM_SETTING, SYSTEM_WORK_SCHEDULE_SETTING } = FuncParam;

/** The settings lists that may be changed here, each with the right that it takes. */
const HR_LISTS: [SettingsList, number][] = [
  ['leaveType', SYSTEM_LEAVE_SETTING],
  ['claimType', SYSTEM_CLAIM_SETTING],
  ['workSchedule', SYSTEM_WORK_SCHEDULE_SETTING],
];

/** The kinds of leave that there are: valid for `val2` months, `val3` days by default. */
export const leaveKinds: SystemInfo[] = [
  { val1: '1', key: 'annual', text1: 'Annual Leave', val2: '12', val3: '14' },
  { val1: '2', key: 'medical', text1: 'Medical Leave', val2: '12', val3: '14' },
  { val1: '3', key: 'unpaid', text1: 'Unpaid Leave', val2: '12', val3: '0' },
  { val1: '4', key: 'childcare', text1: 'Childcare Leave', val2: '12', val3: '6' },
];

export const claimKinds: SystemInfo[] = [
  { val1: '1', key: 'transport', text1: 'Transport' },
  { val1: '2', key: 'meals', text1: 'Meals' },
  { val1: '3', key: 'medical', text1: 'Medical' },
  { val1: '4', key: 'accommodation', text1: 'Accommodation' },
  { val1: '5', key: 'others', text1: 'Others' },
];

export const hrSettingActions: Area = {
  ...signedIn({
    getLeveTypeList: kindList(leaveKinds),
    getClaimTypeList: kindList(claimKinds),
    getCompanyWorkScheduleList: settingsList('workSchedule'),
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

function kindList(all: SystemInfo[]): Action {
  return (call) => ({
    SystemInfo: all.map((kind) => ({ ...kind, text1: call.say(kind.text1 ?? '') })),
  });
}

function createIn(list: SettingsList): Action {
  return (call) => {
    call.store.insert(systemInfos, { ...postedSetting(call), list });
    return 'Save successfully';
  };
}

function updateSystemInfo(call: Call): string {
  const entry = { systemInfoId: call.id(systemInfos), list: editableLists(call) };
  if (!call.store.update(systemInfos, entry, postedSetting(call))) refuse('No Data');
  return 'Update successfully';
}

function deleteSystemInfoList(call: Call): string {
  const systemInfoId = call.ids('systemInfoIdList');
  if (!call.store.delete(systemInfos, { systemInfoId, list: editableLists(call) }))
    refuse('No Data');
  return 'Done';
}

function editableLists(call: Call): SettingsList[] {
  return HR_LISTS.filter(([, right]) => hasRight(call, right)).map(([list]) => list);
}

/** The posted setting. The form can't move it to another list or company. */
function postedSetting(call: Call) {
  const row = call.record(systemInfos);
  // A work schedule has its name in `text4` and its start time in `text1`; the other lists have
  // their name in `text1`.
  if (!(row.text4 ?? row.text1)?.trim()) refuse('Please enter the name');
  return { ...row, ext1: String(call.owner) };
}
