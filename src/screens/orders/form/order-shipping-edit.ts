/*
 * Supplies the shipping side of the address form that OrderAddressEdit runs: the address handed
 * in, the request that reads the stored one and the request that saves it.
 */
import { Component } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { addressEditKit, OrderAddressEdit } from './order-address-edit';

/** The form of an order's shipping address. */
@Component({
  selector: 'order-shipping-edit',
  templateUrl: './order-address-edit.html',
  imports: [addressEditKit],
})
export class OrderShippingEdit extends OrderAddressEdit {
  /**
   * Stays undefined when the form is opened with prodTrans alone, as PricedOrderPage does.
   */
  transShippingAddr?: TransfAddr;
  protected readonly title = 'Shipping Information';

  protected get given(): TransfAddr | undefined {
    return this.transShippingAddr;
  }

  protected readStored(): Reply<TransfAddr | null> {
    return this.transContactService.getProdTransShippingContactData(this.prodTrans.prodTransId);
  }

  /**
   * PricedOrderPage uses the same 'transShippingAddr' name when it sends the whole order.
   */
  protected send(addr: TransfAddr): Reply {
    return this.prodTransService.saveProdTransShippingInfo(this.form('transShippingAddr', addr));
  }
}
