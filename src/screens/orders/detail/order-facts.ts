import { Component, Input } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { IsoDayPipe } from '@app/core/util/pipes';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { OrderAddresses } from '@screens/shared/address/order-addresses';
import { DocumentRemarks } from '@screens/shared/document/document-remarks';
import { OrderClassification } from '@screens/shared/document/order-classification';
import { OrderLines } from '@screens/shared/document/order-lines';
import { DetailLine } from '@screens/shared/page/detail-line';
import { DocumentAlbum } from '@screens/shared/photo/document-album';

/** An order's own data: its lines and totals, addresses, photos and remarks. */
@Component({
  selector: 'order-facts',
  templateUrl: './order-facts.html',
  imports: [
    DetailLine,
    DocumentAlbum,
    DocumentRemarks,
    IsoDayPipe,
    OrderAddresses,
    OrderClassification,
    OrderLines,
  ],
})
export class OrderFacts {
  @Input({ required: true }) order!: ProdTrans;
  /** Shows "Location" and "Class" even where the company uses neither. */
  @Input() alwaysClassified = false;
  /** The label of the order's message to the other party. */
  @Input({ required: true }) messageText!: string;
  protected readonly Type = TypeParam;

  protected get owner(): Id {
    return this.order.prodTransId;
  }
}
