/*
 * Reads an approval step, makes sure that it belongs to a rental document, and sends the decision
 * to the quotation or the contract service call according to the step's type.
 */
import { Component, inject } from '@angular/core';
import { refusal, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Audit } from '@app/crm/entity/audit';
import { RentalAuditService } from '@app/oas/service/rental-audit-service';
import { RemarkAuditPopup } from '@screens/shared/approval/remark-audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

const { AUDITREL_T_RENTAL_QUOTA: QUOTA, AUDITREL_T_RENTAL_CONTRACT: CONTRACT } = TypeParam;

/** Approves or rejects a rental quotation or contract. The step says which it is. */
@Component({
  selector: 'rental-audit',
  templateUrl: '../../shared/approval/audit-popup.html',
  imports: [formKit, kit],
})
export class RentalAudit extends RemarkAuditPopup {
  private readonly rentalAuditService = inject(RentalAuditService);

  /**
   * A failed reply is passed on as it is, so its own message is kept. A successful one must hold a
   * quotation or contract step; with another type, or with no data, it becomes a refusal.
   */
  protected override async readStep(): Reply<Audit> {
    const step = await this.rentalAuditService.getRentalAuditByAttr({ auditId: this.auditId });
    const isRental = step.data?.type === QUOTA || step.data?.type === CONTRACT;
    return !step.ok || isRental ? step : refusal('This was not found');
  }

  /**
   * A step that is not a quotation's is taken for a contract's. This relies on `readStep` having
   * refused other types, so a third type would need a branch here and in `reject`.
   */
  protected approve(audit: Audit) {
    return audit.type === QUOTA
      ? this.rentalAuditService.approveRentalQuotaAudit(audit)
      : this.rentalAuditService.approveRentalContractAudit(audit);
  }

  protected reject(audit: Audit) {
    return audit.type === QUOTA
      ? this.rentalAuditService.rejectRentalQuotaAudit(audit)
      : this.rentalAuditService.rejectRentalContractAudit(audit);
  }
}
