/*
 * Adds goods to the company's own stock record, together with the batch they form and a log entry
 * that gives the reason.
 */
import { Component } from '@angular/core';
import { fields } from '@app/core/util/fields';
import { Invt } from '@app/wms/entity/invt';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { ADD, StockChange, stockChangeKit } from './stock-change';

@Component({ selector: 'invt-add', templateUrl: './stock-change.html', imports: [stockChangeKit] })
export class InvtAdd extends StockChange {
  readonly goods = new InvtItm();
  protected readonly wording = ADD;

  /**
   * The id comes from the loaded record and is spread last, so it replaces whatever the blank
   * `goods` holds under that name.
   */
  protected write({ invtId }: Invt) {
    return this.invtService.addInvtQty({
      ...fields('invtItm', { ...this.goods, invtId }, ['invtId', 'qty']),
      // The server prices the goods.
      'invtItm.price': '',
      'invtItm.curr': this.shareDataService.transProfile.curr,
      ...fields('invtItm', this.goods, ['batchRef', 'date1']),
      ...fields('invtLog', this.log, ['text1', 'rmk']),
    });
  }
}
