export const screens = {
  AssignAudit: () => import('./approval/assign-audit').then((m) => m.AssignAudit),
  PhotoViewer: () => import('./photo/photo-viewer').then((m) => m.PhotoViewer),
};

// Domains register these under names of their own.
export const dateFilter = () => import('./list/date-filter').then((m) => m.DateFilter);
export const documentAudit = () => import('./approval/document-audit').then((m) => m.DocumentAudit);
export const staffFilter = () => import('./list/staff-filter').then((m) => m.StaffFilter);
