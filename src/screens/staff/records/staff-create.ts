import { Component, computed, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { getDayFromDB, stringToIntArray } from '@app/core/util/data-converter';
import { commaList } from '@app/core/util/fields';
import { CITIZENSHIPS, RACES } from '@app/crm/entity/origins';
import { UserInfo } from '@app/crm/entity/user-info';
import { UserService } from '@app/crm/service/user-service';
import { UserLocalService } from '@app/erp/service/user-local-service';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { FormMultiChoice } from '../form-multi-choice';
import { StaffRoles } from './staff-roles';

/** A staff member's account, roles and personal details. Without the right it only shows them. */
@Component({
  selector: 'staff-create',
  templateUrl: './staff-create.html',
  imports: [kit, formKit, FormMultiChoice],
})
export class StaffCreate extends FormPage<UserInfo> {
  private readonly userService = inject(UserService);
  private readonly userLocalService = inject(UserLocalService);

  /** 0 for a new staff member. */
  userId = 0;
  /** The ids of the chosen roles, where a user may hold several. */
  currStaffRoleList: number[] = [];
  protected readonly roles = new StaffRoles();
  protected readonly roleChoices = computed(() =>
    this.roles.currRoleList.value?.map(({ roleId = 0, name }) => ({ code: roleId, text: name })),
  );
  protected readonly salutations = this.shareDataService.checkTransForChina()
    ? [
        { code: 'Mr', name: '先生' },
        { code: 'Ms', name: '女士' },
      ]
    : ['Mr', 'Ms', 'Dr'].map((code) => ({ code, name: code }));
  protected readonly countries = [
    { code: 'CN', text: 'China' },
    { code: 'SG', text: 'Singapore' },
    { code: 'HK', text: 'Hong Kong' },
    { code: 'IN', text: 'India' },
    { code: 'ID', text: 'Indonesia' },
  ];
  protected readonly citizenships = CITIZENSHIPS;
  protected readonly races = RACES;

  protected read(): Reply<UserInfo> {
    const { userId } = this;
    return userId ? this.userService.getStaffByAttr({ userId }) : answer(new UserInfo());
  }

  protected override onLoaded(staff: UserInfo): void {
    staff.dob &&= getDayFromDB(staff.dob);
    this.currStaffRoleList = stringToIntArray(staff.roleList);
  }

  protected async write(staff: UserInfo): Reply {
    const roleIds = this.roles.multRole ? this.currStaffRoleList : [];
    staff.roleList = commaList(roleIds);
    const result = await (this.userId
      ? this.userService.updateStaff(staff)
      : this.userService.createStaff(staff));
    if (result.ok) void this.userLocalService.updateUserData();
    return result;
  }
}
