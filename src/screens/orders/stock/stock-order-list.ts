/*
 * Holds what the transfer, build and decompose lists share: the query, the row options and the
 * path from a draft to its form. A subclass supplies the kind, the editor and the calls that
 * create and cancel, and passes its own processing option to optionsWith.
 */
import { Directive, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { isProdTransEditable, isProdTransPrcoessable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { endingOptions } from '@screens/shared/document/ending-options';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

/** The imports of these lists. */
export const stockOrderListKit = [AddButton, FilterButton, kit] as const;

/** The company's transfer, build or decompose orders, the newest first. */
@Directive()
export abstract class StockOrderList extends ListPage<ProdTrans, void, ProdTrans> {
  protected readonly prodTransService = inject(ProdTransService);

  protected abstract readonly transType: number;
  protected abstract readonly editor: 'TransferToRel' | 'ProdBuild' | 'ProdDecompose';
  /**
   * The transType is left out because a subclass sets its fields only after these initialisers
   * have run; fetch adds it.
   */
  readonly query = Object.assign(new ProdTrans(), {
    size: 10,
    ordering: ' prodTrans.transDate DESC ',
  });
  protected readonly day = ({ transDate }: ProdTrans) => getDisplayDayFromDB(transDate);

  protected abstract createDraft(): Reply<ProdTrans>;
  protected abstract cancelProdTrans(order: ProdTrans): Promise<void>;

  protected fetch(query: ProdTrans) {
    return this.prodTransService.searchProdTransList({ ...query, transType: this.transType });
  }

  /** The options of a row, given the one that moves the goods. */
  protected optionsWith(process: RowOption<ProdTrans>): RowOption<ProdTrans>[] {
    // In the second option show comes after the spread, so isProdTransPrcoessable replaces any
    // condition the given option brings.
    return [
      { text: 'Edit', show: isProdTransEditable, run: (order) => this.gotoEditProdTrans(order) },
      { ...process, show: isProdTransPrcoessable },
      ...endingOptions({
        // The arrow function looks the method up when the option runs, so the subclass's
        // cancelProdTrans is the one called.
        cancel: (order) => this.cancelProdTrans(order),
        delete: (order) => this.deleteProdTrans(order),
      }),
    ];
  }

  async gotoNewOrder(): Promise<void> {
    const draft = await this.run(this.createDraft());
    // Without a draft there is no id to open, so the list simply stays.
    if (draft) await this.gotoEditProdTrans(draft, true);
  }

  private gotoEditProdTrans({ prodTransId }: ProdTrans, isNew = false): Promise<void> {
    // Only the id is handed over, not the order, and isNew is true just for a fresh draft.
    return this.navigation.push(this.editor, { prodTransId, isNew });
  }

  private deleteProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndLoad(this.prodTransService.deleteProdTransListByStat(prodTransId));
  }
}
