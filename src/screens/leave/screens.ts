/*
 * Maps screen names to loaders that fetch the leave screens' code on demand; the filter uses a
 * shared loader.
 */
import { code } from '@screens/base/navigation/code';
import { staffFilter } from '@screens/shared/screens';

export const screens = {
  LeaveAudit: () => code().then((m) => m.LeaveAudit),
  LeaveCreate: () => code().then((m) => m.LeaveCreate),
  LeaveDetail: () => code().then((m) => m.LeaveDetail),
  LeaveFilter: staffFilter,
  LeaveMgt: () => code().then((m) => m.LeaveMgt),
};
