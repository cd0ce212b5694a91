import { Directive } from '@angular/core';
import { Reply, success } from '@app/core/entity/result';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { QuantityLines } from '@screens/orders/stock/quantity-lines';
import { OrderDraft, OrderPage } from '../form/order-page';

/** The imports of these forms. */
export const stockOrderKit = [DraftBar, formKit, kit, QuantityLines] as const;

/** The form of a transfer, build or decompose order, whose lines have no prices. */
@Directive()
export abstract class StockOrderPage extends OrderPage {
  protected abstract readonly lineEditor: 'OrderItmEditForTransfer' | 'OrderItmEditForBuild';

  protected async read(): Reply<OrderDraft> {
    return success(await this.readOrder());
  }

  /** Without an id, for a new line. */
  protected gotoEditProdTransItm(prodTrans: ProdTrans, prodTransItmId = 0): void {
    void this.navigation.push(this.lineEditor, { prodTrans, prodTransItmId });
  }
}
