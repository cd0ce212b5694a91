/*
 * Supplies the shared approval popup with a fund: the copy that its form edits, and the two
 * requests that can follow. Both send the edited fund together with the id of the audit.
 */
import { Component, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { Fund } from '@app/crm/entity/fund';
import { FundService } from '@app/crm/service/fund-service';
import { Needed } from '@screens/base/navigation/params';
import { AuditPopup } from '@screens/shared/approval/audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'fund-audit',
  templateUrl: '../../shared/approval/audit-popup.html',
  imports: [formKit, kit],
})
export class FundAudit extends AuditPopup<Fund> {
  private readonly fundService = inject(FundService);

  auditFund!: Needed<Fund>;

  /** A copy, since the detail goes on showing the record's own remark. */
  protected prepare(): Reply<Fund> {
    // The blank remark comes after the spread, because the later property wins; the other way
    // round the fund's own remark would stand.
    return answer({ ...this.auditFund, rmk: '' });
  }

  protected approve(fund: Fund): Reply {
    return this.fundService.approveFund(fund, this.auditId);
  }

  protected reject(fund: Fund): Reply {
    return this.fundService.rejectFund(fund, this.auditId);
  }
}
