/*
 * Loads the possible approvers for one kind of document together with the one chosen now, shows
 * them as one line of a form, and posts a new choice as soon as it is made. The template reads
 * both from `loader.value`, so that value is the only state: `read` fills it, and `changeApprover`
 * replaces it before the save and puts the former one back if the save fails.
 */
import { Component, inject, Input } from '@angular/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { ShareDataService } from '@app/core/service/share-data-service';
import { UserInfo } from '@app/crm/entity/user-info';
import { HRAuditService } from '@app/crm/service/hr-audit-service';
import { MessageText } from '@app/erp/entity/message-text';
import { Piece } from '@screens/base/loading/piece';
import { FormChoice } from '@screens/shared/form/form-choice';
import { LoadState } from '@screens/shared/page/load-state';

interface Routing {
  candidates: UserInfo[];
  /** The approver's user id. */
  toId?: number;
}

/** The approver of one kind of a staff member's documents. A choice is saved at once. */
@Component({
  selector: 'approver-choice',
  imports: [FormChoice, LoadState],
  template: `
    <form-choice
      key="userId"
      text="fullName"
      [label]="label"
      [options]="loader.value?.candidates ?? []"
      [value]="loader.value?.toId"
      (valueChange)="changeApprover($event)"
    />
    <load-state [loader]="loader" />
  `,
  // The last row of a card has no line below it.
  styles: `
    :host(:last-child) {
      --line: transparent;
    }
  `,
})
export class ApproverChoice extends Piece<Routing> {
  private readonly hrAuditService = inject(HRAuditService);
  private readonly company = inject(ShareDataService).userSession.owner;
  @Input({ required: true }) label!: string;
  /** An `AUDITREL_T_` code. */
  @Input({ required: true }) type!: number;
  /** The staff member's user id. */
  @Input({ required: true }) owner!: number;

  protected async read(userId: number): Reply<Routing> {
    // Both requests share this query, so the candidates and the chosen approver belong to the same
    // kind of document and the same company.
    const query = {
      auditType: this.type,
      'user.ordering': ' userInfo.fullName ASC ',
      'user.owner': this.company,
    };
    const candidates = await dataOf(this.hrAuditService.getStaffListByAuditType(query));
    const auditRel = await dataOf(
      this.hrAuditService.getStaffAuditorByAuditType({ ...query, 'user.userId': userId }),
    );
    // Without a stored approver `toId` stays undefined: the line shows no choice but still offers
    // the candidates.
    return success({ candidates, toId: auditRel?.toId });
  }

  /** A choice that isn't saved turns back. */
  protected async changeApprover(toId?: number): Promise<void> {
    // There is something to choose only after a load, since the options are empty without a value.
    const former = this.loader.value!;
    // A new object, so that `former` keeps its own `toId`. If 5 was chosen and 7 is tapped, 7
    // shows during the save, and 5 again after a refusal.
    this.loader.value = { ...former, toId };
    // Here `owner` is the company. The field `owner` is the staff member, who is sent as `frId`.
    const auditRel = { type: this.type, frId: this.owner, toId, owner: this.company };
    if (await this.run(this.hrAuditService.saveAuditRel(auditRel))) {
      void this.dialogs.showSuccess(MessageText.m_save_ok);
    } else {
      this.loader.value = former;
    }
  }
}
