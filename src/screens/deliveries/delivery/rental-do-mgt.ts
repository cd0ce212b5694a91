/*
 * Adapts the general delivery order list to rental contracts. The inherited list drives everything
 * and shares its template; this class only hands it a title, a status and the three requests that
 * differ, all sent through the rental service.
 */
import { Component, inject } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { RentalTransfService } from '@app/oas/service/rental-transf-service';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { DOList } from './do-list';

/** The delivery orders of rental contracts. */
@Component({
  selector: 'rental-do-mgt',
  templateUrl: './do-list.html',
  imports: [FilterButton, kit],
})
export class RentalDOMgt extends DOList {
  private readonly rentalTransfService = inject(RentalTransfService);

  protected readonly title = 'Rental DO List';
  protected readonly status = 'delivery';

  protected fetch(query: ProdTransf) {
    return this.rentalTransfService.getRentalContractDOList(query);
  }

  /**
   * Returns the reply without waiting for it or judging it, as the other two requests do, so that
   * is left to the caller.
   */
  protected override cancel(prodTransfId: Id) {
    return this.rentalTransfService.cancelRentalDOList(prodTransfId);
  }

  protected override delete(prodTransfId: Id) {
    return this.rentalTransfService.deleteProdTransfList(prodTransfId);
  }
}
