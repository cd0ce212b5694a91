import { Component, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Claim } from '@app/crm/entity/claim';
import { ClaimService } from '@app/crm/service/claim-service';
import { Needed } from '@screens/base/navigation/params';
import { AuditPopup } from '@screens/shared/approval/audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** What each decision is called, and the operations that approve and reject. */
const DECISIONS = {
  audit: {
    heading: 'Audit',
    approveText: 'Approve',
    rejectText: 'Reject',
    approval: 'approveClaim',
    rejection: 'rejectClaim',
  },
  verification: {
    heading: 'Verify',
    approveText: 'Verify',
    rejectText: 'Undo Verify',
    approval: 'verifyClaim',
    rejection: 'unverifyClaim',
  },
} as const;

/** Approves or verifies a claim, or takes that back, with its amount and a remark. */
@Component({ selector: 'claim-audit', templateUrl: './claim-audit.html', imports: [formKit, kit] })
export class ClaimAudit extends AuditPopup<Claim> {
  private readonly claimService = inject(ClaimService);

  decides: keyof typeof DECISIONS = 'audit';
  claimId: Needed<Id>;
  /** The amount that the form begins with. */
  mnyClaim: Needed<number | undefined>;

  protected get decision() {
    return DECISIONS[this.decides];
  }

  protected prepare(): Reply<Claim> {
    return answer({ ...new Claim(), claimId: this.claimId, mnyClaim: this.mnyClaim, rmk: '' });
  }

  protected approve(claim: Claim): Reply {
    return this.claimService[this.decision.approval](claim, this.auditId);
  }

  protected reject(claim: Claim): Reply {
    return this.claimService[this.decision.rejection](claim, this.auditId);
  }
}
