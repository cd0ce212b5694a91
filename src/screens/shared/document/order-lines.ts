import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  EventEmitter,
  inject,
  Input,
  Output,
} from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { IonItemOptions } from '@ionic/angular/ion-item-options';
import { IonItemSliding } from '@ionic/angular/ion-item-sliding';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonList } from '@ionic/angular/ion-list';
import { TranslatePipe } from '@ngx-translate/core';
import { Code } from '@app/core/entity/code';
import { TypeParam } from '@app/core/entity/type-param';
import { MoneyPipe } from '@app/core/util/pipes';
import { round } from '@app/fms/entity/money';
import { orderTaxes, orderTotals } from '@app/oms/entity/order-totals';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';

/** What is shown of a line. Those of invoices and deliveries have it too. */
export type OrderLine = Pick<ProdTransItm, 'price' | 'qty'> &
  Partial<Pick<ProdTransItm, 'price1' | 'prodFullName' | 'tax' | 'taxName' | 'unit'>>;

/** So many lines are drawn at once: more would keep a slow phone busy. */
const BATCH = 10;

/** The lines of an order, and what they come to: the same cents as the server has. */
@Component({
  selector: 'order-lines',
  imports: [
    IonItem,
    IonItemOption,
    IonItemOptions,
    IonItemSliding,
    IonLabel,
    IonList,
    MoneyPipe,
    TranslatePipe,
  ],
  templateUrl: './order-lines.html',
  styleUrl: './order-lines.css',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrderLines<L extends OrderLine> {
  @Input({ required: true }) lines!: readonly L[];
  /** Whether the prices include the tax. */
  @Input({ required: true }) amtType: Code;
  /** What else is taken off, such as vouchers. */
  @Input() reductions: readonly { text: string; amount: number }[] = [];
  /** A line was tapped. */
  @Output() readonly edit = new EventEmitter<L>();
  @Output() readonly remove = new EventEmitter<L>();

  private readonly changeDetector = inject(ChangeDetectorRef);
  /** How many are shown from the first one on. */
  protected count = 0;

  /** A long list begins with its last lines, which have just been written. */
  protected get isCut(): boolean {
    return !this.count && this.lines.length > 2 * BATCH;
  }

  protected get shown(): readonly L[] {
    return this.isCut ? this.lines.slice(-BATCH) : this.lines.slice(0, this.count || undefined);
  }

  protected async showAll(): Promise<void> {
    while (this.count < this.lines.length) {
      this.count += BATCH;
      this.changeDetector.markForCheck();
      await new Promise(requestAnimationFrame);
    }
    this.count = Infinity;
  }

  /** In percent. Prices in whole cents can miss a round number by a little. */
  protected discount({ price, price1 = 0 }: L): number {
    return price1 > price ? round((1 - price / price1) * 100, 1) : 0;
  }

  protected get totals() {
    const { lines, amtType } = this;
    const isIncluded = amtType === TypeParam.AMOUNT_T_IN_TAX;
    const { total, ...sums } = orderTotals(lines, amtType);
    const toPay = this.reductions.reduce((left, { amount }) => left - amount, total);
    return { ...sums, total, toPay, taxes: orderTaxes(lines), isIncluded };
  }
}
