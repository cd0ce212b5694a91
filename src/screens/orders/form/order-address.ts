/*
 * Fills an order's address block with a default from the contacts of the party in the order's
 * `toId`, and carries a changed warehouse over a reload. On each load `onLoaded` merges the
 * warehouse in the form into the incoming address before the base class takes it over, so that
 * merge must come first. `findDefault` always gives an address, if need be an empty one.
 */
import { Component, inject, Input } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ORDER_BILL, TransContactService } from '@app/oms/service/trans-contact-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { AddressBlock, addressKit } from '@screens/shared/address/address-block';

/** An address in an order's form. Until the order has its own, the buyer's default is offered. */
@Component({
  selector: 'order-address',
  imports: addressKit,
  templateUrl: '../../shared/address/address-block.html',
  styleUrl: '../../shared/address/address-block.css',
})
export class OrderAddress extends AddressBlock {
  private readonly transContactService = inject(TransContactService);
  @Input({ required: true }) order!: ProdTrans;

  private storedWarehouseId?: number;

  /** A warehouse that was chosen but isn't saved yet outlasts a reload. */
  protected override onLoaded(addr: TransfAddr): void {
    // Stored 3, chosen 5: a reload that brings 3 keeps 5, but remembers 3 as stored. A choice
    // equal to the stored warehouse gives way to what the reload brings.
    const { warehouseId: stored } = addr;
    const chosen = this.addr?.warehouseId;
    if (chosen && chosen !== this.storedWarehouseId) addr.warehouseId = chosen;
    this.storedWarehouseId = stored;
    super.onLoaded(addr);
  }

  protected override async findDefault(): Promise<TransfAddr> {
    const { transContactService: service } = this;
    const { toId: owner } = this.order;
    const { CONTACT_K_DEFAULT_BILL, CONTACT_K_DEFAULT_SHIPPING } = TypeParam;
    const kind = this.kind === ORDER_BILL ? CONTACT_K_DEFAULT_BILL : CONTACT_K_DEFAULT_SHIPPING;
    const isOwn = owner === this.shareDataService.userSession.owner;
    const contacts = isOwn ? service.getComContactListByAttr : service.getCustContactListByAttr;
    // The method was taken off the service, so `call` gives it back its `this`. Without an owner
    // nothing is asked.
    const found = owner && (await contacts.call(service, { owner, kind })).data?.[0];
    if (!found) return new TransfAddr();
    const { name: contact, tel, mobile, email, addrId } = found;
    return this.locate({ contact, tel, mobile, email, addrId });
  }
}
