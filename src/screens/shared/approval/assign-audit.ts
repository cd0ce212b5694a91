import { Component, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { Audit } from '@app/crm/entity/audit';
import { UserInfo } from '@app/crm/entity/user-info';
import { HRAuditService } from '@app/crm/service/hr-audit-service';
import { UserService } from '@app/crm/service/user-service';
import { getFuncValByAuditType } from '@app/erp/entity/type-labels';
import { NamePicker, namePickerKit } from '../list/name-picker';

/** Hands an approval step to another approver, who is the screen's result. */
@Component({
  selector: 'assign-audit',
  templateUrl: '../list/name-picker.html',
  imports: [namePickerKit],
})
export class AssignAudit extends NamePicker<UserInfo> {
  private readonly userService = inject(UserService);
  private readonly hrAuditService = inject(HRAuditService);
  readonly heading = 'Assign';
  /** The user's open step. */
  audit!: Audit;

  override async select(user: UserInfo): Promise<void> {
    const step = { ...this.audit, auditor: user.userId };
    if ((await this.run(this.hrAuditService.assignAudit(step))) !== undefined) {
      await this.close(user);
    }
  }

  protected async fetchAll(): Reply<{ UserInfo: UserInfo[] }> {
    const reply = await this.userService.getUserListByFunc({
      'user.stat': StatusParam.COMMON_ACTIVE,
      'user.ordering': 'userInfo.fullName ASC',
      funcVal: getFuncValByAuditType(this.audit.type),
    });
    if (reply.code !== SystemParam.RESULT_OK) return reply;
    const { user } = this.shareDataService.userSession;
    return answer({ UserInfo: reply.data.UserInfo.filter(({ userId }) => userId !== user) });
  }

  protected nameOf({ fullName }: UserInfo) {
    return fullName;
  }
}
