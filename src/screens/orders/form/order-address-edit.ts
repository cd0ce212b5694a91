import { Directive, inject } from '@angular/core';
import { answer, mapReply, Reply } from '@app/core/entity/result';
import { fields, Params } from '@app/core/util/fields';
import { CustomerContactService } from '@app/crm/service/customer-contact-service';
import { Contact } from '@app/erp/entity/contact';
import { isPurchaseTrans } from '@app/erp/entity/type-labels';
import { AddrService } from '@app/erp/service/addr-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { TransContactService } from '@app/oms/service/trans-contact-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { AddressFields } from '@screens/shared/address/address-fields';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { addressForm, AddressName } from './order-fields';

/** The imports of the components that share `order-address-edit.html`. */
export const addressKit = [AddressFields, formKit, kit] as const;

/** One of the two addresses of an order. */
@Directive()
export abstract class OrderAddressEdit extends FormPage<TransfAddr> {
  protected readonly prodTransService = inject(ProdTransService);
  private readonly transContactService = inject(TransContactService);
  private readonly customerContactService = inject(CustomerContactService);
  private readonly addrService = inject(AddrService);

  prodTrans!: ProdTrans;
  protected abstract readonly heading: string;
  /** The buyer's contacts that have an address. */
  protected readonly contacts = preload(() => this.readContacts());

  /** The address as it stands on the order. */
  protected abstract get addr(): TransfAddr;

  protected read(): Reply<TransfAddr> {
    const addr = Object.assign(new TransfAddr(), this.addr);
    addr.company ||= this.prodTrans.toName ?? '';
    addr.country ||= this.shareDataService.transProfile.loc;
    return answer(addr);
  }

  protected form(name: AddressName, addr: TransfAddr): Params {
    const order = fields('prodTrans', this.prodTrans, ['prodTransId', 'frId', 'toId']);
    return { ...order, ...addressForm(name, addr) };
  }

  protected showContactList(addr: TransfAddr): Promise<void> {
    const choices = (this.contacts.value ?? []).map((contact) => ({
      text: [contact.name, contact.tel].filter(Boolean).join(' · '),
      run: () => this.fill(addr, contact),
    }));
    return this.dialogs.choose(choices, 'Contacts');
  }

  private readContacts(): Reply<Contact[]> {
    const { transType, toId } = this.prodTrans;
    const contacts = isPurchaseTrans(transType)
      ? this.transContactService.getComContactList()
      : this.customerContactService.getCustContactList(toId);
    return mapReply(contacts, (all) => all.filter(({ addrId }) => addrId));
  }

  private async fill(addr: TransfAddr, contact: Contact): Promise<void> {
    const place = await this.run(this.addrService.getAddrById(contact.addrId));
    const { name, tel = '', mobile = '', email = '' } = contact;
    if (place) Object.assign(addr, place, { contact: name, tel, mobile, email });
  }
}
