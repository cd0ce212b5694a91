/*
 * Fixes the shared list to outgoing goods, with a constant title and status and a search on the
 * sales side.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { DOList } from './do-list';

@Component({
  selector: 'do-shipping-mgt',
  templateUrl: './do-list.html',
  imports: [FilterButton, kit],
})
export class DOShippingMgt extends DOList {
  protected readonly title = 'Shipping List';
  protected readonly status = 'delivery';
  protected readonly partner = 'toName';

  /**
   * The sales selector belongs with the 'delivery' status, which makes partnerName return toName.
   * The fixed type stands last so that query can't override it.
   */
  protected fetch(query: ProdTransf) {
    return this.prodTransfService.searchProdTransfList(ProdTransfService.PRODTRANSF_TYPE_DO_SALES, {
      ...query,
      type: TypeParam.PRODTRANSF_T_DO,
    });
  }
}
