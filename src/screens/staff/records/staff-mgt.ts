/*
 * Lists staff by search text and opens their detail, edit and create screens. Row options exist
 * just for users with the right to edit staff, and their status calls go to the user service. A
 * status change or a removal also sets a flag, and leaving the page with that flag set refreshes
 * the device's copy of the users.
 */
import { Component, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { Reply } from '@app/core/entity/result';
import { UserInfo } from '@app/crm/entity/user-info';
import { UserService } from '@app/crm/service/user-service';
import { UserLocalService } from '@app/erp/service/user-local-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { statusOptions } from '@screens/base/list/status-options';
import { SearchBox } from '@screens/shared/list/search-box';
import { kit } from '@screens/shared/page/kit';
import { StaffRoles } from './staff-roles';

@Component({ selector: 'staff-mgt', templateUrl: './staff-mgt.html', imports: [kit, SearchBox] })
export class StaffMgt extends ListPage<UserInfo, void, UserInfo> {
  private readonly userService = inject(UserService);
  private readonly userLocalService = inject(UserLocalService);
  /** Whether a status was changed since the device's copy was last filled. */
  private updateLocal = false;
  protected readonly icons = { add };
  protected readonly roles = new StaffRoles();

  readonly query = Object.assign(new UserInfo(), { ordering: 'userInfo.namekey ASC' });
  /**
   * Field initialisers run from top to bottom, so roles has to stay above this one. Without the
   * right, the rows get no options.
   */
  override readonly options: RowOption<UserInfo>[] = this.roles.staffEdit
    ? [
        { text: 'Edit', run: (staff) => this.gotoEditStaff(staff) },
        ...statusOptions<UserInfo>(this, {
          enable: (staff) => this.enableStaff(staff),
          disable: (staff) => this.disableStaff(staff),
          delete: (staff) => this.deleteStaff(staff),
        }),
      ]
    : [];

  /**
   * Ionic calls this when the page is about to be left, also for a page pushed on top. However
   * many rows were changed, there is one refresh, and clearing the flag keeps the next leave from
   * repeating it.
   */
  ionViewWillLeave(): void {
    if (this.updateLocal) void this.userLocalService.updateUserData();
    this.updateLocal = false;
  }

  searchCurrStaff(keywords: string): Promise<void> {
    // The query object is kept and altered, so its ordering still holds for the new search.
    this.query.fullName = keywords;
    return this.load();
  }

  override change(staff: UserInfo, reply: Reply, changes: Partial<UserInfo>): Promise<void> {
    // Set before the reply is known, so a change that fails still leads to a refresh on leaving.
    this.updateLocal = true;
    return super.change(staff, reply, changes);
  }

  override remove(reply: Reply): Promise<void> {
    this.updateLocal = true;
    return super.remove(reply);
  }

  protected fetch(query: UserInfo) {
    return this.userService.getStaffListByAttr(query);
  }

  protected selectCurrStaff({ userId }: UserInfo): void {
    void this.navigation.push('StaffDetail', { userId });
  }

  protected gotoAddStaff(): void {
    // Without a userId the form keeps its default of 0 and starts a blank staff member.
    void this.navigation.push('StaffCreate');
  }

  private gotoEditStaff({ userId }: UserInfo): void {
    void this.navigation.push('StaffCreate', { userId });
  }

  private enableStaff({ userId }: UserInfo): Reply {
    return this.userService.enableUserList(userId);
  }

  private disableStaff({ userId }: UserInfo): Reply {
    return this.userService.disableUserList(userId);
  }

  private deleteStaff({ userId }: UserInfo): Reply {
    return this.userService.deleteUserList(userId);
  }
}
