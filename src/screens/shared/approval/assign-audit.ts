import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { Audit } from '@app/crm/entity/audit';
import { UserInfo } from '@app/crm/entity/user-info';
import { HRAuditService } from '@app/crm/service/hr-audit-service';
import { UserService } from '@app/crm/service/user-service';
import { getFuncValByAuditType } from '@app/erp/entity/type-labels';
import { NamePicker, namePickerKit } from '../list/name-picker';

/** Hands an approval step to another approver than its asker. That user is the screen's result. */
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
    if (await this.run(this.hrAuditService.assignAudit(step))) {
      await this.close(user);
    }
  }

  protected fetch(): Reply<UserInfo[]> {
    const reply = this.userService.getUserListByFunc({
      'user.stat': StatusParam.COMMON_ACTIVE,
      'user.ordering': 'userInfo.fullName ASC',
      funcVal: getFuncValByAuditType(this.audit.type),
    });
    const excluded = [this.shareDataService.userSession.user, this.audit.asker];
    return mapReply(reply, (users) => users.filter(({ userId }) => !excluded.includes(userId)));
  }

  protected nameOf({ fullName }: UserInfo) {
    return fullName;
  }
}
