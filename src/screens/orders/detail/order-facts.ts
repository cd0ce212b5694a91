import { Component, inject, Input } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { getDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { orderTotals } from '@app/oms/entity/order-totals';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ORDER_BILL, ORDER_SHIPPING } from '@app/oms/service/trans-contact-service';
import { Piece } from '@screens/base/loading/piece';
import { AddressBlock } from '@screens/shared/address/address-block';
import { DocumentMemo } from '@screens/shared/document/document-memo';
import { LineList } from '@screens/shared/document/line-list';
import { OrderClassification } from '@screens/shared/document/order-classification';
import { Total, TotalList } from '@screens/shared/document/total-list';
import { DetailLine } from '@screens/shared/page/detail-line';
import { DetailNote } from '@screens/shared/page/detail-note';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { isIncTax, subtotalRows } from '../order-sums';

/** An order's own data: its lines and totals, addresses, photos and remarks. */
@Component({
  selector: 'order-facts',
  templateUrl: './order-facts.html',
  imports: [
    AddressBlock,
    DetailLine,
    DetailNote,
    DocumentAlbum,
    DocumentMemo,
    LineList,
    OrderClassification,
    TotalList,
    kit,
  ],
})
export class OrderFacts extends Piece<ProdTransItm[]> {
  private readonly prodTransItmService = inject(ProdTransItmService);
  @Input({ required: true }) order!: ProdTrans;
  /** Shows "Location" and "Class" even where the company uses neither. */
  @Input() alwaysClassified = false;
  /** The label of the order's message to the other party. */
  @Input({ required: true }) messageText!: string;
  protected readonly isIncTax = isIncTax;
  protected readonly ORDER_BILL = ORDER_BILL;
  protected readonly ORDER_SHIPPING = ORDER_SHIPPING;
  protected readonly getDayFromDB = getDayFromDB;
  protected readonly Type = TypeParam;

  get owner(): Id {
    return this.order.prodTransId;
  }

  protected get totals(): Total[] {
    const { amtType, mnyAfDisc = 0, vouch, mnyVal2, mnySale } = this.order;
    const reductions = [
      { text: 'Voucher', amount: -vouch },
      { text: 'Redeem Point', amount: -mnyVal2 },
    ];
    return [
      ...subtotalRows(orderTotals(this.loader.value ?? [], amtType), amtType),
      { text: 'After Discount', amount: mnyAfDisc },
      ...reductions.filter(({ amount }) => amount < 0),
      { text: 'Total', amount: mnySale },
    ];
  }

  protected read(prodTransId: number) {
    return this.prodTransItmService.getProdTransItmList({ prodTransId });
  }
}
