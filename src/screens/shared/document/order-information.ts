import { Component, Input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { getDayFromDB } from '@app/core/util/data-converter';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ORDER_BILL, ORDER_SHIPPING } from '@app/oms/service/trans-contact-service';
import { AddressBlock } from '../address/address-block';
import { DetailLine } from '../page/detail-line';
import { OrderClassification } from './order-classification';

/** The order from which a document is being written, with its addresses. */
@Component({
  selector: 'order-information',
  imports: [AddressBlock, DetailLine, OrderClassification, TranslatePipe],
  template: `
    <h2 class="card-title">{{ 'Order Information' | translate }}</h2>
    <div class="card">
      <detail-line label="Order Date" [text]="getDayFromDB(order.transDate)" />
      <detail-line label="Order Ref." [text]="order.custRef" />
      <order-classification [order]="order" />
    </div>
    <address-block heading="Bill Information" [kind]="ORDER_BILL" [owner]="order.prodTransId" />
    <address-block
      withoutEmail
      heading="Shipping Information"
      [kind]="ORDER_SHIPPING"
      [owner]="order.prodTransId"
    />
  `,
})
export class OrderInformation {
  @Input({ required: true }) order!: ProdTrans;
  protected readonly ORDER_BILL = ORDER_BILL;
  protected readonly ORDER_SHIPPING = ORDER_SHIPPING;
  protected readonly getDayFromDB = getDayFromDB;
}
