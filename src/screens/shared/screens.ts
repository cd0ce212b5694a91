export const screens = {
  AssignAudit: () => import('./approval/assign-audit').then((m) => m.AssignAudit),
  PhotoViewer: () => import('./photo/photo-viewer').then((m) => m.PhotoViewer),
};
