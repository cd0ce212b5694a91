import { Component } from '@angular/core';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { RelatedRows } from '@screens/base/list/related-rows';
import { kit } from '@screens/shared/page/kit';

/** The sales created from a quotation. */
@Component({
  selector: 'quotation-sales',
  imports: [kit],
  template: `
    <record-list [screen]="this" [groupBy]="day">
      <ion-item *row="this; let sale" button [detail]="false" (click)="open(sale)">
        <ion-label>{{ sale.custRef }}</ion-label>
        <status-badge slot="end" kind="sales" [code]="sale.stat" />
      </ion-item>
    </record-list>
  `,
})
export class QuotationSales extends RelatedRows<ProdTrans> {
  protected readonly day = ({ transDate }: ProdTrans) => getDisplayDayFromDB(transDate);

  protected open({ prodTransId }: ProdTrans): void {
    void this.navigation.push('OrderDetail', { prodTransId });
  }
}
