import { Component, inject, Input } from '@angular/core';
import { ShareDataService } from '@app/core/service/share-data-service';
import { MoneyPipe } from '@app/core/util/pipes';
import { ProdTrans } from '@app/oms/entity/prod-trans';

/** The first line of an order's row in a list: its reference and its amount. */
@Component({
  selector: 'order-title',
  imports: [MoneyPipe],
  host: { class: 'ends' },
  template: `
    <h3 class="ref">{{ order.custRef }}</h3>
    <strong class="amount">{{ order.curr || homeCurr }} {{ order.mnySale | money }}</strong>
  `,
})
export class OrderTitle {
  @Input({ required: true }) order!: ProdTrans;
  /** That of a draft for which none has been chosen. */
  protected readonly homeCurr = inject(ShareDataService).transProfile.curr;
}
