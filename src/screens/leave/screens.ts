import { staffFilter } from '@screens/shared/screens';

export const screens = {
  LeaveAudit: () => import('./leave-audit').then((m) => m.LeaveAudit),
  LeaveCreate: () => import('./leave-create').then((m) => m.LeaveCreate),
  LeaveDetail: () => import('./leave-detail').then((m) => m.LeaveDetail),
  LeaveFilter: staffFilter,
  LeaveMgt: () => import('./leave-mgt').then((m) => m.LeaveMgt),
};
