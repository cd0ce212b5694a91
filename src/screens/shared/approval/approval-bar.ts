import { Component, inject, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '@ngx-translate/core';
import { replaceRefusal, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Id } from '@app/core/util/fields';
import { Audit } from '@app/crm/entity/audit';
import { TransAuditService } from '@app/oms/service/trans-audit-service';
import { Piece } from '@screens/base/loading/piece';
import { ScreenName, ScreenParams } from '@screens/registry';
import { FooterBar } from '../page/footer-bar';
import { LoadState } from '../page/load-state';

const { RS_YES, RS_NO } = SystemParam;

type PopupName = {
  [N in ScreenName]: 'auditId' extends keyof ScreenParams<N> ? N : never;
}[ScreenName];

/** What a popup needs besides the user's step and decision. */
type PopupParams<N extends PopupName> = Omit<ScreenParams<N>, 'action' | 'auditId'>;

/** An `AuditPopup`, and the buttons that open it. */
export type Decision = {
  [N in PopupName]: {
    popup: N;
    /** The text and the `action` of each button. Without them it is "Approve" and "Reject". */
    buttons?: { text: string; action: number }[];
  } & (Partial<PopupParams<N>> extends PopupParams<N>
    ? { params?: PopupParams<N> }
    : { params: PopupParams<N> });
}[PopupName];

/** The foot of a document, as long as it waits for the signed-in user's approval. */
@Component({
  selector: 'approval-bar',
  imports: [FooterBar, IonButton, LoadState, TranslatePipe],
  template: `
    <load-state [loader]="loader" />
    @if (loader.value; as step) {
      <footer-bar>
        @for (decision of decisions; track decision.popup) {
          @for (button of decision.buttons ?? usualButtons; track button.text) {
            <ion-button
              [fill]="button.action === RS_YES ? 'solid' : 'outline'"
              [color]="button.action === RS_YES ? 'primary' : 'danger'"
              (click)="decide(step, decision, button.action)"
            >
              {{ button.text | translate }}
            </ion-button>
          }
        }
        <ion-button fill="outline" (click)="assign(step)">{{ 'Assign' | translate }}</ion-button>
      </footer-bar>
    }
  `,
  // A fourth button doesn't fit in the row, so it gets one of its own.
  styles: `
    ion-button:nth-last-child(n + 4) {
      flex-basis: 100%;
    }
  `,
})
export class ApprovalBar extends Piece<Audit | undefined> {
  private readonly transAuditService = inject(TransAuditService);
  private readonly session = inject(ShareDataService).userSession;
  /** An `AUDITREL_T_` code. */
  @Input({ required: true }) type!: number;
  /** The document's id. */
  @Input({ required: true }) owner: Id;
  @Input({ required: true }) decisions!: readonly Decision[];
  protected readonly RS_YES = RS_YES;
  protected readonly usualButtons = [
    { text: 'Approve', action: RS_YES },
    { text: 'Reject', action: RS_NO },
  ];

  /** The user's open step. The server refuses when there is none. */
  protected async read(custId: number): Reply<Audit | undefined> {
    const { type } = this;
    const mine = { custId, type, auditor: this.session.user, stat: StatusParam.COMMON_CREATE };
    return replaceRefusal(await this.transAuditService.getTransAuditByAttr(mine), undefined);
  }

  protected async decide(
    { auditId }: Audit,
    { popup, params }: Decision,
    action: number,
  ): Promise<void> {
    const decided = await this.navigation.modal(popup, { ...params, action, auditId });
    if (decided) this.loader.clear();
    // Also without a result: the popup closes by itself when somebody else has decided.
    await this.reloadScreen();
  }

  protected async assign(audit: Audit): Promise<void> {
    if (!(await this.navigation.modal('AssignAudit', { audit }))) return;
    this.loader.clear();
    await this.reloadScreen();
  }
}
