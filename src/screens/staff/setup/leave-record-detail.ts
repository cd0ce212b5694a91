/*
 * Loads the current entitlements of the staff member passed in as currStaff and shows them with
 * the days left. It offers no changes; the editable list is LeaveRecordMgt.
 */
import { Component, inject } from '@angular/core';
import { daysLeft, LeveRecord } from '@app/crm/entity/leve-record';
import { UserInfo } from '@app/crm/entity/user-info';
import { LeaveRecordService } from '@app/crm/service/leave-record-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';

/** The leave that one staff member is entitled to at present. */
@Component({
  selector: 'leave-record-detail',
  templateUrl: './leave-record-detail.html',
  imports: [kit],
})
export class LeaveRecordDetail extends WholeListPage<LeveRecord> {
  private readonly service = inject(LeaveRecordService);

  /**
   * Must be set before fetch runs, because fetch reads userId from it without a check.
   */
  currStaff!: Needed<Pick<UserInfo, 'userId' | 'fullName'>>;
  /**
   * A template reaches only members of its class, so the imported function is made one.
   */
  protected readonly daysLeft = daysLeft;

  protected fetch() {
    return this.service.getStaffCurrLeveRecordList({ staffId: this.currStaff.userId });
  }
}
