/*
 * Lists the sales made of service orders and lets a row be cancelled or deleted. Reading and
 * cancelling go through the rental sales service, while deleting goes through the service for
 * product transactions. Cancelling changes the one row and deleting loads the list again, so only
 * the delete needs a new fetch to show its effect.
 */
import { Component, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { RentalSalesService } from '@app/oas/service/rental-sales-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ListPage } from '@screens/base/list/list-page';
import { endingOptions } from '@screens/shared/document/ending-options';
import { OrderTitle } from '@screens/shared/document/order-title';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

/** The sales that the server has made of service orders, the newest first. */
@Component({
  selector: 'rental-sales-mgt',
  templateUrl: './rental-sales-mgt.html',
  imports: [FilterButton, kit, OrderTitle],
})
export class RentalSalesMgt extends ListPage<ProdTrans, void, ProdTrans> {
  private readonly rentalSalesService = inject(RentalSalesService);
  private readonly prodTransService = inject(ProdTransService);

  readonly query = Object.assign(new ProdTrans(), {
    size: 10,
    ordering: ' prodTrans.transDate DESC ',
  });

  /**
   * Which of the two steps a row offers is left to endingOptions. The arrow functions keep this
   * bound to the page, so the private methods below can be called from there.
   */
  override readonly options = endingOptions({
    cancel: (order) => this.cancelProdTrans(order),
    delete: (order) => this.deleteProdTrans(order),
  });
  /**
   * Shows the same date by which the query sorts, so the days run in the order of the rows.
   */
  protected readonly day = ({ transDate }: ProdTrans) => getDisplayDayFromDB(transDate);
  /**
   * Held as a field so that the template can use the status too, beside the cancel step below.
   */
  protected readonly TRANS_CANCEL = StatusParam.TRANS_CANCEL;

  protected fetch(query: ProdTrans) {
    return this.rentalSalesService.getRentalServiceSalesList(query);
  }

  protected gotoOrderDetail({ prodTransId }: ProdTrans): Promise<void> {
    return this.navigation.push('RentalSalesDetail', { prodTransId });
  }

  private cancelProdTrans(order: ProdTrans): Promise<void> {
    const reply = this.rentalSalesService.cancelRentalSalesList(order.prodTransId);
    // The last argument holds the fields that the cancel changes in the row, so its new status
    // shows without loading the list.
    return this.change(order, reply, { stat: this.TRANS_CANCEL });
  }

  private deleteProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    // A deleted sale has to leave the list, which a change to its fields could not do, so the list
    // is loaded again.
    return this.changeAndLoad(this.prodTransService.deleteProdTransListByStat(prodTransId));
  }
}
