import { Component } from '@angular/core';
import { Invt } from '@app/wms/entity/invt';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { StockDetail, stockDetailKit } from './stock-detail';

/** The detail that the company's stock list opens. It leads on to the serial numbers. */
@Component({
  selector: 'invt-detail',
  templateUrl: './stock-detail.html',
  imports: [stockDetailKit],
})
export class InvtDetail extends StockDetail {
  protected override showInvtProdSerialNum(currInvt: Invt) {
    return this.navigation.modal('ProdSerialNumListForInvt', { currInvt });
  }

  protected override showInvtItmDetail(currInvtItm: InvtItm) {
    return this.navigation.modal('ProdSerialNumListForInvtItm', { currInvtItm });
  }
}
