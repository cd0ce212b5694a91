/*
 * Fills the demo with expense claims by calling the same actions as real users, so the checks of
 * those actions apply here too. Each run leaves one decided claim and one open claim.
 */
import { today } from '@app/core/entity/today';
import { Claim } from '@app/crm/entity/claim';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { monthEnd } from '@server/store/days';

const TRANSPORT = 1;
const MEALS = 2;

export function demo(user: DemoUsers): void {
  claimExpenses(user('priya'), user('mei'), ['Taxi to the hotel', 'Lunch with the fitters']);
  claimExpenses(user('chen'), user('chen'), ['去浦东门店的车费', '与安装工人的午餐']);
}

/** A fare of last month that is approved, and today's meal that waits for its verifier. */
function claimExpenses(staff: DemoUser, boss: DemoUser, [fare, meal]: string[]): void {
  const create = (claim: Partial<Claim>) =>
    staff.do('claim/createClaim', { claim: { ...claim, staffId: staff.user } }) as Claim;
  const { claimId } = create({
    type: TRANSPORT,
    crtDate: monthEnd(today(), -1),
    mny: 28.4,
    rmk: fare,
  });
  // Neither decision posts an amount, so the full 28.4 stays confirmed. The claim is verified
  // first, then approved.
  boss.do('claim/verifyClaim', { claim: { claimId } });
  boss.do('claim/approveClaim', { claim: { claimId } });
  create({ type: MEALS, crtDate: today(), mny: 64.5, rmk: meal });
}
