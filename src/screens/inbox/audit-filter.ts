/*
 * Offers the kinds of approval steps to choose from. The page, its template and its style are
 * those of `KindFilter`; the list of kinds is what this file adds.
 */
import { Component } from '@angular/core';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { kit } from '@screens/shared/page/kit';
import { KindFilter } from './kind-filter';

/**
 * The codes are those of steps (`AUDITREL_T_`), not of notices (`ACTIVITY_T_`), because the choice
 * is compared with the type of a step. Code 0 means no narrowing: in `PendingAuditListForUser`,
 * `!kind` is then true for each step. The entries equal `KINDS.approvals` in kind-filter.ts, so a
 * new kind belongs in both.
 */
const KINDS = [
  { code: 0, text: 'All' },
  { code: Type.AUDITREL_T_PURCHASE, text: 'Purchase' },
  { code: Type.AUDITREL_T_SALES, text: 'Sales' },
  { code: Type.AUDITREL_T_QUOTATION, text: 'Quotation' },
  { code: Type.AUDITREL_T_RENTAL_QUOTA, text: 'Rental Quota' },
  { code: Type.AUDITREL_T_RENTAL_CONTRACT, text: 'Rental Contract' },
  { code: Type.AUDITREL_T_PURCHASE_INV, text: 'Payment Voucher' },
  { code: Type.AUDITREL_T_SALES_INV, text: 'Invoice' },
  { code: Type.AUDITREL_T_PURCHASE_DO, text: 'Goods Receipt' },
  { code: Type.AUDITREL_T_SALES_DO, text: 'Delivery Order' },
  { code: Type.AUDITREL_T_PURCHASE_PAYMENT, text: 'Payment' },
  { code: Type.AUDITREL_T_SALES_PAYMENT, text: 'Payment Receiving' },
  { code: Type.AUDITREL_T_CHINA_PURCHASE_INV, text: 'Purchase Invoice' },
  { code: Type.AUDITREL_T_CHINA_SALES_INV, text: 'Sales Invoice' },
  { code: Type.AUDITREL_T_CLAIM, text: 'Claim' },
  { code: Type.AUDITREL_T_OTHER_EXPENSE, text: 'Other Expense' },
  { code: Type.AUDITREL_T_OTHER_INCOME, text: 'Other Income' },
  { code: Type.AUDITREL_T_LEAVE, text: 'Leave' },
  { code: Type.AUDITREL_T_ATTENDANCE, text: 'Attendance' },
  { code: Type.AUDITREL_T_PAYROLL, text: 'Payroll' },
  { code: Type.AUDITREL_T_FUND, text: 'Fund' },
];

/** Chooses one kind of approval step. */
@Component({
  selector: 'audit-filter',
  templateUrl: './kind-filter.html',
  styleUrl: './kind-filter.css',
  imports: [kit],
})
export class AuditFilter extends KindFilter {
  protected readonly kinds = KINDS;
}
