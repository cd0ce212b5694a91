/*
 * Shows one fund, found by its id, with its approval bar. The record gets the same month format as
 * in the form, and a page entered without an id closes instead of loading.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { EMPLOYMENT_STATUSES, Fund } from '@app/crm/entity/fund';
import { FundService } from '@app/crm/service/fund-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { FormChoice } from '@screens/shared/form/form-choice';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { withMonth } from '../monthly-form';
import { StaffOrigin } from './staff-origin';

@Component({
  selector: 'fund-detail',
  templateUrl: './fund-detail.html',
  imports: [ApprovalBar, DetailLine, FormChoice, kit, StaffOrigin],
})
export class FundDetail extends DetailPage<Fund> {
  private readonly fundService = inject(FundService);

  fundId: Needed<Id>;
  protected readonly employmentStatuses = EMPLOYMENT_STATUSES;
  protected readonly AUDITREL_T_FUND = TypeParam.AUDITREL_T_FUND;
  protected readonly COMMON_ACTIVE = StatusParam.COMMON_ACTIVE;

  /**
   * The base class's hook is skipped when the id is missing or 0, so nothing is asked of the
   * server for such a page.
   */
  override ionViewWillEnter(): void {
    if (this.fundId) super.ionViewWillEnter();
    else void this.close();
  }

  protected read(): Reply<Fund> {
    // withMonth answers a copy in which bizDate is cut down to the month.
    return mapReply(this.fundService.getFundById(this.fundId), withMonth);
  }
}
