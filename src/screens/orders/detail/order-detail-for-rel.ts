/*
 * Shows an order in two stages. Until `record` is there, or if it cannot be loaded, the head is
 * filled from the `prodTrans` that the opener passed, under the heading "Order Detail". Once it is
 * there, the same head takes its values from `record`, the heading changes and the facts appear.
 */
import { Component, inject } from '@angular/core';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DocumentHead } from '@screens/shared/document/document-head';
import { kit } from '@screens/shared/page/kit';
import { OrderFacts } from './order-facts';

/** A sale of a related company, read-only. */
@Component({
  selector: 'order-detail-for-rel',
  imports: [DocumentHead, OrderFacts, kit],
  template: `
    @let order = record ?? prodTrans;
    <screen-page [heading]="record ? 'Sales Detail' : 'Order Detail'">
      <document-head
        [name]="order.toName ?? ''"
        [ref]="order.custRef"
        [date]="order.transDate"
        [curr]="order.curr"
        [amount]="order.mnySale"
      >
        <status-badge kind="sales" [code]="order.stat" />
      </document-head>
      @if (record) {
        <order-facts
          messageText="Your message to supplier"
          [order]="order"
          [alwaysClassified]="true"
        />
      }
    </screen-page>
  `,
})
export class OrderDetailForRel extends DetailPage<ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  /** The row of the list that opened this screen. It is shown until the order has loaded. */
  prodTrans!: Needed<ProdTrans>;

  /**
   * The whole list row serves as the query, not just an id, so the opener has to pass a row that
   * carries its `prodTransId`.
   */
  protected read() {
    return this.prodTransService.getRelSaleProdTransByAttr(this.prodTrans);
  }
}
