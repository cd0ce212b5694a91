import { Component, Input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IsoDayPipe } from '@app/core/util/pipes';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { OrderAddresses } from '../address/order-addresses';
import { DetailLine } from '../page/detail-line';
import { OrderClassification } from './order-classification';

/** The order from which a document is being written, with its addresses. */
@Component({
  selector: 'order-information',
  imports: [DetailLine, IsoDayPipe, OrderAddresses, OrderClassification, TranslatePipe],
  template: `
    <h2 class="card-title">{{ 'Order Information' | translate }}</h2>
    <div class="card">
      <detail-line label="Order Date" [text]="order.transDate | isoDay" />
      <detail-line label="Order Ref." [text]="order.custRef" />
      <order-classification [order]="order" />
    </div>
    <order-addresses withoutShippingEmail [owner]="order.prodTransId" />
  `,
})
export class OrderInformation {
  @Input({ required: true }) order!: ProdTrans;
}
