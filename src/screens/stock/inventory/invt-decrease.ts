/*
 * Takes goods from the company's own stock record by hand, and logs the reason.
 */
import { Component } from '@angular/core';
import { fields } from '@app/core/util/fields';
import { Invt } from '@app/wms/entity/invt';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { DECREASE, StockChange, stockChangeKit } from './stock-change';

/** The server decides from which batches the goods are taken. */
@Component({
  selector: 'invt-decrease',
  templateUrl: './stock-change.html',
  imports: [stockChangeKit],
})
export class InvtDecrease extends StockChange {
  readonly goods = new InvtItm();
  protected readonly wording = DECREASE;
  /**
   * The form leaves out the batch fields, and `write` posts no batch either. The two belong
   * together, as a batch entered here would be lost.
   */
  protected override readonly asksForBatch = false;

  protected write({ invtId }: Invt) {
    return this.invtService.decreaseInvtQty({
      ...fields('invtItm', { ...this.goods, invtId }, ['invtId', 'qty']),
      ...fields('invtLog', this.log, ['text1', 'rmk']),
    });
  }
}
