export const screens = {
  LeaveFilter: () => import('@screens/shared/list/staff-filter').then((m) => m.StaffFilter),
};
