import { Component, computed, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { getDayFromDB, stringToIntArray } from '@app/core/util/data-converter';
import { commaList } from '@app/core/util/fields';
import { CITIZENSHIPS, RACES } from '@app/crm/entity/origins';
import { UserInfo } from '@app/crm/entity/user-info';
import { UserService } from '@app/crm/service/user-service';
import { UserLocalService } from '@app/erp/service/user-local-service';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { tickedCodes, Ticks, ticksOf } from '@screens/shared/form/ticks';
import { kit } from '@screens/shared/page/kit';
import { FormMultiChoice } from '../form-multi-choice';
import { StaffRoles } from './staff-roles';

interface Staff extends UserInfo {
  /** The roles by their ids, where a user may hold several. */
  ticks: Ticks;
}

/** A staff member's account, roles and personal details. Without the right it only shows them. */
@Component({
  selector: 'staff-create',
  templateUrl: './staff-create.html',
  imports: [kit, formKit, FormMultiChoice],
})
export class StaffCreate extends FormPage<Staff> {
  private readonly userService = inject(UserService);
  private readonly userLocalService = inject(UserLocalService);

  /** 0 for a new staff member. */
  userId = 0;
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

  protected read(): Reply<Staff> {
    const { userId } = this;
    if (!userId) return this.begin({ ...new UserInfo(), ticks: {} });
    return mapReply(this.userService.getStaffByAttr({ userId }), (staff) => ({
      ...staff,
      dob: staff.dob && getDayFromDB(staff.dob),
      ticks: ticksOf(stringToIntArray(staff.roleList)),
    }));
  }

  protected async write({ ticks, ...staff }: Staff): Reply {
    // The order stays, since a site that allows only one role goes by the first.
    const former = stringToIntArray(staff.roleList).filter((roleId) => ticks[roleId]);
    const roleIds = new Set([...former, ...tickedCodes(ticks).map(Number)]);
    const roleList = this.roles.multRole ? commaList([...roleIds]) : '';
    // Without a list the single role counts, so an emptied list takes that away too.
    const roleId = this.roles.multRole && !roleList ? 0 : staff.roleId;
    const posted = { ...staff, roleId, roleList };
    const result = await (this.userId
      ? this.userService.updateStaff(posted)
      : this.userService.createStaff(posted));
    if (result.ok) void this.userLocalService.updateUserData();
    return result;
  }
}
