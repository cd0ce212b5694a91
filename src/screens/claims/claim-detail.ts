/*
 * Reads one claim by its id and works out which decisions can be taken on it. What is offered
 * depends on two things: whether the company has the verification feature, looked up once when the
 * screen is created, and the claim's present status. Each decision names a popup, the parameters
 * it opens with and, where needed, its own set of buttons.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Claim } from '@app/crm/entity/claim';
import { ClaimService } from '@app/crm/service/claim-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { ApprovalBar, Decision } from '@screens/shared/approval/approval-bar';
import { DocumentHead } from '@screens/shared/document/document-head';
import { DetailNote } from '@screens/shared/page/detail-note';
import { kit } from '@screens/shared/page/kit';
import { ClaimFiles } from './claim-files';

const { RS_YES, RS_NO } = SystemParam;
const { COMMON_ACTIVE, COMMON_SELECTION } = StatusParam;

/** An expense claim, to read, to verify and to approve. */
@Component({
  selector: 'claim-detail',
  templateUrl: './claim-detail.html',
  imports: [ApprovalBar, ClaimFiles, DetailNote, DocumentHead, kit],
})
export class ClaimDetail extends DetailPage<Claim> {
  private readonly claimService = inject(ClaimService);
  private readonly showVerify = inject(FuncService).checkCurrWebSiteFuncByVal(
    FuncParam.CLAIMVERIFY,
  );

  claimId: Needed<Id>;

  protected readonly COMMON_ACTIVE = COMMON_ACTIVE;
  /** Asked for this type, the server finds the open step of any of the four types of claims. */
  protected readonly AUDITREL_T_CLAIM = TypeParam.AUDITREL_T_CLAIM;

  protected read(): Reply<Claim> {
    return this.claimService.getClaimById(this.claimId);
  }

  /** A company that verifies its claims does so before it approves them. */
  protected decisionsOn({ claimId, mny: mnyClaim, stat }: Claim): Decision[] {
    // The popup takes its opening amount as `mnyClaim`, so the claim's `mny` is renamed here.
    const params = { claimId, mnyClaim };
    // Without `buttons` the popup is offered with both Approve and Reject.
    if (!this.showVerify) return [{ popup: 'ClaimAudit', params }];
    // A verified claim has this status. It can lose its verification again, or go on to be
    // approved or rejected.
    if (stat === COMMON_SELECTION) {
      const undo = { text: 'Undo Verify', action: RS_NO };
      return [
        { popup: 'ClaimVerify', params, buttons: [undo] },
        { popup: 'ClaimAudit', params },
      ];
    }
    // Before verification a claim can be rejected but not approved, so the audit popup gets a
    // Reject button alone.
    return [
      { popup: 'ClaimVerify', params, buttons: [{ text: 'Verify', action: RS_YES }] },
      { popup: 'ClaimAudit', params, buttons: [{ text: 'Reject', action: RS_NO }] },
    ];
  }
}
