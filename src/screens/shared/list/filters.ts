// The filters that many lists use. Each list's domain registers one under a name of its own.

export const dateFilter = () => import('./date-filter').then((m) => m.DateFilter);
export const staffFilter = () => import('./staff-filter').then((m) => m.StaffFilter);
