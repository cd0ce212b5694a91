/*
 * Takes claims through verifying, approving, rejecting and deleting, and checks their status,
 * amount and ledger lines on the way. In one demo, opened anew for each test, `priya` claims,
 * `mei` decides and `arun` is the colleague who must see nothing. `decide` acts as the approver
 * but reads the result as the claimant, and `booked` shows what reached the ledger.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Audit } from '@app/crm/entity/audit';
import { Claim } from '@app/crm/entity/claim';
import { ClaimScope, ClaimTypeSlot as Slot } from '@app/crm/entity/hr-slots';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { ledgerLines } from '@server/areas/ledger/tables';
import { writePayroll } from '@server/areas/payroll/demo';
import { systemInfos } from '@server/areas/settings/tables';
import { funcs, users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { dayAfter, monthEnd } from '@server/store/days';
import { checkBooks } from '@server/testing/books';
import { addClaim } from '@server/testing/claims';
import { openDemo } from '@server/testing/demo';

/**
 * The same numbers serve as a claim's `type` and, as text, as the `Slot.kind` of the setting for
 * that type.
 */
const [TRANSPORT, MEALS] = [1, 2];
const NO_RIGHT = 'You do not have the right';

let mei: DemoUser, priya: DemoUser, arun: DemoUser;

beforeEach(() => {
  [mei, priya, arun] = openDemo().users('mei', 'priya', 'arun');
});

/** Answers the status and the amount that the claimant sees afterwards. */
function decide(decision: string, claimId: number, mnyClaim?: number) {
  // Without `mnyClaim` the amount stays as it was: a claim of 45 is verified at 45.
  mei.do(`claim/${decision}Claim`, { claim: { claimId, mnyClaim } });
  const { stat, mny } = priya.do('claim/getClaimById', { claimId }) as Claim;
  return [stat, mny];
}

function booked(claimId: number) {
  // The type is asked for as well, since `owner` alone could be the number of another kind of
  // record.
  const lines = mei.store.find(ledgerLines, { type: Type.STMTLOG_T_CLAIM, owner: claimId });
  return lines.map(({ stmtId, amount }) => [stmtId, amount]);
}

/**
 * A function, because `mei` is set only when a test begins.
 */
const idOf = (account: Account) => findAccount(mei.store, account).stmtId;

it('books the amount that was verified and then approved', () => {
  const claimId = addClaim(priya);
  expect(() => decide('approve', claimId)).toThrow('This has to be verified first');
  // One cent above the 40 that `addClaim` claims by default.
  expect(() => decide('verify', claimId, 40.01)).toThrow('more than was claimed');
  expect(() => decide('verify', claimId, 0)).toThrow('Please enter the amount');
  expect(decide('verify', claimId, 35)).toEqual([Stat.COMMON_SELECTION, 35]);
  // The 35 sent along is ignored: taking the verification back restores the 40 that was claimed.
  expect(decide('unverify', claimId, 35)).toEqual([Stat.COMMON_CREATE, 40]);
  decide('verify', claimId, 36);
  // Verifying alone books nothing.
  expect(booked(claimId)).toEqual([]);

  // The approver may go below the verified 36, and half a cent is rounded up. The two lines then
  // add up to zero.
  expect(decide('approve', claimId, 32.505)).toEqual([Stat.COMMON_ACTIVE, 32.51]);
  expect(booked(claimId)).toEqual([
    [idOf(Account.TRAVEL), 32.51],
    [idOf(Account.WAGES_PAYABLE), -32.51],
  ]);
  for (const action of ['updateClaim', 'deleteClaimListByStat']) {
    // One form serves both actions: updating reads `claim`, deleting reads `claimIdList`.
    const change = () => priya.do(`claim/${action}`, { claim: { claimId }, claimIdList: claimId });
    expect(change).toThrow('This can no longer be changed');
  }
  checkBooks(mei.store);
});

it('takes an approved claim off the books when an approver deletes it, until a payroll pays it', () => {
  const approved = () => {
    const claimId = addClaim(priya);
    decide('verify', claimId);
    decide('approve', claimId);
    return claimId;
  };
  const remove = (claimIdList: number) => mei.do('claim/deleteClaimListByStat', { claimIdList });
  const [mistaken, paid] = [approved(), approved()];
  remove(mistaken);
  expect(booked(mistaken)).toEqual([]);
  // Dated the first day of next month, so that it comes after the approval made today. The
  // mistaken claim is gone by then, and the payroll takes in the other.
  writePayroll(mei, { staffId: priya.user, bizDate: dayAfter(monthEnd(today()), 1) });
  expect(() => remove(paid)).toThrow('This can no longer be changed');
  checkBooks(mei.store);
});

