import { Component, inject } from '@angular/core';
import {
  isProdTransfCancelable,
  isProdTransfDeleteable,
  isProdTransfEditable,
} from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { RelatedRows } from '@screens/base/list/related-rows';
import { RowOption } from '@screens/base/list/row-option';
import { openDocument, openScreen } from '@screens/shared/document/open-document';
import { kit } from '@screens/shared/page/kit';

/** The deliveries or goods receipts of an order. */
@Component({
  selector: 'order-deliveries',
  imports: [kit],
  template: `
    <record-list [loader]="loader" [options]="options" [groupBy]="day">
      <ion-item *row="loader; let delivery" button [detail]="false" (click)="open(delivery)">
        <ion-label>{{ delivery.custRef }}</ion-label>
        <status-badge slot="end" kind="delivery" [code]="delivery.stat" />
      </ion-item>
    </record-list>
  `,
})
export class OrderDeliveries extends RelatedRows<ProdTransf> {
  private readonly prodTransfService = inject(ProdTransfService);

  readonly options: RowOption<ProdTransf>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: isProdTransfEditable,
      run: ({ prodTransfId }) => openScreen(this.navigation, 'DOWithInv', { prodTransfId }),
    },
    {
      text: 'Cancel',
      color: 'danger',
      show: isProdTransfCancelable,
      run: ({ prodTransfId }) =>
        this.change(this.prodTransfService.cancelProdTransfList(prodTransfId)),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: isProdTransfDeleteable,
      run: ({ prodTransfId }) =>
        this.change(this.prodTransfService.deleteProdTransfList(prodTransfId)),
    },
  ];
  protected readonly day = ({ transfDate }: ProdTransf) => getDisplayDayFromDB(transfDate);

  protected read(transId: number) {
    return this.prodTransfService.getProdTransfListByAttr({ transId });
  }

  protected open({ prodTransfId }: ProdTransf): void {
    openDocument(this.navigation, 'DODetail', prodTransfId);
  }
}
