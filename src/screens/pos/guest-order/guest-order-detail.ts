/*
 * Holds what the detail screens of bookings and takeaway orders have in common. A subclass states
 * its `kind`, the caller passes `currProdTrans`, and `read` fetches the full order from it. The
 * subclasses and the template build on the loaded record, while printing works from the passed
 * value.
 */
import { Directive, inject } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { today } from '@app/core/entity/today';
import { getDayFromDB } from '@app/core/util/data-converter';
import { PrinterService } from '@app/erp/service/printer-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ORDER_SHIPPING } from '@app/oms/service/trans-contact-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { AddressBlock } from '@screens/shared/address/address-block';
import { DocumentHead } from '@screens/shared/document/document-head';
import { DocumentRemarks } from '@screens/shared/document/document-remarks';
import { OrderLines } from '@screens/shared/document/order-lines';
import { ActionMenu } from '@screens/shared/page/action-menu';

/** What `guest-order-detail.html` uses, besides the kit. */
export const guestOrderKit = [
  ActionMenu,
  AddressBlock,
  DocumentHead,
  DocumentRemarks,
  OrderLines,
] as const;

/** The detail of a booking or a takeaway order. */
@Directive()
export abstract class GuestOrderDetail extends DetailPage<ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly printerService = inject(PrinterService);
  /**
   * Exposed as members because a template can only reach what its component class offers.
   */
  protected readonly Type = TypeParam;
  protected readonly ORDER_SHIPPING = ORDER_SHIPPING;
  protected abstract readonly kind: 'booking' | 'takeaway';

  /** Names the order; its id is enough. */
  currProdTrans!: Needed<Partial<ProdTrans>>;

  protected get isTakeaway(): boolean {
    return this.kind === 'takeaway';
  }

  /**
   * The passed order is spread last, so its own references replace the empty defaults. Given `{
   * prodTransId: 5 }`, the query is that id with `ref` and `custRef` empty.
   */
  protected read() {
    return this.prodTransService.getProdTransByAttr({
      ref: '',
      custRef: '',
      ...this.currProdTrans,
    });
  }

  /**
   * Compares days only, since `transDate` also carries a time that would keep it from equalling
   * `today()`.
   */
  protected isOfToday({ transDate }: ProdTrans): boolean {
    return getDayFromDB(transDate) === today();
  }

  /**
   * Uses the passed order instead of the loaded record, so it doesn't depend on `read` having
   * finished.
   */
  async gotoPrintOrder(): Promise<void> {
    await this.run(this.printerService.printProdTrans(this.currProdTrans));
  }
}
