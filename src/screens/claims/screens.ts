/*
 * Maps screen names to loaders of their classes. Verifying has no class of its own here: it is the
 * audit popup with `decides` preset.
 */
import { code } from '@screens/base/navigation/code';
import { preset } from '@screens/base/navigation/preset';
import { staffFilter } from '@screens/shared/screens';

const claimAudit = () => code().then((m) => m.ClaimAudit);

export const screens = {
  ClaimAudit: claimAudit,
  ClaimCreate: () => code().then((m) => m.ClaimCreate),
  ClaimDetail: () => code().then((m) => m.ClaimDetail),
  ClaimFilter: staffFilter,
  ClaimMgt: () => code().then((m) => m.ClaimMgt),
  ClaimVerify: preset(claimAudit, { decides: 'verification' }),
};
