/*
 * Runs the claim screens against a test server, checking what they post, what they show and the
 * status left in the store. The steps within a test build on each other: a claim is decided on
 * several times, or a company's settings are changed before the next claim is added.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ClaimScope, ClaimTypeSlot } from '@app/crm/entity/hr-slots';
import { claims } from '@server/areas/claims/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { funcs } from '@server/channel/tables';
import { audits } from '@server/documents/tables';
import { addClaim } from '@server/testing/claims';
import { demoUsers, open, openNamed } from '@testing/open';
import { ClaimCreate } from './claim-create';
import { ClaimDetail } from './claim-detail';
import { ClaimMgt } from './claim-mgt';

const { RS_YES, RS_NO } = SystemParam;
const [priya, raj] = demoUsers('priya', 'raj');

it('changes a stored claim, and lists it with its type and amount', async () => {
  const claimId = addClaim(priya, { rmk: 'Bus & train' });
  const form = await open(ClaimCreate, { as: 'priya', params: { claimId } });
  // Only the type's number is set, yet the post is expected to carry the title Meals. The amount
  // 1234.5 comes back in the list as 1,234.50.
  Object.assign(form.screen.record!, { type: 2, mny: 1234.5 });
  await form.screen.saveAndClose();
  const [posted] = form.posted('claim/updateClaim');
  expect(posted).toMatchObject({ 'claim.title': 'Meals', 'claim.rmk': 'Bus & train' });
  expect(posted).not.toHaveProperty(['claim.curr']);

  const list = await open(ClaimMgt, { as: 'priya' });
  expect(list.text()).toContain('Priya Menon Meals: 1,234.50 Pending Audit');
});

it('verifies a claim, takes that back, and rejects it', async () => {
  const claimId = addClaim(priya);
  // One claim goes through the rounds in this order: verified, back to its first status, then
  // rejected.
  for (const [popup, action, stat] of [
    ['ClaimVerify', RS_YES, StatusParam.COMMON_SELECTION],
    ['ClaimVerify', RS_NO, StatusParam.COMMON_CREATE],
    ['ClaimAudit', RS_NO, StatusParam.COMMON_UNACTIVE],
  ] as const) {
    // Looked up again in each round, the highest id first, so that a step opened by the previous
    // decision is the one acted on.
    const { auditId } = priya.store.first(audits, {}, 'auditId DESC')!;
    const params = { action, auditId, claimId, mnyClaim: 40 };
    const { screen } = await openNamed(popup, { as: 'mei', params });
    await screen.saveAndClose();
    expect(priya.store.get(claims, claimId)!.stat).toBe(stat);
  }
});

it('offers the decisions that the open step takes, and assigns it by its own type', async () => {
  const verified = { claimId: addClaim(raj) };
  // Opens the screen anew on each call, so it shows the claim's latest status. The buttons are the
  // text after the empty list's "No Data".
  const buttons = async () =>
    (await open(ClaimDetail, { as: 'raj', params: verified })).text().split('No Data ')[1];
  expect(await buttons()).toBe('Verify Reject Assign');
  raj.do('claim/verifyClaim', { claim: verified });
  expect(await buttons()).toBe('Undo Verify Approve Reject Assign');

  raj.store.delete(funcs, { val: FuncParam.CLAIMVERIFY });
  // Has to come before the next claim is added, whose approval step is then expected to be of the
  // non-HR type.
  raj.store.update(
    systemInfos,
    { list: 'claimType' },
    { [ClaimTypeSlot.scope]: ClaimScope.NON_HR },
  );
  const params = { claimId: addClaim(raj) };
  const { text, fixture, navigation } = await open(ClaimDetail, { as: 'raj', params });
  expect(text()).not.toContain('Verify');
  const page = fixture.nativeElement as HTMLElement;
  // Without verification the bar holds Approve, Reject and Assign, so index 2 is Assign.
  page.querySelectorAll<HTMLElement>('approval-bar ion-button')[2].click();
  expect(navigation.modal).toHaveBeenCalledWith('AssignAudit', {
    audit: expect.objectContaining({ type: TypeParam.AUDITREL_T_NONHR_CLAIM }),
  });
});
