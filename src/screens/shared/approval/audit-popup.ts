import { Directive, inject } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonList } from '@ionic/angular/ion-list';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { Id } from '@app/core/util/fields';
import { Audit } from '@app/crm/entity/audit';
import { TransAuditService } from '@app/oms/service/trans-audit-service';
import { SessionPage } from '@screens/base/page/session-page';
import { FormNote } from '@screens/shared/form/form-note';
import { kit } from '@screens/shared/page/kit';

/** The imports of the components that share `audit-popup.html`. */
export const auditKit = [IonFooter, IonList, IonToolbar, FormNote, kit] as const;

const { RS_YES } = SystemParam;

/** Approves or rejects a document, with a remark. It answers `RS_YES` once that is done. */
@Directive()
export abstract class AuditPopup extends SessionPage<number> {
  protected readonly transAuditService = inject(TransAuditService);

  /** `RS_YES` approves; anything else rejects. */
  action = 0;
  /** The user's open step. */
  auditId: Id;
  /** Absent until it has loaded. */
  protected audit?: Audit;

  protected abstract approve(audit: Audit): Reply;
  protected abstract reject(audit: Audit): Reply;

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    void this.load();
  }

  protected get isApproval(): boolean {
    return this.action === RS_YES;
  }

  protected async decide(audit: Audit): Promise<void> {
    const reply = this.isApproval ? this.approve(audit) : this.reject(audit);
    if (await this.run(reply)) await this.close(RS_YES);
  }

  private async load(): Promise<void> {
    const { auditId } = this;
    const gone = async (text: string) => {
      await this.alertError(text);
      await this.close();
    };
    this.audit = await this.ask(this.transAuditService.getTransAuditByAttr({ auditId }), gone);
  }
}
