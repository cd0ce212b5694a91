export const screens = {
  LeaveAudit: () => import('./leave-audit').then((m) => m.LeaveAudit),
  LeaveCreate: () => import('./leave-create').then((m) => m.LeaveCreate),
  LeaveDetail: () => import('./leave-detail').then((m) => m.LeaveDetail),
  LeaveFilter: () => import('@screens/shared/list/staff-filter').then((m) => m.StaffFilter),
  LeaveMgt: () => import('./leave-mgt').then((m) => m.LeaveMgt),
};
