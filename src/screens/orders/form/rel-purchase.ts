/*
 * Configures PricedOrderPage for buying from a distributor's supplier. As no terms are configured,
 * locations and classes are offered whenever their lists have entries or failed to load.
 */
import { Component } from '@angular/core';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { OrderFormConfig } from './order-form-config';
import { isOther } from './order-page';
import { orderKit, PricedOrderPage } from './priced-order-page';

/** The form of a distributor's purchase order. */
@Component({
  selector: 'rel-purchase',
  templateUrl: './priced-order-page.html',
  imports: [orderKit],
})
export class RelPurchase extends PricedOrderPage {
  protected readonly config: OrderFormConfig = {
    title: 'Purchase',
    party: 'Supplier',
    selectParty: (order) => this.gotoSelectDistributorSupplier(order),
    isPartyRequired: true,
    lockedOnSubmit: ['amtType'],
  };

  /**
   * Stores the supplier and refreshes the form, but doesn't bring in the supplier's usual pay
   * mode, terms and currency as gotoSelectSupplier does.
   */
  private async gotoSelectDistributorSupplier(order: ProdTrans): Promise<void> {
    const company = await this.navigation.modal('DistributorSupplierSelector');
    if (!isOther(company, order.frId)) return;
    await this.refreshAfter(this.updateCurrPurchaseSupplier(order, company));
  }
}
