/*
 * Lists counter orders and lets them be opened or deleted. A subclass gives the `filter` that
 * picks its orders, and `fetch` adds it to the paged query. `showTable` chooses between two
 * service calls, with or without the resource. A tap and the Edit option both lead to the order
 * screen by default.
 */
import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { BaseEntity } from '@app/core/entity/base-entity';
import { FuncParam } from '@app/core/entity/func-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { NEWEST_FIRST } from '../queries';

/** The counter's orders of one state, the newest first. */
@Directive()
export abstract class CounterOrderList extends ListPage<ProdTrans> {
  private readonly funcService = inject(FuncService);
  protected readonly prodTransService = inject(ProdTransService);
  /**
   * Uses `funcService` as it is initialised, so it has to stay below that field.
   */
  protected showTable = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.RESOURCEMGT);
  protected closeButton = false;
  /** What a tap on a row does. */
  protected open? = (order: ProdTrans) => this.gotoEditProdTrans(order);
  protected abstract readonly filter: Partial<ProdTrans>;

  readonly query = { ...NEWEST_FIRST, size: 10 };
  override readonly options: RowOption<ProdTrans>[] = [
    { text: 'Edit', run: (order) => this.gotoEditProdTrans(order) },
    { text: 'Delete', color: 'danger', run: (order) => this.deleteProdTrans(order) },
  ];

  protected fetch(query: BaseEntity) {
    // `filter` comes last and wins over the same fields in `query`. A subclass sets its fields
    // after those of this class, so `filter` is read here and not in the initializer of `query`,
    // where it would still be undefined.
    const asked = { ...query, ...this.filter };
    return this.showTable
      ? this.prodTransService.getPOSSaleProdTransListWithResource(asked)
      : this.prodTransService.getPOSSaleProdTransList(asked);
  }

  private gotoEditProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.navigation.push('POSOrder', { prodTransId });
  }

  private deleteProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndRefresh(this.prodTransService.deleteProdTransListByStat(prodTransId));
  }
}
