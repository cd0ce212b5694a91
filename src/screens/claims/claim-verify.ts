/*
 * Puts the verification wording and service calls into the shared claim popup. Approving here
 * means verifying and rejecting means undoing that, so the claim itself is not rejected; both
 * calls pass on the claim with its amount and remark.
 */
import { Component } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Claim } from '@app/crm/entity/claim';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { ClaimPopup } from './claim-popup';

/** Verifies a claim, or takes its verification back. */
@Component({ selector: 'claim-verify', templateUrl: './claim-popup.html', imports: [formKit, kit] })
export class ClaimVerify extends ClaimPopup {
  protected readonly texts = {
    heading: 'Verify',
    approveText: 'Verify',
    rejectText: 'Undo Verify',
  };

  protected approve(claim: Claim): Reply {
    return this.claimService.verifyClaim(claim);
  }

  protected reject(claim: Claim): Reply {
    return this.claimService.unverifyClaim(claim);
  }
}
