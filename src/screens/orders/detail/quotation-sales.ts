/*
 * Lists the sales handed in through a loader, grouped by the day of their transaction, each with
 * its reference and status. Tapping one opens it on the order screen by its id. The component
 * fetches and changes nothing itself.
 */
import { Component, inject, Input } from '@angular/core';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Loader } from '@screens/base/loading/loader';
import { Navigation } from '@screens/base/navigation/navigation';
import { kit } from '@screens/shared/page/kit';

/** The sales created from a quotation. */
@Component({
  selector: 'quotation-sales',
  imports: [kit],
  template: `
    <record-list [loader]="loader" [groupBy]="day">
      <ion-item
        *row="loader; let sale"
        button
        [detail]="false"
        (click)="gotoQuotationSaleDetail(sale.prodTransId)"
      >
        <ion-label class="ref">{{ sale.custRef }}</ion-label>
        <status-badge slot="end" kind="sales" [code]="sale.stat" />
      </ion-item>
    </record-list>
  `,
})
export class QuotationSales {
  private readonly navigation = inject(Navigation);
  @Input({ required: true }) loader!: Loader<ProdTrans[]>;
  /**
   * Kept as an arrow field so that the list can call it for a row without the component.
   */
  protected readonly day = ({ transDate }: ProdTrans) => getDisplayDayFromDB(transDate);

  protected gotoQuotationSaleDetail(prodTransId: Id): void {
    // `void` drops the promise on purpose: nothing here waits for the screen to open.
    void this.navigation.push('OrderDetail', { prodTransId });
  }
}
