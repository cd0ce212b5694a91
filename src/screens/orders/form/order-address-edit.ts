/*
 * Edits one of an order's two addresses, chosen by a flag that also sets the title, the kind that
 * is read and the request that saves it. Reading prefers the address stored with the order and
 * falls back to the buyer's usual one. The user can also pick a contact, whose address and numbers
 * are copied into the form. Nothing reaches the server until the form is saved.
 */
import { Component, inject } from '@angular/core';
import { people } from 'ionicons/icons';
import { answer, Reply, success } from '@app/core/entity/result';
import { fields } from '@app/core/util/fields';
import { CustomerContactService } from '@app/crm/service/customer-contact-service';
import { Contact } from '@app/erp/entity/contact';
import { isPurchaseTrans } from '@app/erp/entity/type-labels';
import { AddrService } from '@app/erp/service/addr-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { OrderAddressReader } from '@app/oms/service/order-address-reader';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import {
  ORDER_BILL,
  ORDER_SHIPPING,
  TransContactService,
} from '@app/oms/service/trans-contact-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { UserChanges } from '@screens/base/page/user-changes';
import { AddressFields } from '@screens/shared/address/address-fields';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { addressForm } from './order-fields';

/** The form of an order's billing address or of its shipping address. */
@Component({
  selector: 'order-address-edit',
  templateUrl: './order-address-edit.html',
  imports: [AddressFields, formKit, kit],
})
export class OrderAddressEdit extends FormPage<TransfAddr> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly transContactService = inject(TransContactService);
  private readonly customerContactService = inject(CustomerContactService);
  private readonly addrService = inject(AddrService);
  private readonly orderAddressReader = inject(OrderAddressReader);
  protected readonly icons = { people };
  protected override readonly changes = new UserChanges(['contact', 'tel', 'mobile', 'email']);

  prodTrans!: Needed<ProdTrans>;
  /** Whether it is the billing address. */
  isBill!: Needed<boolean>;
  /** The contacts of the buyer; none until one is chosen. */
  protected readonly currContactList = preload((): Reply<Contact[]> => {
    // In a purchase the buyer is the user's own company, so its own contacts are offered. In a
    // sale they are the customer's, and without a customer the list is empty and no request is
    // made.
    const { transType, toId } = this.prodTrans;
    if (isPurchaseTrans(transType)) return this.transContactService.getComContactList();
    return toId ? this.customerContactService.getCustContactList(toId) : answer([]);
  });

  protected get title(): string {
    return this.isBill ? 'Bill Information' : 'Shipping Information';
  }

  protected async read(): Reply<TransfAddr> {
    const { prodTransId, toId, toName = '' } = this.prodTrans;
    const kind = this.isBill ? ORDER_BILL : ORDER_SHIPPING;
    // The usual address is looked up only if the order has none of its own, so an address once
    // saved isn't replaced by a later change to the buyer's.
    const own = await this.orderAddressReader.find(prodTransId, kind);
    const addr = own ?? (await this.orderAddressReader.findUsual(toId, kind));
    // `||` also fills in the buyer's name where the company is an empty string, which `??` would
    // leave blank.
    return success({ ...addr, company: addr.company || toName });
  }

  protected write(addr: TransfAddr): Reply {
    // Only the ids of the order and its parties are sent along, so saving an address can't
    // overwrite other data of the order with old values.
    const order = fields('prodTrans', this.prodTrans, ['prodTransId', 'frId', 'toId']);
    if (this.isBill) {
      // The two kinds differ in the prefix of their form fields as well as in the request, so both
      // must be changed together.
      const bill = addressForm('transBillAddr', addr);
      return this.prodTransService.saveProdTransBillInfo({ ...order, ...bill });
    }
    const shipping = addressForm('transShippingAddr', addr);
    return this.prodTransService.saveProdTransShippingInfo({ ...order, ...shipping });
  }

  protected async showContactList(addr: TransfAddr, contacts: Contact[]): Promise<void> {
    // An empty list would open a dialog with nothing to choose.
    if (!contacts.length) return;
    const options = contacts.map(({ contactId, name = '' }) => ({ text: name, value: contactId }));
    const contactId = await this.dialogs.select('Contacts', options);
    // Leaving the dialog without a choice keeps the form as it is.
    if (contactId) await this.loadingContactData(addr, contactId);
  }

  /** A contact without an address changes nothing. */
  private async loadingContactData(addr: TransfAddr, contactId: number): Promise<void> {
    const contact = await this.run(this.transContactService.getContactById(contactId));
    // The address is a second request that needs this id. Returning before anything is assigned
    // means that a contact is taken over completely or not at all.
    if (!contact?.addrId) return;
    const place = await this.run(this.addrService.getAddrById(contact.addrId));
    if (!place) return;
    // The defaults are needed: an undefined number would leave the form without a value, while an
    // empty text clears what the previous contact had.
    const { name, tel = '', mobile = '', email = '' } = contact;
    // Fills the form's own object in place, so the fields show the new values. The contact's
    // details come last and win over fields of the same name in the address.
    Object.assign(addr, place, { contact: name, tel, mobile, email });
    // These values were set by code and not typed, so the form is marked as edited by hand, and
    // only once something was filled in.
    this.isEdited = true;
  }
}
