/*
 * Lists the serial number logs of one stock record, with the row options inherited from
 * StockSerialNumbers; it has no register override of its own, unlike the list for a batch.
 */
import { Component } from '@angular/core';
import { ProdSerialNumLog } from '@app/pms/entity/prod-serial-num-log';
import { Invt } from '@app/wms/entity/invt';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';
import { StockSerialNumbers } from './stock-serial-numbers';

/** The serial numbers of one of the company's stock records. */
@Component({
  selector: 'prod-serial-num-list-for-invt',
  templateUrl: '../../shared/stock/serial-number-list.html',
  imports: [kit],
})
export class ProdSerialNumListForInvt extends StockSerialNumbers {
  currInvt!: Needed<Invt>;

  protected fetch() {
    // The record's id goes into toIdOwner, since toId is where the list for a batch puts the
    // batch's id.
    const query = { ...new ProdSerialNumLog(), toIdOwner: this.currInvt.invtId };
    return this.prodSerialNumLogService.getProdSerialNumLogListForInvt(query);
  }
}
