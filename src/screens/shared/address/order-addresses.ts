/*
 * Shows the billing address of an order above its shipping address, each in a block that loads by
 * itself from the same order id. The email can be left out of the shipping address only.
 */
import { booleanAttribute, Component, Input } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { ORDER_BILL, ORDER_SHIPPING } from '@app/oms/service/trans-contact-service';
import { AddressBlock } from './address-block';

/** The two addresses of an order, to be read. */
@Component({
  selector: 'order-addresses',
  imports: [AddressBlock],
  template: `
    <address-block heading="Bill Information" [kind]="ORDER_BILL" [owner]="owner" />
    <address-block
      heading="Shipping Information"
      [kind]="ORDER_SHIPPING"
      [owner]="owner"
      [withoutEmail]="withoutShippingEmail"
    />
  `,
})
export class OrderAddresses {
  /** The order's id. */
  @Input({ required: true }) owner: Id;
  @Input({ transform: booleanAttribute }) withoutShippingEmail = false;
  /**
   * A template sees only members of its class, so the imported constants are repeated as fields.
   */
  protected readonly ORDER_BILL = ORDER_BILL;
  protected readonly ORDER_SHIPPING = ORDER_SHIPPING;
}
