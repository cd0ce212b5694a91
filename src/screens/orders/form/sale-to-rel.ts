import { Component } from '@angular/core';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { OrderFormConfig } from './order-form-config';
import { orderKit, PricedOrderPage } from './priced-order-page';

/** The form of a sale to a related company. */
@Component({
  selector: 'sale-to-rel',
  templateUrl: './priced-order-page.html',
  imports: [orderKit],
})
export class SaleToRel extends PricedOrderPage {
  protected readonly config: OrderFormConfig = {
    title: 'Sale To Relation',
    party: 'Customer',
    selectParty: (order) => this.gotoSelectPartner(order),
    lineName: 'prodName',
    lockedOnSubmit: ['payType', 'dueDate', 'termDays'],
  };

  private async gotoSelectPartner(order: ProdTrans): Promise<void> {
    const company = await this.navigation.modal('PartnerSelector');
    await this.updateCurrSalesCustomer(order, company);
  }
}
