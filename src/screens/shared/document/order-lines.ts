import { Component, inject, Input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Id } from '@app/core/util/fields';
import { orderTotals } from '@app/oms/entity/order-totals';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { Piece } from '@screens/base/loading/piece';
import { LoadState } from '../page/load-state';
import { LineList } from './line-list';
import { isIncTax, subtotalRows } from './order-sums';
import { Total, TotalList } from './total-list';

/** An order's lines and totals, to be read. */
@Component({
  selector: 'order-lines',
  imports: [LineList, LoadState, TotalList, TranslatePipe],
  template: `
    <h2 class="card-title">{{ 'Items' | translate }}</h2>
    <load-state [loader]="loader" />
    @if (loader.value; as lines) {
      <line-list [lines]="lines" [includesTax]="isIncTax(order.amtType)">
        <total-list [totals]="totals" />
      </line-list>
    }
  `,
})
export class OrderLines extends Piece<ProdTransItm[]> {
  private readonly prodTransItmService = inject(ProdTransItmService);
  @Input({ required: true }) order!: ProdTrans;
  protected readonly isIncTax = isIncTax;

  get owner(): Id {
    return this.order.prodTransId;
  }

  protected get totals(): Total[] {
    const { amtType, mnyAfDisc = 0, vouch, mnyVal2, mnySale } = this.order;
    const reductions = [
      { text: 'Voucher', amount: -vouch },
      { text: 'Redeem Point', amount: -mnyVal2 },
    ];
    return [
      ...subtotalRows(orderTotals(this.loader.value ?? [], amtType), amtType),
      { text: 'After Discount', amount: mnyAfDisc },
      ...reductions.filter(({ amount }) => amount < 0),
      { text: 'Total', amount: mnySale },
    ];
  }

  protected read(prodTransId: number) {
    return this.prodTransItmService.getProdTransItmList({ prodTransId });
  }
}
