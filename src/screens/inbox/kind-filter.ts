/*
 * Lets the user pick a kind of document from one of two lists, for notices or for approvals. The
 * caller sets `of` to say which it needs, `kinds` gives the template that list, and the page's
 * result is the chosen code. screens.ts opens this class under two names that differ only in `of`.
 */
import { Component } from '@angular/core';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { SessionPage } from '@screens/base/page/session-page';
import { kit } from '@screens/shared/page/kit';

/**
 * The same text stands for different codes in the two lists: 'Leave' is `ACTIVITY_T_LEAVE` for
 * notices and `AUDITREL_T_LEAVE` for approvals. A caller that opens the wrong list would compare
 * its rows with foreign codes. The kinds differ as well, for example 'Payroll' is there for
 * approvals only.
 */
const KINDS = {
  notices: [
    { code: 0, text: 'All' },
    { code: Type.ACTIVITY_T_PURCHASE, text: 'Purchase' },
    { code: Type.ACTIVITY_T_SALES, text: 'Sales' },
    { code: Type.ACTIVITY_T_QUOTATION, text: 'Quotation' },
    { code: Type.ACTIVITY_T_INV_PURCHASE, text: 'Payment Voucher' },
    { code: Type.ACTIVITY_T_INV_SALES, text: 'Invoice' },
    { code: Type.ACTIVITY_T_DO_PURCHASE, text: 'Goods Receipt' },
    { code: Type.ACTIVITY_T_DO_SALES, text: 'Delivery Order' },
    { code: Type.ACTIVITY_T_MNY_PAYMENT, text: 'Payment' },
    { code: Type.ACTIVITY_T_MNY_RECEIVING, text: 'Payment Receiving' },
    { code: Type.ACTIVITY_T_LEAVE, text: 'Leave' },
    { code: Type.ACTIVITY_T_CLAIM, text: 'Claim' },
    { code: Type.ACTIVITY_T_ATTENDANCE, text: 'Attendance' },
  ],
  approvals: [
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
  ],
};

/** Chooses one kind of document. Its result is the kind's code, or 0 for all kinds. */
@Component({
  selector: 'kind-filter',
  templateUrl: './kind-filter.html',
  styleUrl: './kind-filter.css',
  imports: [kit],
})
export class KindFilter extends SessionPage<number> {
  /** What the caller lists. */
  of: keyof typeof KINDS = 'notices';

  /**
   * A getter, because `of` is set after the object is made; a field initialised here would stay
   * with the default, 'notices'.
   */
  protected get kinds() {
    return KINDS[this.of];
  }
}
