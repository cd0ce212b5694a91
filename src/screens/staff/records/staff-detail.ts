/*
 * Reads one staff member by user id and opens the screens that hold the rest of their record. The
 * account, job, approver and address screens get just the user id, while the pay item list and the
 * leave summary get the whole loaded user. The roles and the two audit switches are set up once,
 * when the page is created.
 */
import { Component, inject } from '@angular/core';
import {
  bodyOutline,
  checkmarkCircleOutline,
  listOutline,
  mapOutline,
  newspaperOutline,
} from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { UserInfo } from '@app/crm/entity/user-info';
import { UserService } from '@app/crm/service/user-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { MenuRow } from '@screens/shared/menu/menu-row';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { StaffRoles } from './staff-roles';

/** A staff member's summary, from which each part of their record is opened. */
@Component({
  selector: 'staff-detail',
  templateUrl: './staff-detail.html',
  imports: [kit, DetailLine, MenuRow],
})
export class StaffDetail extends DetailPage<UserInfo> {
  private readonly userService = inject(UserService);
  private readonly funcService = inject(FuncService);

  userId!: Needed<number>;
  protected readonly icons = {
    bodyOutline,
    checkmarkCircleOutline,
    listOutline,
    mapOutline,
    newspaperOutline,
  };
  protected readonly roles = new StaffRoles();
  /**
   * Both audit checks ask about the web site, not about the signed-in user.
   */
  protected readonly hrAudit = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.HRMMGT_AUDIT);
  protected readonly orderAudit = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.ORD_AUDIT);

  protected read() {
    // While no record is loaded, stat is undefined and the user id alone decides. A later read
    // also sends the status of the record on screen.
    return this.userService.getStaffByAttr({ userId: this.userId, stat: this.record?.stat });
  }

  protected gotoStaffBasePage({ userId }: UserInfo): void {
    void this.navigation.push('StaffCreate', { userId });
  }

  protected gotoStaffJobPage({ userId }: UserInfo): void {
    void this.navigation.push('StaffJobCreate', { userId });
  }

  protected gotoStaffApproverPage({ userId }: UserInfo): void {
    void this.navigation.push('StaffApproverCreate', { userId });
  }

  protected gotoStaffPayItmPage(currStaff: UserInfo): void {
    // The pay item list takes its staffId from currStaff.userId, so it needs the user object and
    // not a bare id.
    void this.navigation.push('StaffPayItmMgt', { currStaff });
  }

  protected gotoStaffAddrPage({ userId }: UserInfo): void {
    void this.navigation.push('StaffAddrCreate', { userId });
  }

  protected showCurrStaffLeaveSummary(currStaff: UserInfo): void {
    // Opens as a modal, where the other parts are pushed as pages.
    void this.navigation.modal('LeaveRecordDetail', { currStaff });
  }
}
