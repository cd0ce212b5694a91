import { Component, EventEmitter, inject, Input, OnChanges, Output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslatePipe } from '@ngx-translate/core';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Id } from '@app/core/util/fields';
import { Audit } from '@app/crm/entity/audit';
import { TransAuditService } from '@app/oms/service/trans-audit-service';
import { DetailPiece } from '@screens/base/page/detail-page';
import { Requester } from '@screens/base/page/requester';

/** What is approved, and the popup in which it is decided. */
const documents = {
  purchase: { type: TypeParam.AUDITREL_T_PURCHASE, popup: 'OrderAudit' },
  sales: { type: TypeParam.AUDITREL_T_SALES, popup: 'OrderAudit' },
  quotation: { type: TypeParam.AUDITREL_T_QUOTATION, popup: 'OrderAudit' },
} as const;

/** The foot of a document, as long as it waits for the signed-in user's approval. */
@Component({
  selector: 'approval-bar',
  imports: [IonButton, IonFooter, IonToolbar, TranslatePipe],
  providers: [{ provide: DetailPiece, useExisting: ApprovalBar }],
  template: `
    @if (step; as step) {
      <ion-footer>
        <ion-toolbar>
          <div class="actions">
            <ion-button fill="outline" color="danger" (click)="decide(step, RS_NO)">
              {{ 'Reject' | translate }}
            </ion-button>
            <ion-button fill="outline" (click)="assign(step)">
              {{ 'Assign' | translate }}
            </ion-button>
            <ion-button class="main" (click)="decide(step, RS_YES)">
              {{ 'Approve' | translate }}
            </ion-button>
          </div>
        </ion-toolbar>
      </ion-footer>
    }
  `,
  styles: `
    .main {
      flex: 1.4;
    }
  `,
})
export class ApprovalBar extends Requester implements OnChanges {
  private readonly transAuditService = inject(TransAuditService);
  private readonly session = inject(ShareDataService).userSession;
  @Input({ required: true }) kind!: keyof typeof documents;
  /** The document. */
  @Input({ required: true }) owner: Id;
  /** The user has decided, or left it to somebody else: the document is to be read anew. */
  @Output() readonly decided = new EventEmitter<void>();
  protected readonly RS_YES = SystemParam.RS_YES;
  protected readonly RS_NO = SystemParam.RS_NO;
  /** Absent unless it is the user's turn. */
  protected step?: Audit;

  ngOnChanges(): void {
    void this.load();
  }

  async load(): Promise<void> {
    const { owner: custId } = this;
    const { type } = documents[this.kind];
    const mine = { custId, type, auditor: this.session.user, stat: StatusParam.COMMON_CREATE };
    const step = custId && (await this.ask(this.transAuditService.getTransAuditByAttr(mine)));
    if (custId === this.owner) this.step = step || undefined;
  }

  protected async decide({ auditId }: Audit, action: number): Promise<void> {
    await this.navigation.modal(documents[this.kind].popup, { action, auditId });
    // Even unless the user has decided: the popup closes by itself when somebody else has.
    this.decided.emit();
  }

  protected async assign(audit: Audit): Promise<void> {
    if (await this.navigation.modal('AssignAudit', { audit })) this.decided.emit();
  }
}
