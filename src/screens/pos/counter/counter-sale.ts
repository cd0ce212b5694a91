import { Directive, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { fields, Id } from '@app/core/util/fields';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { Receipts } from './receipts';

/** Where a counter order is taken or paid. What ends the sale leads to the counter's home screen. */
@Directive()
export abstract class CounterSale extends FormPage<ProdTrans> {
  protected readonly prodTransService = inject(ProdTransService);
  private readonly receipts = inject(Receipts);

  prodTransId: Needed<Id>;

  protected read() {
    const { prodTransId } = this;
    return this.prodTransService.getProdTransByAttr({ prodTransId, ref: '', custRef: '' });
  }

  /** Works out what is due by now. The member's discount and points may have changed. */
  protected calculateOrderPaymentAmt(order: ProdTrans): Reply<ProdTrans> {
    return this.prodTransService.calculatePaymentAmt(
      fields('prodTrans', order, ['prodTransId', 'amtType', 'redm']),
    );
  }

  /** The order is stored as it stands, so the way back has nothing to ask. */
  protected override hasInput(): boolean {
    return false;
  }

  /** Takes a payment and prints its receipt. */
  protected async pay(send: (order: ProdTrans) => Reply): Promise<void> {
    await this.fileOpener.openAfter(() =>
      this.sendAndClose(async (order) => {
        const result = await send(order);
        if (result.ok) void this.receipts.printOrderReceipt(order);
        return result;
      }),
    );
    // The amount may be out of date, for example if a waiter has added a dish.
    if (!this.isClosed) await this.load();
  }

  /** @param order Given when the sale has ended, not on the way back. */
  override async close(order?: ProdTrans): Promise<void> {
    if (!order) return super.close();
    this.isClosed = true;
    await this.navigation.backTo('POS');
  }
}
