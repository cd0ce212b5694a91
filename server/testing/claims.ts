import { today } from '@app/core/entity/today';
import { Claim } from '@app/crm/entity/claim';
import { DemoUser } from '@server/demo/demo-user';

/** Claims a fare of 40 for the user, and answers the claim's id. */
export function addClaim(staff: DemoUser, more: Partial<Claim> = {}): number {
  const claim = { staffId: staff.user, type: 1, crtDate: today(), mny: 40, ...more };
  return (staff.do('claim/createClaim', { claim }) as Claim).claimId!;
}
