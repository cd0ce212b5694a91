import { Component, inject } from '@angular/core';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { RelatedRows } from '@screens/base/list/related-rows';
import { kit } from '@screens/shared/page/kit';

/** The sales created from a quotation. */
@Component({
  selector: 'quotation-sales',
  imports: [kit],
  template: `
    <record-list [loader]="loader" [groupBy]="day">
      <ion-item *row="loader; let sale" button [detail]="false" (click)="open(sale)">
        <ion-label>{{ sale.custRef }}</ion-label>
        <status-badge slot="end" kind="sales" [code]="sale.stat" />
      </ion-item>
    </record-list>
  `,
})
export class QuotationSales extends RelatedRows<ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  protected readonly day = ({ transDate }: ProdTrans) => getDisplayDayFromDB(transDate);

  protected read(transId: number) {
    return this.prodTransService.getQuotationSalesProdTransList(transId);
  }

  protected open({ prodTransId }: ProdTrans): void {
    void this.navigation.push('OrderDetail', { prodTransId });
  }
}
