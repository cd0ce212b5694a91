import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';
import { cents } from '@app/core/entity/money';
import { MoneyPipe, PerPipe, PricePipe } from '@app/core/util/pipes';
import { RowOption } from '@screens/base/list/row-option';
import { ListPortion } from '../list/list-portion';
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

/** So many lines are drawn or left out together once the user has asked for all. */
const PORTION = 10;
/** In px, as most portions are. */
const PORTION_HEIGHT = 840;

/** The priced lines of a document. Its `total-list` goes inside. */
@Component({
  selector: 'line-list',
  imports: [
    IonItem,
    IonLabel,
    ListPortion,
    MoneyPipe,
    PerPipe,
    PricePipe,
    RowOptions,
    TranslatePipe,
  ],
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

  protected readonly cents = cents;
  protected readonly options: RowOption<L>[] = [
    { text: 'Delete', color: 'danger', run: (line) => this.remove.emit(line) },
  ];
  /** The user wants to see the first lines of a long list too. */
  protected showsAll = false;

  /** A long list begins with its last lines, which have just been written. */
  protected get isCut(): boolean {
    return !this.showsAll && this.lines.length > 2 * PORTION;
  }

  protected get estimatedHeight(): number | undefined {
    return this.showsAll ? PORTION_HEIGHT : undefined;
  }

  protected get portions(): (readonly L[])[] {
    const { lines, isCut, showsAll } = this;
    if (isCut) return [lines.slice(-PORTION)];
    if (!showsAll) return [lines];
    const count = Math.ceil(lines.length / PORTION);
    return Array.from({ length: count }, (_, at) => lines.slice(at * PORTION).slice(0, PORTION));
  }
}
