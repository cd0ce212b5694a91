/*
 * Lists the serial number logs of one batch and registers scanned numbers to it. Both requests
 * take the id from currInvtItm, so a new number lands in the batch whose list is open. The row
 * options and changes of status are inherited.
 */
import { Component, inject } from '@angular/core';
import { ProdSerialNumLog } from '@app/pms/entity/prod-serial-num-log';
import { ProdSerialNumService } from '@app/pms/service/prod-serial-num-service';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';
import { StockSerialNumbers } from './stock-serial-numbers';

/** The serial numbers of a batch, to which further ones are added by scanning them. */
@Component({
  selector: 'prod-serial-num-list-for-invt-itm',
  templateUrl: '../../shared/stock/serial-number-list.html',
  imports: [kit],
})
export class ProdSerialNumListForInvtItm extends StockSerialNumbers {
  private readonly prodSerialNumService = inject(ProdSerialNumService);

  currInvtItm!: Needed<InvtItm>;

  protected fetch() {
    // The batch is matched through toId; the list for a stock record uses toIdOwner instead.
    const query = { ...new ProdSerialNumLog(), toId: this.currInvtItm.invtItmId };
    return this.prodSerialNumLogService.getProdSerialNumLogListForInvtItm(query);
  }

  protected override register(serialNum: string) {
    // The dotted keys put a field of the batch and one of the serial number side by side in one
    // flat object.
    return this.prodSerialNumService.registerProdSerialNumForInvtItm({
      'invtItm.invtItmId': this.currInvtItm.invtItmId,
      'prodSerialNum.serialNum': serialNum,
    });
  }
}
