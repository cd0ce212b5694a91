/*
 * Holds a table instead of logic: which kinds of document can have an approver, what each is
 * called, and what must be true for its row to be shown. `StaffApproverCreate` collects the
 * `right` values to ask in one request which of them the staff member holds, filters each group by
 * right and features, and draws what is left of a group as one card. The `type` then goes to an
 * `ApproverChoice`, which loads and saves under it. The order of groups and rows here is their
 * order on the screen, and a further kind of document needs no more than a further row.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { TypeParam as Type } from '@app/core/entity/type-param';

/** A kind of document for which an approver can be chosen. */
export interface ApproverRow {
  /**
   * Not unique, so a row is told apart by its `type`. "Purchase Invoice Approver" stands in the
   * second and the fourth group, "Sales Invoice Approver" in the third and the fourth. In China
   * mode `chinaLabel` renames those of the second and third group, which leaves each text once.
   */
  label: string;
  /** Replaces the label in China mode. */
  chinaLabel?: string;
  /** An `AUDITREL_T_` code. */
  type: number;
  /**
   * The row is shown if the staff member holds this right, and the site has all these features.
   * Everybody's pay is prepared by somebody.
   */
  right?: number;
  /**
   * All of them must be switched on, not just one. A site that has `CLAIMMGT` but neither of the
   * two verifying features shows "HR Claim Approver" alone out of the four claim rows. `ORD_AUDIT`
   * is named by every row of the purchase, the sales and the other expense and income groups, so
   * switching it off removes these three groups at once. An empty list would ask for nothing and
   * show the row on every site.
   */
  features: number[];
}

