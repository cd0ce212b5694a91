import { staffFilter } from '@screens/shared/list/filters';

export const screens = {
  ClaimAudit: () => import('./claim-audit').then((m) => m.ClaimAudit),
  ClaimCreate: () => import('./claim-create').then((m) => m.ClaimCreate),
  ClaimDetail: () => import('./claim-detail').then((m) => m.ClaimDetail),
  ClaimFilter: staffFilter,
  ClaimMgt: () => import('./claim-mgt').then((m) => m.ClaimMgt),
  ClaimVerify: () => import('./claim-verify').then((m) => m.ClaimVerify),
};
