import { Component } from '@angular/core';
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
  protected readonly selector = ProdTransfService.PRODTRANSF_TYPE_DO_SALES;
  protected readonly status = 'delivery';
  protected readonly partner = 'toName';
}
