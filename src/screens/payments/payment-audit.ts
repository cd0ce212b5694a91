/*
 * Sends the decision on a payment to the server through one of two pairs of actions. The type of
 * the audit chooses the pair: other incomes and expenses have their own, and any other type falls
 * to the ordinary payment actions. RemarkAuditPopup provides the rest.
 */
import { Component } from '@angular/core';
import { oneOf } from '@app/core/entity/code';
import { TypeParam } from '@app/core/entity/type-param';
import { Audit } from '@app/crm/entity/audit';
import { RemarkAuditPopup } from '@screens/shared/approval/remark-audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/**
 * Approving and rejecting share this test, so that both always choose the same pair.
 */
const isOtherPayment = oneOf(TypeParam.AUDITREL_T_OTHER_INCOME, TypeParam.AUDITREL_T_OTHER_EXPENSE);

/** Approves or rejects a payment, a receipt, or an "other" income or expense. */
@Component({
  selector: 'payment-audit',
  templateUrl: '../shared/approval/audit-popup.html',
  imports: [formKit, kit],
})
export class PaymentAudit extends RemarkAuditPopup {
  protected approve(audit: Audit) {
    return isOtherPayment(audit.type)
      ? this.transAuditService.approveOtherPaymentAudit(audit)
      : this.transAuditService.approvePaymentAudit(audit);
  }

  protected reject(audit: Audit) {
    return isOtherPayment(audit.type)
      ? this.transAuditService.rejectOtherPaymentAudit(audit)
      : this.transAuditService.rejectPaymentAudit(audit);
  }
}
