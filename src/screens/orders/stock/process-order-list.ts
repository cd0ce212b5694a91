import { Directive } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { StockOrderList } from './stock-order-list';

/** The build or the decompose orders. Its template is `process-order-list.html`. */
@Directive()
export abstract class ProcessOrderList extends StockOrderList {
  protected abstract readonly title: string;
  override readonly options = this.optionsWith({
    text: 'Process',
    color: 'danger',
    run: (order) => this.changeAndLoad(this.processProdTrans(order)),
  });

  protected abstract processProdTrans(order: ProdTrans): Reply;

  protected cancelProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndLoad(this.prodTransService.cancelProdTransList(prodTransId));
  }
}
