/*
 * Answers what staff ask about their expense claims, from the first entry to the decision. A claim
 * carries two amounts: `mny`, as it was claimed, and `mnyClaim`, as it was last confirmed. Posting
 * a claim sets both alike, verifying or approving may lower the second, and unverifying or
 * rejecting sets it back to the first. Creating and updating ask for the CLAIMEDIT right, and both
 * pass through `postedClaim`.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { isClaimDeleteable } from '@app/core/entity/status-rules';
import { ClaimTypeSlot as Slot } from '@app/crm/entity/hr-slots';
import { homeCurr } from '@server/areas/company/profile';
import { requireType } from '@server/areas/settings/hr-settings';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse, requireAmount } from '@server/channel/refusal';
import { decideDocument } from '@server/documents/approval';
import { createDocument, updateDocument } from '@server/documents/changes';
import {
  deletePersonal,
  findPersonal,
  readPersonal,
  requireStaff,
} from '@server/documents/personal';
import { ClaimRow, claims } from './tables';

export const claimActions: Area = {
  ...signedIn({
    getClaimList: (call) => ({ Claim: findPersonal(call, claims).map(asConfirmed) }),
    getClaimById: (call) => asConfirmed(readPersonal(call, claims, call.number('claimId'))),
    verifyClaim: decideDocument(claims, 'verify', confirmedAmount),
    unverifyClaim: decideDocument(claims, 'unverify', claimedAmount),
    approveClaim: decideDocument(claims, 'approve', confirmedAmount),
    rejectClaim: decideDocument(claims, 'reject', claimedAmount),
    deleteClaimListByStat: deletePersonal(claims, isClaimDeleteable),
  }),
  ...requireRight([FuncParam.CLAIMEDIT], {
    createClaim: (call) => createDocument(call, claims, postedClaim(call)),
    updateClaim: updateDocument(claims, postedClaim),
  }),
};

/** Screens show only `mny` and offer it to the approver, so it answers what was last confirmed. */
function asConfirmed(claim: ClaimRow): ClaimRow {
  return { ...claim, mny: claim.mnyClaim };
}

/** A claim may keep a type that the company has deleted since. */
function postedClaim(call: Call, stored?: ClaimRow): Partial<ClaimRow> {
  // Posted fields lie over the stored ones, so a field that the record lacks keeps its stored
  // value. For a new claim `stored` is undefined and adds nothing.
  const claim = { ...stored, ...call.record(claims) };
  const person = requireStaff(call, claims, claim.staffId);
  // With an unchanged type the lookup is skipped, and the stored `typeName`, `scope` and `stmtId`
  // stay. Looking it up regardless would refuse claims of a deleted type.
  const terms = stored && claim.type === stored.type ? {} : termsOf(call, claim.type);
  const mny = requireAmount(claim.mny);
  if (!claim.crtDate) refuse('Please select the date');
  // `person` and `terms` come after `claim` to win over posted values. An update also drops an
  // earlier confirmation: 100 confirmed at 80 and then changed to 90 holds 90 twice.
  return { ...claim, ...person, ...terms, mny, mnyClaim: mny, curr: homeCurr(call.store) };
}

function termsOf(call: Call, kind?: number): Partial<ClaimRow> {
  const type = requireType(call, 'claimType', kind);
  return { typeName: type[Slot.name], scope: type[Slot.scope], stmtId: Number(type[Slot.account]) };
}

/** A form without an amount confirms the present one. */
function confirmedAmount(call: Call, claim: ClaimRow): Partial<ClaimRow> {
  if (!call.text('claim.mnyClaim')) return {};
  const mnyClaim = requireAmount(call.field('claim.mnyClaim', 'real'));
  // The limit is the claimed amount, not the last confirmed one: of 100 that the verifier cut to
  // 80, the approver may still confirm 90, but not 101.
  if (mnyClaim > claim.mny) refuse('The amount is more than was claimed');
  return { mnyClaim };
}

/** A claim that is sent back stands again as it was made. */
function claimedAmount(_: Call, { mny }: ClaimRow): Partial<ClaimRow> {
  return { mnyClaim: mny };
}
