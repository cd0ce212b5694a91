/*
 * Tells the document framework how claims behave: who reads and writes them, who decides on them
 * and how they reach the ledger. The list of scopes is turned into one document kind each, all
 * over the same table. After a change, `bookClaim` derives the ledger entries from the claim's
 * present state.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { ClaimScope } from '@app/crm/entity/hr-slots';
import { Account } from '@server/areas/ledger/account';
import { book, credit, debit } from '@server/areas/ledger/book';
import { paidClaims } from '@server/areas/payroll/tables';
import { Call } from '@server/channel/call';
import { documentKind } from '@server/documents/kind';
import { personal, personalSummary } from '@server/documents/personal';
import { ClaimRow, claims } from './tables';

const scopes = [
  {
    scope: ClaimScope.HR,
    approver: Type.AUDITREL_T_CLAIM,
    verifier: Type.AUDITREL_T_CLAIM_VERIFIER,
  },
  {
    scope: ClaimScope.NON_HR,
    approver: Type.AUDITREL_T_NONHR_CLAIM,
    verifier: Type.AUDITREL_T_NONHR_CLAIM_VERIFIER,
  },
];

/** HR claims and the others differ only in who verifies and approves them. */
export const claimKinds = scopes.map(({ scope, approver, verifier }) =>
  documentKind({
    ...personal,
    table: claims,
    // The scope was copied from the claim type when it was chosen, so changing a claim's type can
    // move it to the other kind and its approvers.
    covers: (claim) => claim.scope === scope,
    prefix: 'CL-',
    writers: [Func.CLAIMEDIT],
    readers: [Func.CLAIMAUDIT, Func.CLAIMAUDIT_NONHR],
    isEditable: ({ stat }) => isEditable(stat),
    approval: {
      type: approver,
      column: 'stat',
      verifier: { type: verifier, switch: Func.CLAIMVERIFY },
      // Gives the payroll that lists the claim as paid, or 0 when there is none.
      usedBy: (store, { claimId }) => store.first(paidClaims, { claimId })?.payrollId ?? 0,
    },
    attachments: Type.ATTACHMENT_T_CLAIM,
    notice: Type.ACTIVITY_T_CLAIM,
    bookmark: Type.FAVORITE_T_CLAIM,
    // The summary shows the confirmed amount, not the claimed one.
    summary: (claim) => ({ ...personalSummary(claim), curr: claim.curr, mny1: claim.mnyClaim }),
    afterChange: bookClaim,
  }),
);

function bookClaim({ store }: Call, claim: ClaimRow): void {
  const { claimId: id, ref, crtDate: day, stmtId, mnyClaim, stat } = claim;
  // Both lines carry the confirmed amount, so they balance: a claim of 100 confirmed at 80 books
  // 80. A missing or zero `stmtId` falls back to sundry expenses.
  const lines = [
    debit(stmtId || Account.SUNDRY_EXPENSES, mnyClaim),
    credit(Account.WAGES_PAYABLE, mnyClaim),
  ];
  // For any other status the list is empty, but `book` is still called, so it also hears of a
  // claim that is no longer active.
  const entries = stat === StatusParam.COMMON_ACTIVE ? [{ day, lines }] : [];
  book(store, { type: Type.STMTLOG_T_CLAIM, id, ref }, entries);
}
