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
import { MoneyPipe } from '@app/core/util/pipes';

export interface Line {
  prodName?: string;
  /** Shown in place of `prodName` where a line has it. */
  prodFullName?: string;
  price: number;
  unit?: string;
  qty: number;
  /** Of one unit. */
  tax?: number;
  taxName?: string;
}

/** So many lines are drawn at once: more would keep a slow phone busy. */
const BATCH = 10;

/** The priced lines of a document. Its `total-list` goes inside. */
@Component({
  selector: 'line-list',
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
  templateUrl: './line-list.html',
  styleUrl: './line-list.css',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LineList<L extends Line> {
  @Input({ required: true }) lines!: readonly L[];
  /** Whether the prices include the tax. */
  @Input() includesTax = false;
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
}
