/*
 * Lists claims through the claim service and leads from a row to its detail, its form or its
 * deletion. The query starts as a blank claim with an ordering, and the same object type carries
 * the filter values to the server. Opening the form with a row changes that claim, and without one
 * starts a new claim.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { isClaimDeleteable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Claim } from '@app/crm/entity/claim';
import { ClaimService } from '@app/crm/service/claim-service';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { StaffRequestList } from '@screens/shared/staff-request/staff-request-list';

/** The expense claims, the latest first. */
@Component({
  selector: 'claim-mgt',
  templateUrl: './claim-mgt.html',
  imports: [AddButton, FilterButton, kit],
})
export class ClaimMgt extends StaffRequestList<Claim> {
  private readonly claimService = inject(ClaimService);

  /**
   * The ordering is set after the spread so that a value from the blank claim can't replace it.
   */
  readonly query = { ...new Claim(), ordering: ' claim.crtDate DESC ' };
  protected readonly mayEdit = inject(FuncService).checkCurrUserFuncByVal(FuncParam.CLAIMEDIT);
  protected readonly approverRights = [FuncParam.CLAIMAUDIT, FuncParam.CLAIMAUDIT_NONHR];
  protected readonly isDeleteable = isClaimDeleteable;
  protected readonly day = ({ crtDate }: Claim) => getDisplayDayFromDB(crtDate);

  protected fetch(query: Claim): Reply<Claim[]> {
    return this.claimService.getClaimList(query);
  }

  protected gotoClaimDetail({ claimId }: Claim): Promise<void> {
    return this.navigation.push('ClaimDetail', { claimId });
  }

  protected gotoForm(row?: Claim): Promise<void> {
    // An id of 0 stands for a new claim: the form finds nothing to read for it and begins with a
    // blank one.
    return this.navigation.push('ClaimCreate', { claimId: row?.claimId ?? 0 });
  }

  protected delete({ claimId }: Claim): Reply {
    return this.claimService.deleteClaimListByStat(claimId);
  }
}
