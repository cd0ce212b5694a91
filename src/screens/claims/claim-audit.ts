import { Component } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Claim } from '@app/crm/entity/claim';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { ClaimPopup } from './claim-popup';

/** Approves or rejects a claim. */
@Component({ selector: 'claim-audit', templateUrl: './claim-popup.html', imports: [formKit, kit] })
export class ClaimAudit extends ClaimPopup {
  protected readonly texts = { heading: 'Audit', approveText: 'Approve', rejectText: 'Reject' };

  protected approve(claim: Claim): Reply {
    return this.claimService.approveClaim(claim);
  }

  protected reject(claim: Claim): Reply {
    return this.claimService.rejectClaim(claim);
  }
}
