import { Directive, inject } from '@angular/core';
import { isSessionEnd, Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { Id } from '@app/core/util/fields';
import { Audit } from '@app/crm/entity/audit';
import { TransAuditService } from '@app/oms/service/trans-audit-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';

/** A number of `T` that the approver may adjust. */
export interface Figure<T> {
  label: string;
  name: { [K in keyof T]-?: T[K] extends number | undefined ? K : never }[keyof T];
}

/**
 * The form in which a document is approved or rejected. `T` is what the approver fills in and
 * sends: a remark, and any figures. A popup with only a remark extends `RemarkAuditPopup`.
 */
@Directive()
export abstract class AuditPopup<T extends object = Audit> extends FormPage<T> {
  protected readonly transAuditService = inject(TransAuditService);

  /** `RS_YES` approves; anything else rejects. */
  action!: Needed<number>;
  /** The user's open step. */
  auditId: Needed<Id>;
  /** Somebody else has decided, or the document has changed and has a new step. */
  private isStepGone = false;
  private isUnanswered = false;
  protected override isStored = false;
  /** What `audit-popup.html` shows above the remark. */
  protected readonly figures: Figure<T>[] = [];

  /** What the form begins with, once the step is known to be open. */
  protected abstract prepare(step: Audit): Reply<T>;
  protected abstract approve(answer: T): Reply;
  protected abstract reject(answer: T): Reply;

  protected get isApproval(): boolean {
    return this.action === SystemParam.RS_YES;
  }

  protected readStep(): Reply<Audit> {
    return this.transAuditService.getTransAuditByAttr({ auditId: this.auditId });
  }

  /** A refusal means that somebody else has decided, so the popup says so and closes. */
  protected async read(): Reply<T> {
    const step = await this.readStep();
    if (step.ok) return this.prepare(step.data);
    await this.alertError(step.message);
    await this.close();
    return step;
  }

  protected async write(answer: T): Reply {
    const step = await this.readStep();
    this.isStepGone = !step.ok && !isSessionEnd(step.message);
    // A decision whose reply got lost has closed the step, and is answered as before.
    if (!step.ok && !this.isUnanswered) return step;
    this.isUnanswered = true;
    const result = await (this.isApproval ? this.approve(answer) : this.reject(answer));
    this.isUnanswered = false;
    return result;
  }

  /** Any other refusal leaves the popup open, so that the user can try again. */
  override async saveAndClose(): Promise<void> {
    await super.saveAndClose();
    if (this.isStepGone && !this.isClosed) await this.close();
  }
}
