import { Component, inject, Input, OnChanges, viewChild, viewChildren } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { TransClassService } from '@app/fms/service/trans-class-service';
import { TransLocationService } from '@app/fms/service/trans-location-service';
import { orderTotals } from '@app/oms/entity/order-totals';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ORDER_BILL, ORDER_SHIPPING } from '@app/oms/service/trans-contact-service';
import { Requester } from '@screens/base/page/requester';
import { AddressBlock } from '@screens/shared/address/address-block';
import { DocumentMemo } from '@screens/shared/document/document-memo';
import { LineList } from '@screens/shared/document/line-list';
import { Total, TotalList } from '@screens/shared/document/total-list';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { isIncTax, subtotalRows } from '../order-sums';

/** The "Details" tab of an order. */
@Component({
  selector: 'order-facts',
  templateUrl: './order-facts.html',
  imports: [AddressBlock, DetailLine, DocumentAlbum, DocumentMemo, LineList, TotalList, kit],
})
export class OrderFacts extends Requester implements OnChanges {
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly transLocationService = inject(TransLocationService);
  private readonly transClassService = inject(TransClassService);
  private readonly funcService = inject(FuncService);
  /** Another record whenever it was read anew. */
  @Input({ required: true }) order!: ProdTrans;
  protected lines: ProdTransItm[] = [];
  protected readonly isIncTax = isIncTax;
  protected readonly ORDER_BILL = ORDER_BILL;
  protected readonly ORDER_SHIPPING = ORDER_SHIPPING;
  protected readonly Func = FuncParam;
  protected readonly Type = TypeParam;

  /** These look after themselves, but don't notice what has changed elsewhere. */
  private readonly addresses = viewChildren(AddressBlock);
  private readonly album = viewChild(DocumentAlbum);
  private readonly memo = viewChild(DocumentMemo);

  ngOnChanges(): void {
    void this.loadLines(this.order);
    void this.loadLocation(this.order);
    void this.loadClass(this.order);
    for (const piece of [...this.addresses(), this.album(), this.memo()]) void piece?.load();
  }

  protected get totals(): Total[] {
    const { amtType, mnyAfDisc = 0, vouch, mnyVal2, mnySale } = this.order;
    const reductions = [
      { text: 'Voucher', amount: -vouch },
      { text: 'Redeem Point', amount: -mnyVal2 },
    ];
    return [
      ...subtotalRows(orderTotals(this.lines, amtType), amtType),
      { text: 'After Discount', amount: mnyAfDisc },
      ...reductions.filter(({ amount }) => amount < 0),
      { text: 'Total', amount: mnySale },
    ];
  }

  protected has(func: number): boolean {
    return this.funcService.checkCurrWebSiteFuncByVal(func);
  }

  private async loadLines(order: ProdTrans): Promise<void> {
    const { prodTransId } = order;
    const lines = await this.askList(this.prodTransItmService.getProdTransItmList({ prodTransId }));
    if (order === this.order) this.lines = lines;
  }

  private async loadLocation(order: ProdTrans): Promise<void> {
    const { transLocationId: id } = order;
    const found = id && (await this.ask(this.transLocationService.getTransLocationById(id)));
    if (found) order.transLocation = found.name ?? '';
  }

  private async loadClass(order: ProdTrans): Promise<void> {
    const { transClassId: id } = order;
    const found = id && (await this.ask(this.transClassService.getTransClassById(id)));
    if (found) order.transClass = found.name ?? '';
  }
}
