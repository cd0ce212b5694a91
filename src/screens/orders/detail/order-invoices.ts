/*
 * Lists the invoices handed in through a loader, grouped by day, each row with its reference,
 * amount, approval state and status. Tapping a row opens that invoice's own screen. The row
 * options come from a shared helper, whose callback is passed on as `changed`, so the component
 * reloads nothing itself and leaves that to its parent.
 */
import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Inv, isIssued } from '@app/fms/entity/inv';
import { Loader } from '@screens/base/loading/loader';
import { Navigation } from '@screens/base/navigation/navigation';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { InvoiceOptions } from '@screens/shared/document/invoice-options';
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
            <h3 class="ref">{{ inv.custRef }}</h3>
            <strong class="amount">{{ inv.amt | money }}</strong>
          </div>
          <div class="badges">
            <approval-badge [code]="inv.statAudit" />
            <status-badge
              [kind]="isIssued(inv) ? 'salesInvoice' : 'purchaseInvoice'"
              [code]="inv.stat"
            />
          </div>
        </ion-label>
      </ion-item>
    </record-list>
  `,
})
export class OrderInvoices {
  private readonly navigation = inject(Navigation);
  @Input({ required: true }) loader!: Loader<Inv[]>;
  @Output() readonly changed = new EventEmitter<void>();

  /**
   * The arrow function looks up `changed` when it is called, so the options hold no emitter of
   * their own.
   */
  protected readonly options = new InvoiceOptions(() => this.changed.emit()).options;
  /**
   * An arrow field, because the template passes it to the list as a value.
   */
  protected readonly day = ({ crtDate }: Inv) => getDisplayDayFromDB(crtDate);
  /**
   * Templates reach only class members, so the imported function is held here to pick the badge's
   * kind.
   */
  protected readonly isIssued = isIssued;

  protected gotoInvDetail({ invId }: Inv): Promise<void> {
    return this.navigation.push('InvDetail', { invId });
  }
}
