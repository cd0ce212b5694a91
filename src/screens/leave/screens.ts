export const screens = {
  LeaveFilter: () => import('./leave-filter').then((m) => m.LeaveFilter),
};
