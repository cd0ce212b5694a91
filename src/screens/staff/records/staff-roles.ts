import { inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { mapReply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { UserInfo } from '@app/crm/entity/user-info';
import { LookupService } from '@app/erp/service/lookup-service';
import { getRoleListName } from '@app/erp/util/data-display';
import { preload } from '@screens/base/loading/loader';

/** The roles that staff can be given. Create it in a field initialiser, since it injects. */
export class StaffRoles {
  private readonly funcService = inject(FuncService);
  private readonly lookupService = inject(LookupService);

  /** Whether a user may hold several roles. */
  readonly multRole = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.APP_ROLE_MULT);
  /** Whether the signed-in user may hire and change staff, and so give roles. */
  readonly staffEdit =
    this.funcService.checkCurrWebSiteFuncByVal(FuncParam.STAFFEDIT) &&
    this.funcService.checkCurrUserFuncByVal(FuncParam.STAFFEDIT);
  readonly currRoleList = preload(() =>
    mapReply(this.lookupService.get('S_K_HR_ROLE_LIST'), (roles) =>
      roles.filter(({ purview }) => purview !== SystemParam.USER_R_P_BASE_USER),
    ),
  );

  getStaffRoleListName({ roleName, roleList }: UserInfo): string | undefined {
    return this.multRole ? getRoleListName(roleList, this.currRoleList.value) : roleName;
  }
}
