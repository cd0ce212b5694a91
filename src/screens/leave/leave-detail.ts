/*
 * Reads one leave request by its id and shows it with its files and its approval bar. The bar
 * loads its own data, and this screen looks into that loader to tell whether the user has a
 * decision to make. From here the user can also open a summary of the applicant's leave in a
 * modal.
 */
import { Component, inject, viewChild } from '@angular/core';
import { search } from 'ionicons/icons';
import { Reply } from '@app/core/entity/result';
import { isAuditable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Leve } from '@app/crm/entity/leve';
import { LeveService } from '@app/crm/service/leve-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { DocumentHead } from '@screens/shared/document/document-head';
import { DetailNote } from '@screens/shared/page/detail-note';
import { kit } from '@screens/shared/page/kit';
import { LeaveFiles } from './leave-files';

/** A leave request, to read and to approve. */
@Component({
  selector: 'leave-detail',
  templateUrl: './leave-detail.html',
  imports: [ApprovalBar, DetailNote, DocumentHead, kit, LeaveFiles],
})
export class LeaveDetail extends DetailPage<Leve> {
  private readonly leveService = inject(LeveService);
  /**
   * The query yields undefined while no approval bar is rendered, so readers must allow for that.
   */
  private readonly approvalBar = viewChild(ApprovalBar);

  leveId: Needed<Id>;
  protected readonly icons = { search };
  protected readonly isAuditable = isAuditable;
  protected readonly AUDITREL_T_LEAVE = TypeParam.AUDITREL_T_LEAVE;

  /** Whether the request waits for the signed-in user. */
  protected get showAudit(): boolean {
    // As long as the bar is absent or its loader has no value, this is false.
    return !!this.approvalBar()?.loader.value;
  }

  protected read(): Reply<Leve> {
    return this.leveService.getLeveByAttr({ leveId: this.leveId });
  }

  /**
   * The modal expects a staff member as userId and fullName, so the request's fields are renamed
   * on the way in.
   */
  protected showCurrStaffLeaveSummary({ staffId: userId, staffName: fullName }: Leve): void {
    void this.navigation.modal('LeaveRecordDetail', { currStaff: { userId, fullName } });
  }
}
