import { Directive, inject } from '@angular/core';
import { people } from 'ionicons/icons';
import { answer, dataOf, Reply, success } from '@app/core/entity/result';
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
export const addressEditKit = [AddressFields, formKit, kit] as const;

/** One of the two addresses of an order. */
@Directive()
export abstract class OrderAddressEdit extends FormPage<TransfAddr> {
  protected readonly prodTransService = inject(ProdTransService);
  protected readonly transContactService = inject(TransContactService);
  private readonly customerContactService = inject(CustomerContactService);
  private readonly addrService = inject(AddrService);
  protected readonly icons = { people };

  prodTrans!: ProdTrans;
  protected abstract readonly title: string;
  /** The contacts of the buyer; none until one is chosen. */
  protected readonly currContactList = preload((): Reply<Contact[]> => {
    const { transType, toId } = this.prodTrans;
    if (isPurchaseTrans(transType)) return this.transContactService.getComContactList();
    return toId ? this.customerContactService.getCustContactList(toId) : answer([]);
  });

  /** The opener's record. Without one the stored address is read. */
  protected abstract get given(): TransfAddr | undefined;
  protected abstract readStored(): Reply<TransfAddr | null>;
  protected abstract send(addr: TransfAddr): Reply;

  protected async read(): Reply<TransfAddr> {
    const addr = Object.assign(new TransfAddr(), this.given ?? (await dataOf(this.readStored())));
    if (!this.given && addr.addrId) {
      Object.assign(addr, await dataOf(this.addrService.getAddrById(addr.addrId)));
    }
    addr.company ||= this.prodTrans.toName ?? '';
    return success(addr);
  }

  /** The opener's record takes what was saved, since the order's Save posts it again. */
  protected async write(addr: TransfAddr): Reply {
    const result = await this.send(addr);
    if (result.ok && this.given) Object.assign(this.given, addr);
    return result;
  }

  protected form(name: AddressName, addr: TransfAddr): Params {
    const order = fields('prodTrans', this.prodTrans, ['prodTransId', 'frId', 'toId']);
    return { ...order, ...addressForm(name, addr) };
  }

  protected async showContactList(addr: TransfAddr, contacts: Contact[]): Promise<void> {
    if (!contacts.length) return;
    const options = contacts.map(({ contactId, name = '' }) => ({ text: name, value: contactId }));
    const contactId = await this.dialogs.select('Contacts', options);
    if (contactId) await this.loadingContactData(addr, contactId);
  }

  /** A contact without an address changes nothing. */
  private async loadingContactData(addr: TransfAddr, contactId: number): Promise<void> {
    const contact = await this.run(this.transContactService.getContactById(contactId));
    if (!contact?.addrId) return;
    const place = await this.run(this.addrService.getAddrById(contact.addrId));
    if (!place) return;
    const { name, tel = '', mobile = '', email = '' } = contact;
    Object.assign(addr, place, { contact: name, tel, mobile, email });
    this.isEdited = true;
  }
}