/** The rows of the screen, in their groups. */
export const APPROVER_ROWS: ApproverRow[][] = [
  [
    {
      label: 'Leave Approver',
      type: Type.AUDITREL_T_LEAVE,
      right: Func.LEAVEEDIT,
      features: [Func.LEAVEMGT],
    },
    {
      label: 'Attendance Approver',
      type: Type.AUDITREL_T_ATTENDANCE,
      right: Func.ATTENDANCEEDIT,
      features: [Func.ATTENDANCEMGT],
    },
    {
      label: 'Non-HR Claim Verifier',
      type: Type.AUDITREL_T_NONHR_CLAIM_VERIFIER,
      right: Func.CLAIMEDIT,
      features: [Func.CLAIMMGT, Func.CLAIMVERIFY_NONHR],
    },
    {
      label: 'Non-HR Claim Approver',
      type: Type.AUDITREL_T_NONHR_CLAIM,
      right: Func.CLAIMEDIT,
      features: [Func.CLAIMMGT, Func.CLAIMVERIFY_NONHR],
    },
    {
      label: 'HR Claim Verifier',
      type: Type.AUDITREL_T_CLAIM_VERIFIER,
      right: Func.CLAIMEDIT,
      features: [Func.CLAIMMGT, Func.CLAIMVERIFY],
    },
    {
      label: 'HR Claim Approver',
      type: Type.AUDITREL_T_CLAIM,
      right: Func.CLAIMEDIT,
      features: [Func.CLAIMMGT],
    },
    {
      label: 'Payroll Preparer',
      type: Type.AUDITREL_T_PAYROLL_PREPARER,
      features: [Func.PAYROLLMGT],
    },
    {
      label: 'Payroll Approver',
      type: Type.AUDITREL_T_PAYROLL,
      right: Func.PAYROLLEDIT,
      features: [Func.PAYROLLMGT],
    },
    {
      label: 'Fund Approver',
      type: Type.AUDITREL_T_FUND,
      right: Func.FUNDEDIT,
      features: [Func.FUNDMGT],
    },
  ],
  [
    {
      label: 'Purchase Approver',
      type: Type.AUDITREL_T_PURCHASE,
      right: Func.PURCHASE,
      features: [Func.ORD_AUDIT, Func.ORD_AUDIT_PURCHASE],
    },
    {
      label: 'Purchase Invoice Approver',
      chinaLabel: 'Purchase Expense Approver',
      type: Type.AUDITREL_T_PURCHASE_INV,
      right: Func.INVEDIT,
      features: [Func.ORD_AUDIT, Func.ORD_AUDIT_PURCHASE_INV],
    },
    {
      label: 'Purchase DO Approver',
      type: Type.AUDITREL_T_PURCHASE_DO,
      right: Func.DOCREATE,
      features: [Func.ORD_AUDIT, Func.ORD_AUDIT_PURCHASE_DO],
    },
    {
      label: 'Purchase Payment Approver',
      type: Type.AUDITREL_T_PURCHASE_PAYMENT,
      right: Func.PAYEDIT,
      features: [Func.ORD_AUDIT, Func.ORD_AUDIT_PURCHASE_PAYMENT],
    },
  ],
  [
    {
      label: 'Quotation Approver',
      type: Type.AUDITREL_T_QUOTATION,
      right: Func.QUOTATION,
      features: [Func.ORD_AUDIT, Func.ORD_AUDIT_QUOTATION],
    },
    {
      label: 'Sales Approver',
      type: Type.AUDITREL_T_SALES,
      right: Func.SALE,
      features: [Func.ORD_AUDIT, Func.ORD_AUDIT_SALES],
    },
    {
      label: 'Sales Invoice Approver',
      chinaLabel: 'Sales Income Approver',
      type: Type.AUDITREL_T_SALES_INV,
      right: Func.INVEDIT,
      features: [Func.ORD_AUDIT, Func.ORD_AUDIT_SALES_INV],
    },
    {
      label: 'Sales DO Approver',
      type: Type.AUDITREL_T_SALES_DO,
      right: Func.DOCREATE,
      features: [Func.ORD_AUDIT, Func.ORD_AUDIT_SALES_DO],
    },
    {
      label: 'Sales Payment Approver',
      type: Type.AUDITREL_T_SALES_PAYMENT,
      right: Func.PAYEDIT,
      features: [Func.ORD_AUDIT, Func.ORD_AUDIT_SALES_PAYMENT],
    },
    {
      label: 'Sales Refund Approver',
      type: Type.AUDITREL_T_SALES_RETURN,
      right: Func.SALE,
      features: [Func.ORD_AUDIT, Func.ORD_AUDIT_SALES_RETURN],
    },
  ],
  [
    {
      label: 'Sales Invoice Approver',
      type: Type.AUDITREL_T_CHINA_SALES_INV,
      right: Func.INV_CHINA_EDIT,
      features: [Func.INV_CHINA_MGT],
    },
    {
      label: 'Purchase Invoice Approver',
      type: Type.AUDITREL_T_CHINA_PURCHASE_INV,
      right: Func.INV_CHINA_EXPENSE_EDIT,
      features: [Func.INV_CHINA_EXPENSE_MGT],
    },
  ],
  [
    {
      label: 'Other Expense Approver',
      type: Type.AUDITREL_T_OTHER_EXPENSE,
      right: Func.EXPENSEEDIT,
      features: [Func.ORD_AUDIT, Func.EXPENSEMGT],
    },
    {
      label: 'Other Income Approver',
      type: Type.AUDITREL_T_OTHER_INCOME,
      right: Func.INCOMEEDIT,
      features: [Func.ORD_AUDIT, Func.INCOMEMGT],
    },
  ],
  [
    {
      label: 'Rental Quota Approver',
      type: Type.AUDITREL_T_RENTAL_QUOTA,
      right: Func.RENTAL_QUOTA_EDIT,
      features: [Func.RENTAL_QUOTA],
    },
    {
      label: 'Rental Contract Approver',
      type: Type.AUDITREL_T_RENTAL_CONTRACT,
      right: Func.RENTAL_CONTRACT_EDIT,
      features: [Func.RENTAL_CONTRACT],
    },
  ],
];
