/*
 * Fixes the shared list to incoming goods, with a constant title and status and a search on the
 * purchase side.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { DOList } from './do-list';

@Component({
  selector: 'do-receiving-mgt',
  templateUrl: './do-list.html',
  imports: [FilterButton, kit],
})
export class DOReceivingMgt extends DOList {
  protected readonly title = 'Receiving List';
  protected readonly status = 'goodsReceipt';
  protected readonly partner = 'frName';

  /**
   * The purchase selector has to match status: the inherited partnerName relies on status alone
   * and would name the wrong party if they differed.
   */
  protected fetch(query: ProdTransf) {
    return this.prodTransfService.searchProdTransfList(
      ProdTransfService.PRODTRANSF_TYPE_DO_PURCHASE,
      { ...query, type: TypeParam.PRODTRANSF_T_DO },
    );
  }
}
