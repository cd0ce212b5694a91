import { preset } from '@screens/base/navigation/preset';
import { staffFilter } from '@screens/shared/screens';

const claimAudit = () => import('./claim-audit').then((m) => m.ClaimAudit);

export const screens = {
  ClaimAudit: claimAudit,
  ClaimCreate: () => import('./claim-create').then((m) => m.ClaimCreate),
  ClaimDetail: () => import('./claim-detail').then((m) => m.ClaimDetail),
  ClaimFilter: staffFilter,
  ClaimMgt: () => import('./claim-mgt').then((m) => m.ClaimMgt),
  ClaimVerify: preset(claimAudit, { decides: 'verification' }),
};
