/*
 * Edits a transfer order and submits it. Reading the order and opening its lines come from the
 * base form, while this class names the line editor and chooses what is sent.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { fields } from '@app/core/util/fields';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { OrderDraft } from '../form/order-page';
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

  protected submit({ order, memo }: OrderDraft) {
    // Order fields are picked by name, so a new input on the form is not sent until its name is
    // added here. The memo's remark travels under its own key, apart from the order's `rmk`.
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
      'transRmk.rmk1': memo.rmk1,
    });
  }
}
