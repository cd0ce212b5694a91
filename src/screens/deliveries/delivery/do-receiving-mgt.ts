import { Component } from '@angular/core';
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
  protected readonly selector = ProdTransfService.PRODTRANSF_TYPE_DO_PURCHASE;
  protected readonly status = 'goodsReceipt';
  protected readonly partner = 'frName';
}