it('gives a rejected claim back as it was made, to be changed and verified anew', () => {
  const claimId = addClaim(priya);
  decide('verify', claimId, 35);
  // The rejection also sends 35, yet the claim returns to the 40 that was asked for.
  expect(decide('reject', claimId, 35)).toEqual([Stat.COMMON_UNACTIVE, 40]);
  expect(booked(claimId)).toEqual([]);
  priya.do('claim/updateClaim', { claim: { claimId, mny: 45 } });
  expect(decide('verify', claimId)).toEqual([Stat.COMMON_SELECTION, 45]);
});

it('sends a claim to the approvers of its type, and books it on the account of its type', () => {
  const stmtId = idOf(Account.OFFICE_SUPPLIES);
  // Gives meals their own approvers and account; transport keeps its setting, so a change of type
  // shows the difference.
  mei.store.update(
    systemInfos,
    { list: 'claimType', [Slot.kind]: String(MEALS) },
    { [Slot.scope]: ClaimScope.NON_HR, [Slot.account]: String(stmtId) },
  );
  const claimId = addClaim(priya);
  const audit = { custId: claimId, type: Type.AUDITREL_T_CLAIM, stat: Stat.COMMON_CREATE };
  // Asks anew each time, because the next step follows the claim's present type.
  const stepType = () => (mei.do('audit/getTransAuditByAttr', { audit }) as Audit).type;
  const change = (type: number) => priya.do('claim/updateClaim', { claim: { claimId, type } });
  expect(stepType()).toBe(Type.AUDITREL_T_CLAIM_VERIFIER);
  change(MEALS);
  expect(stepType()).toBe(Type.AUDITREL_T_NONHR_CLAIM_VERIFIER);

  // With nobody left who may verify, the next step is the approval itself. That is why `approve`
  // succeeds below without a verification, which the first test saw refused.
  mei.store.delete(funcs, { val: FuncParam.CLAIMVERIFY });
  change(TRANSPORT);
  expect(stepType()).toBe(Type.AUDITREL_T_CLAIM);
  change(MEALS);
  expect(stepType()).toBe(Type.AUDITREL_T_NONHR_CLAIM);
  decide('approve', claimId);
  expect(booked(claimId)[0]).toEqual([stmtId, 40]);
  checkBooks(mei.store);
});

it.each([
  [{ staffId: 0 }, 'Please select a staff member'],
  [{ type: undefined }, 'Please select a type'],
  [{ crtDate: '' }, 'Please select the date'],
  [{ mny: undefined }, 'Please enter the amount'],
  [{ mny: -5 }, /negative/],
])('refuses a claim with %o', (fields, refusal) => {
  // The fields replace those of an otherwise valid claim, so the refusal comes from the one that
  // is wrong. A `staffId` of 0 counts as none chosen.
  expect(() => addClaim(priya, fields)).toThrow(refusal);
});

it('keeps a claim from a colleague with the same role, and its verification from its asker', () => {
  // With equal roles, a refusal can come only from whose claim it is.
  mei.store.update(users, arun.user, { roleId: mei.store.get(users, priya.user)!.roleId });
  const claimId = addClaim(priya);
  // Holds the claim's number under each name that the actions below read, so none is refused
  // merely for a missing field.
  const form = {
    claimId,
    claimIdList: claimId,
    claim: { claimId, staffId: priya.user },
    attachment: { owner: claimId, type: Type.ATTACHMENT_T_CLAIM },
  };
  for (const action of [
    'claim/getClaimById',
    'claim/createClaim',
    'claim/updateClaim',
    'claim/deleteClaimListByStat',
    'claim/verifyClaim',
    'attachment/getAttachmentList',
  ]) {
    expect(() => arun.do(action, form), action).toThrow(NO_RIGHT);
  }
  // The list isn't refused; it leaves the colleague's claim out.
  expect(arun.do('claim/getClaimList', form)).toEqual({ Claim: [] });
  expect(() => priya.do('claim/verifyClaim', form)).toThrow(NO_RIGHT);
});
