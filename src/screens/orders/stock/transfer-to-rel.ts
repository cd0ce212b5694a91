import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { fields } from '@app/core/util/fields';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { stockOrderKit, StockOrderPage } from './stock-order-page';

/** The form of an order that hands goods over to a related company. */
@Component({
  selector: 'transfer-to-rel',
  templateUrl: './transfer-to-rel.html',
  imports: [DocumentAlbum, stockOrderKit],
})
export class TransferToRel extends StockOrderPage {
  protected readonly Type = TypeParam;
  protected readonly lineEditor = 'OrderItmEditForTransfer';

  async gotoSelectPartner(order: ProdTrans): Promise<void> {
    await this.updateCurrSalesCustomer(order, await this.navigation.modal('PartnerSelector'));
  }

  protected async submit(edited: ProdTrans) {
    const { order, memo } = await this.merge(edited);
    return this.prodTransService.doneProdTransAllData({
      ...fields('prodTrans', order, [
        'prodTransId',
        'frId',
        'toId',
        'custRef',
        'curr',
        'otherCurr',
        'toCurr',
        'toCurrRate',
        'transDate',
        'rmk',
      ]),
      'transRmk.rmk1': memo?.rmk1,
    });
  }
}
