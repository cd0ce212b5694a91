/*
 * Fills a product picker with products fetched by type, and leaves the searching and choosing to
 * ProdPicker.
 */
import { Component, inject } from '@angular/core';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { ListSearch } from '@screens/shared/list/list-search';
import { kit } from '@screens/shared/page/kit';
import { ProdPicker } from '@screens/shared/product/prod-picker';

/** Chooses the product of a filter, always from the server's list. */
@Component({
  selector: 'prod-filter',
  templateUrl: './prod-filter.html',
  imports: [kit, ListSearch],
})
export class ProdFilter extends ProdPicker {
  private readonly prodService = inject(ProdService);

  protected override fetch(query: Prod) {
    // prodDataType is read at each fetch, so a change to it takes effect with the next load.
    return this.prodService.getProdListByType(query, this.prodDataType);
  }
}
