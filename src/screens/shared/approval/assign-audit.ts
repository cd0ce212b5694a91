/*
 * Lists the users who may approve a document of the step's type, grouped by letter, and assigns
 * the step to the one tapped. The list comes from the server by the function that belongs to the
 * audit type, and is then narrowed here to users without a part in the document. A successful
 * assignment closes the screen with a result, which tells the opener to reload.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { Audit } from '@app/crm/entity/audit';
import { UserInfo } from '@app/crm/entity/user-info';
import { HRAuditService } from '@app/crm/service/hr-audit-service';
import { UserService } from '@app/crm/service/user-service';
import { getFuncValByAuditType } from '@app/erp/entity/type-labels';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';

/**
 * Hands an approval step to an approver who has no part in the document. The result is then
 * `RS_YES`.
 */
@Component({
  selector: 'assign-audit',
  imports: [kit],
  template: `
    <screen-page heading="Assign">
      <record-list [loader]="loader" [groupBy]="letter">
        <ion-item *row="loader; let staff" button [detail]="false" (click)="selectCurrStaff(staff)">
          <ion-label>{{ staff.fullName }}</ion-label>
        </ion-item>
      </record-list>
    </screen-page>
  `,
})
export class AssignAudit extends WholeListPage<UserInfo, number> {
  private readonly userService = inject(UserService);
  private readonly hrAuditService = inject(HRAuditService);
  /**
   * An arrow function, because the template passes it on as a value and it needs `this`.
   */
  protected readonly letter = ({ fullName }: UserInfo) => this.letterOf(fullName);
  /** The user's open step. */
  audit!: Needed<Audit>;

  async selectCurrStaff({ userId }: UserInfo): Promise<void> {
    // The new auditor goes into a copy, so after a refusal `audit` is unchanged and another user
    // can be tapped.
    const step = { ...this.audit, auditor: userId };
    if (await this.run(this.hrAuditService.assignAudit(step))) await this.close(SystemParam.RS_YES);
  }

  protected fetch(): Reply<UserInfo[]> {
    const reply = this.userService.getUserListByFunc({
      'user.fullName': '',
      'user.stat': StatusParam.COMMON_ACTIVE,
      'user.ordering': ' userInfo.fullName ASC',
      funcVal: getFuncValByAuditType(this.audit.type),
    });
    const { asker, writer, staffId } = this.audit;
    // The signed-in user is left out too, since the step is being handed on. A part that is unset
    // excludes nobody who has an id.
    const excluded = [this.shareDataService.userSession.user, asker, writer, staffId];
    return mapReply(reply, (users) => users.filter(({ userId }) => !excluded.includes(userId)));
  }
}
