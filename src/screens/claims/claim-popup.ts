import { Directive, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Claim } from '@app/crm/entity/claim';
import { ClaimService } from '@app/crm/service/claim-service';
import { AuditPopup } from '@screens/shared/approval/audit-popup';

/** A decision on a claim, with its amount and a remark. Its template is `claim-popup.html`. */
@Directive()
export abstract class ClaimPopup extends AuditPopup<Claim> {
  protected readonly claimService = inject(ClaimService);

  claimId: Id;
  /** The amount that the form begins with. */
  mnyClaim?: number;
  protected abstract readonly texts: { heading: string; approveText: string; rejectText: string };

  protected prepare(): Reply<Claim> {
    return answer({ ...new Claim(), claimId: this.claimId, mnyClaim: this.mnyClaim, rmk: '' });
  }
}
