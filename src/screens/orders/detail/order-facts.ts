import { Component, inject, Input } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { success } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { TransClassService } from '@app/fms/service/trans-class-service';
import { TransLocationService } from '@app/fms/service/trans-location-service';
import { orderTotals } from '@app/oms/entity/order-totals';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ORDER_BILL, ORDER_SHIPPING } from '@app/oms/service/trans-contact-service';
import { Loader } from '@screens/base/loading/loader';
import { Piece } from '@screens/base/loading/piece';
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
export class OrderFacts extends Piece<ProdTransItm[]> {
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly transLocationService = inject(TransLocationService);
  private readonly transClassService = inject(TransClassService);
  private readonly funcService = inject(FuncService);
  @Input({ required: true }) order!: ProdTrans;
  protected readonly names = new Loader(() => this.readNames());
  protected readonly isIncTax = isIncTax;
  protected readonly ORDER_BILL = ORDER_BILL;
  protected readonly ORDER_SHIPPING = ORDER_SHIPPING;
  protected readonly Func = FuncParam;
  protected readonly Type = TypeParam;

  get owner(): Id {
    return this.order.prodTransId;
  }

  override async load(): Promise<void> {
    await Promise.all([super.load(), this.names.load()]);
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

  protected has(func: number): boolean {
    return this.funcService.checkCurrWebSiteFuncByVal(func);
  }

  protected read(prodTransId: number) {
    return this.prodTransItmService.getProdTransItmList({ prodTransId });
  }

  /** The server refuses a location or class that was deleted; it then has no name. */
  private async readNames() {
    const { transLocationId, transClassId } = this.order;
    const [location, transClass] = await Promise.all([
      transLocationId ? this.transLocationService.getTransLocationById(transLocationId) : undefined,
      transClassId ? this.transClassService.getTransClassById(transClassId) : undefined,
    ]);
    return success({ location: location?.data?.name, transClass: transClass?.data?.name });
  }
}
