export const screens = {
  ClaimAudit: () => import('./claim-audit').then((m) => m.ClaimAudit),
  ClaimCreate: () => import('./claim-create').then((m) => m.ClaimCreate),
  ClaimDetail: () => import('./claim-detail').then((m) => m.ClaimDetail),
  ClaimFilter: () => import('@screens/shared/list/staff-filter').then((m) => m.StaffFilter),
  ClaimMgt: () => import('./claim-mgt').then((m) => m.ClaimMgt),
  ClaimVerify: () => import('./claim-verify').then((m) => m.ClaimVerify),
};
