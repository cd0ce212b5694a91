import { Component, EventEmitter, Input, Output } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { RowOption } from '@screens/base/list/row-option';
import { AnyLoader } from '@screens/base/loading/loader';
import { RowOptions } from '@screens/shared/list/row-options';
import { kit } from '@screens/shared/page/kit';

/** The "Items" of a form whose lines are a product and a quantity. */
@Component({
  selector: 'quantity-lines',
  imports: [kit, RowOptions],
  template: `
    <card-title heading="Items" actionText="Add Item" (act)="edit.emit()" />
    <load-state [loader]="loader" />
    <div class="card">
      @for (line of lines; track line.prodTransItmId) {
        <row-options [row]="line" [options]="options">
          <ion-item button [detail]="false" (click)="edit.emit(line.prodTransItmId)">
            <ion-label>{{ line.prodName }}</ion-label>
            <strong slot="end" class="amount">{{ line.qty }}</strong>
          </ion-item>
        </row-options>
      }
    </div>
  `,
})
export class QuantityLines {
  @Input({ required: true }) lines!: readonly ProdTransItm[];
  /** Reads them again. */
  @Input({ required: true }) loader!: AnyLoader;
  /** Gives the id of the tapped line, or none for a new line. */
  @Output() readonly edit = new EventEmitter<Id>();
  @Output() readonly remove = new EventEmitter<Id>();

  protected readonly options: RowOption<ProdTransItm>[] = [
    { text: 'Delete', color: 'danger', run: (line) => this.remove.emit(line.prodTransItmId) },
  ];
}
