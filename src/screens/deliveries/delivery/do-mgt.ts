/*
 * Serves both directions with one page, whose title and status are set from outside. The status
 * picks the search selector here and the partner name in the base class, so one value keeps the
 * two in step.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { Needed } from '@screens/base/navigation/params';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { DOList } from './do-list';

/** The list of delivery orders or of goods receipts. */
@Component({ selector: 'do-mgt', templateUrl: './do-list.html', imports: [FilterButton, kit] })
export class DOMgt extends DOList {
  title!: Needed<string>;
  status!: Needed<'delivery' | 'goodsReceipt'>;

  protected fetch(query: ProdTransf) {
    const { PRODTRANSF_TYPE_DO_SALES, PRODTRANSF_TYPE_DO_PURCHASE } = ProdTransfService;
    const selector =
      this.status === 'delivery' ? PRODTRANSF_TYPE_DO_SALES : PRODTRANSF_TYPE_DO_PURCHASE;
    const type = TypeParam.PRODTRANSF_T_DO;
    // The type comes after the spread so that it overrides the one in query, and the copy leaves
    // query itself unchanged.
    return this.prodTransfService.searchProdTransfList(selector, { ...query, type });
  }
}
