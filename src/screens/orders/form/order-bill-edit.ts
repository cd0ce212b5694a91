/*
 * Ties the shared address form to an order's billing address. It gives that form the address that
 * was handed in, a way to read the stored one by the order's id, and a way to send the result.
 */
import { Component } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { addressEditKit, OrderAddressEdit } from './order-address-edit';

/** The form of an order's billing address. */
@Component({
  selector: 'order-bill-edit',
  templateUrl: './order-address-edit.html',
  imports: [addressEditKit],
})
export class OrderBillEdit extends OrderAddressEdit {
  transBillAddr?: TransfAddr;
  protected readonly title = 'Bill Information';

  protected get given(): TransfAddr | undefined {
    return this.transBillAddr;
  }

  /**
   * The reply may hold null, for an order without a billing address.
   */
  protected readStored(): Reply<TransfAddr | null> {
    return this.transContactService.getProdTransBillContactData(this.prodTrans.prodTransId);
  }

  protected send(addr: TransfAddr): Reply {
    return this.prodTransService.saveProdTransBillInfo(this.form('transBillAddr', addr));
  }
}
