import { Component, Input } from '@angular/core';
import { MoneyPipe } from '@app/core/util/pipes';
import { ProdTrans } from '@app/oms/entity/prod-trans';

/** The first line of an order's row in a list: its reference and its amount. */
@Component({
  selector: 'order-title',
  imports: [MoneyPipe],
  host: { class: 'ends' },
  template: `
    <h3>{{ order.custRef }}</h3>
    <strong class="amount">{{ order.curr }} {{ order.mnySale | money }}</strong>
  `,
})
export class OrderTitle {
  @Input({ required: true }) order!: ProdTrans;
}
