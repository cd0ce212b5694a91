/*
 * Lists deliveries by day and lets the user open, cancel or delete one. The loader is handed in by
 * the parent and is not loaded anywhere in this class. After a change that succeeded, `changed` is
 * emitted, so that the parent can load again whatever depends on the deliveries.
 */
import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { Loader } from '@screens/base/loading/loader';
import { Requester } from '@screens/base/page/requester';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { deliveryOptions } from '@screens/shared/document/delivery-options';
import { kit } from '@screens/shared/page/kit';

/** The deliveries or goods receipts of an order. */
@Component({
  selector: 'order-deliveries',
  imports: [ApprovalBadge, kit],
  template: `
    <record-list [loader]="loader" [options]="options" [groupBy]="day">
      <ion-item
        *row="loader; let delivery"
        button
        [detail]="false"
        (click)="gotoDODetail(delivery.prodTransfId)"
      >
        <ion-label>
          <div class="ends">
            <h3 class="ref">{{ delivery.custRef }}</h3>
            <div class="badges">
              <approval-badge [code]="delivery.statAudit" />
              <status-badge kind="delivery" [code]="delivery.stat" />
            </div>
          </div>
        </ion-label>
      </ion-item>
    </record-list>
  `,
})
export class OrderDeliveries extends Requester {
  private readonly prodTransfService = inject(ProdTransfService);
  @Input({ required: true }) loader!: Loader<ProdTransf[]>;
  @Output() readonly changed = new EventEmitter<void>();

  /**
   * The arrow functions keep `this` bound to the component, since the shared options call them
   * later, when the user picks an entry.
   */
  readonly options = deliveryOptions({
    cancel: (delivery) => this.cancelProdTransf(delivery),
    delete: (delivery) => this.deleteProdTransf(delivery),
  });
  /**
   * The template hands this over as a function value instead of calling it, so it must work
   * without `this`.
   */
  protected readonly day = ({ transfDate }: ProdTransf) => getDisplayDayFromDB(transfDate);

  protected gotoDODetail(prodTransfId: Id): void {
    void this.navigation.push('DODetail', { prodTransfId });
  }

  /**
   * The parent hears of the change only if `run` resolves to something truthy. After any other
   * outcome nothing is emitted.
   */
  private async cancelProdTransf({ prodTransfId }: ProdTransf): Promise<void> {
    const reply = this.prodTransfService.cancelProdTransfList(prodTransfId);
    if (await this.run(reply)) this.changed.emit();
  }

  private async deleteProdTransf({ prodTransfId }: ProdTransf): Promise<void> {
    const reply = this.prodTransfService.deleteProdTransfList(prodTransfId);
    if (await this.run(reply)) this.changed.emit();
  }
}
