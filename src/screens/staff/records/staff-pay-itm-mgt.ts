/*
 * Shows the pay items of the staff member handed over by the detail page, with options to edit
 * them or change their status. Adding and editing open the same form, and both pass the staff
 * member on, because the form saves the item under that user's id. The status calls take an item
 * id and return the service's reply.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { StaffPayItm } from '@app/crm/entity/staff-pay-itm';
import { UserInfo } from '@app/crm/entity/user-info';
import { StaffPayItmService } from '@app/crm/service/staff-pay-itm-service';
import { RowOption } from '@screens/base/list/row-option';
import { statusOptions } from '@screens/base/list/status-options';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { Needed } from '@screens/base/navigation/params';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'staff-pay-itm-mgt',
  templateUrl: './staff-pay-itm-mgt.html',
  imports: [kit, DetailLine],
})
export class StaffPayItmMgt extends WholeListPage<StaffPayItm> {
  private readonly service = inject(StaffPayItmService);

  currStaff!: Needed<UserInfo>;
  /**
   * The options are built while the page is being created, but their arrow functions run later, so
   * they may use fields that are set after construction, such as currStaff.
   */
  override readonly options: RowOption<StaffPayItm>[] = [
    { text: 'Edit', run: (item) => this.gotoEditStaffPayItm(item) },
    ...statusOptions<StaffPayItm>(this, {
      enable: (item) => this.enableStaffPayItm(item),
      disable: (item) => this.disableStaffPayItm(item),
      delete: (item) => this.deleteStaffPayItm(item),
    }),
  ];

  protected fetch() {
    // Needs currStaff to be set before the first load, since the list is limited to that user's
    // id.
    return this.service.getStaffPayItmList({ staffId: this.currStaff.userId });
  }

  protected gotoAddStaffPayItm(): void {
    // No staffPayItmId is passed, which makes the form start a blank item.
    void this.navigation.push('StaffPayItmCreate', { currStaff: this.currStaff });
  }

  protected gotoEditStaffPayItm({ staffPayItmId }: StaffPayItm): void {
    void this.navigation.push('StaffPayItmCreate', { staffPayItmId, currStaff: this.currStaff });
  }

  private enableStaffPayItm({ staffPayItmId }: StaffPayItm): Reply {
    return this.service.enableStaffPayItmList(staffPayItmId);
  }

  private disableStaffPayItm({ staffPayItmId }: StaffPayItm): Reply {
    return this.service.disableStaffPayItmList(staffPayItmId);
  }

  private deleteStaffPayItm({ staffPayItmId }: StaffPayItm): Reply {
    return this.service.deleteStaffPayItmList(staffPayItmId);
  }
}
