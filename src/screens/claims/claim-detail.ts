import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Claim } from '@app/crm/entity/claim';
import { ClaimService } from '@app/crm/service/claim-service';
import { DetailPage } from '@screens/base/page/detail-page';
import { ApprovalBar, Decision } from '@screens/shared/approval/approval-bar';
import { DocumentHead } from '@screens/shared/document/document-head';
import { DetailNote } from '@screens/shared/page/detail-note';
import { kit } from '@screens/shared/page/kit';
import { ClaimFiles } from './claim-files';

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

  claimId: Id;

  protected readonly COMMON_ACTIVE = StatusParam.COMMON_ACTIVE;
  /** Asked for this type, the server finds the open step of any of the four types of claims. */
  protected readonly AUDITREL_T_CLAIM = TypeParam.AUDITREL_T_CLAIM;

  protected read(): Reply<Claim> {
    return this.claimService.getClaimById(this.claimId);
  }

  /** The server says which of the decisions the open step takes. */
  protected decisionsOn({ claimId, mny: mnyClaim }: Claim): Decision[] {
    const params = { claimId, mnyClaim };
    const verification: Decision = {
      popup: 'ClaimVerify',
      params,
      approveText: 'Verify',
      rejectText: 'Undo Verify',
    };
    const approval: Decision = { popup: 'ClaimAudit', params };
    return this.showVerify ? [verification, approval] : [approval];
  }
}
