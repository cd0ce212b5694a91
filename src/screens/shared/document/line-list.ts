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
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';
import { cents } from '@app/core/entity/money';
import { MoneyPipe, PerPipe, PricePipe } from '@app/core/util/pipes';
import { RowOption } from '@screens/base/list/row-option';
import { RowOptions } from '../list/row-options';

export interface Line {
  prodName?: string;
  prodFullName?: string;
  price: number;
  unit?: string;
  qty: number;
  /** The amount for one unit. */
  tax?: number;
  taxName?: string;
}

/** So many lines are drawn at once: more would keep a slow phone busy. */
const BATCH = 10;

/** The priced lines of a document. Its `total-list` goes inside. */
@Component({
  selector: 'line-list',
  imports: [IonItem, IonLabel, MoneyPipe, PerPipe, PricePipe, RowOptions, TranslatePipe],
  templateUrl: './line-list.html',
  styleUrl: './line-list.css',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LineList<L extends Line> {
  @Input({ required: true }) lines!: readonly L[];
  /** Whether the prices include the tax. */
  @Input() includesTax = false;
  /** Stands before the name of a tax that the price includes. */
  @Input() inclusiveText = 'Inclusive';
  /** The field that names a line; `prodName` where it is empty. */
  @Input() nameField: 'prodFullName' | 'prodName' = 'prodFullName';
  /** A line was tapped. */
  @Output() readonly edit = new EventEmitter<L>();
  @Output() readonly remove = new EventEmitter<L>();

  private readonly changeDetector = inject(ChangeDetectorRef);
  protected readonly cents = cents;
  protected readonly options: RowOption<L>[] = [
    { text: 'Delete', color: 'danger', run: (line) => this.remove.emit(line) },
  ];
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
}
