/*
 * Lists the sales orders that make up one row of a relation report, grouped by day with the latest
 * first. The opener passes the row's seller, company and period in currProdTrans, and fetch turns
 * them into a query. A click opens the order and afterwards loads the list again.
 */
import { Component, inject } from '@angular/core';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { Needed } from '@screens/base/navigation/params';
import { OrderTitle } from '@screens/shared/document/order-title';
import { kit } from '@screens/shared/page/kit';

/** The sales orders behind a row of a relation report. */
@Component({
  selector: 'rel-sales-data',
  imports: [kit, OrderTitle],
  template: `
    <screen-page heading="Sales List">
      <record-list [loader]="loader" [groupBy]="day">
        <ion-item *row="loader; let order" button [detail]="false" (click)="gotoOrderDetail(order)">
          <ion-label>
            <order-title [order]="order" />
            <p>{{ order.toName }}</p>
            <div class="badges">
              <status-badge kind="sales" [code]="order.stat" />
              <status-badge kind="payment" [code]="order.statMny" />
            </div>
          </ion-label>
        </ion-item>
      </record-list>
    </screen-page>
  `,
})
export class RelSalesData extends WholeListPage<ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  /** The selling company, the row's period and, in a staff report, the seller. */
  currProdTrans!: Needed<Pick<Partial<ProdTrans>, 'frId' | 'userId' | 'frDate' | 'toDate'>>;
  protected readonly day = ({ transDate }: ProdTrans) => getDisplayDayFromDB(transDate);

  protected fetch() {
    // The order of the spreads matters: the row's values replace the defaults of a new ProdTrans,
    // and index and ordering replace whatever came before them.
    return this.prodTransService.getRelSaleComfiredProdTransList({
      ...new ProdTrans(),
      ...this.currProdTrans,
      index: 0,
      ordering: ' prodTrans.transDate DESC ',
    });
  }

  async gotoOrderDetail(prodTrans: ProdTrans): Promise<void> {
    // The refresh waits for the modal's promise, so the list is asked for a second time even if
    // nothing about the order has changed.
    await this.navigation.modal('OrderDetailForRel', { prodTrans });
    await this.refresh();
  }
}
