import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { isInvDeleteable, isInvEditable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { RowOption } from '@screens/base/list/row-option';
import { Loader } from '@screens/base/loading/loader';
import { Requester } from '@screens/base/page/requester';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { openDocument } from '@screens/shared/document/open-document';
import { kit } from '@screens/shared/page/kit';

/** The invoices that an order was billed with. */
@Component({
  selector: 'order-invoices',
  imports: [ApprovalBadge, kit],
  template: `
    <record-list [loader]="loader" [options]="options" [groupBy]="day">
      <ion-item *row="loader; let inv" button [detail]="false" (click)="gotoInvDetail(inv)">
        <ion-label>
          <div class="ends">
            <h3>{{ inv.custRef }}</h3>
            <strong class="amount">{{ inv.amt | money }}</strong>
          </div>
          <div class="badges">
            <approval-badge [code]="inv.statAudit" />
            <status-badge
              [kind]="inv.frId === inv.owner ? 'salesInvoice' : 'purchaseInvoice'"
              [code]="inv.stat"
            />
          </div>
        </ion-label>
      </ion-item>
    </record-list>
  `,
})
export class OrderInvoices extends Requester {
  private readonly invService = inject(InvService);
  @Input({ required: true }) loader!: Loader<Inv[]>;
  @Input({ required: true }) invEdit_f!: boolean;
  @Output() readonly changed = new EventEmitter<void>();

  readonly options: RowOption<Inv>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: (inv) => this.invEdit_f && isInvEditable(inv),
      run: (inv) => this.gotoEditInv(inv),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: (inv) => this.invEdit_f && isInvDeleteable(inv),
      run: ({ invId }) => this.deleteInv(invId),
    },
  ];
  protected readonly day = ({ crtDate }: Inv) => getDisplayDayFromDB(crtDate);

  protected gotoInvDetail({ invId }: Inv): void {
    openDocument(this.navigation, 'InvDetail', invId);
  }

  private async gotoEditInv(former: Inv): Promise<void> {
    const { invId } = former;
    const isOpen = await this.run(this.invService.gotoEditInvWithDO(invId));
    if (isOpen) await this.navigation.push('InvWithDO', { invId, former });
  }

  private async deleteInv(invId: Id): Promise<void> {
    if (await this.run(this.invService.deleteInvList(invId))) this.changed.emit();
  }
}
