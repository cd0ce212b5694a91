import { inject, Injectable } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ActionService } from '@app/core/service/action-service';
import { ShareDataService } from '@app/core/service/share-data-service';
import { fields, Id } from '@app/core/util/fields';
import { asList, asRecord } from '@app/core/util/readers';
import { Contact } from '@app/erp/entity/contact';
import { AddressKind, AddrService } from '@app/erp/service/addr-service';

export const ORDER_BILL: AddressKind = {
  transfType: TypeParam.TRANSFADDR_T_TRANS_BILL,
  type: TypeParam.ADDR_T_TRANS_BILL,
};
export const ORDER_SHIPPING: AddressKind = {
  transfType: TypeParam.TRANSFADDR_T_TRANS_SHIPPING,
  type: TypeParam.ADDR_T_TRANS_SHIPPING,
};

/** An order's bill and shipping addresses, and the contacts from which they are chosen. */
@Injectable({ providedIn: 'root' })
export class TransContactService extends ActionService {
  private readonly _addrService = inject(AddrService);
  private readonly _shareDataService = inject(ShareDataService);

  getProdTransBillContactData = (prodTransId: Id) =>
    this._addrService.getTransfAddrByAttr(prodTransId, ORDER_BILL);
  getProdTransShippingContactData = (prodTransId: Id) =>
    this._addrService.getTransfAddrByAttr(prodTransId, ORDER_SHIPPING);

  /** The contacts of the user's own company. */
  getComContactList = () => this.getComContactListByAttr({ owner: this.owner });

  getComContactListByAttr = (contact: Contact) =>
    this.ask(
      'contact/getComContactList.action',
      asList(Contact),
      fields('contact', contact, ['owner', 'kind']),
    );

  getCustContactListByAttr = (contact: Contact) =>
    this.ask(
      'contact/getCustContactList.action',
      asList(Contact),
      fields('contact', contact, ['owner', 'kind']),
    );

  getCompanyDefaultBillContact = () =>
    this.getComContactListByAttr({
      owner: this.owner,
      kind: TypeParam.CONTACT_K_DEFAULT_BILL,
    });

  getCompanyDefaultShippingContact = () =>
    this.getComContactListByAttr({
      owner: this.owner,
      kind: TypeParam.CONTACT_K_DEFAULT_SHIPPING,
    });

  getContactById = (contactId: Id) =>
    this.ask('contact/getContactById.action', asRecord(Contact), { contactId });

  private get owner(): number {
    return this._shareDataService.userSession.owner;
  }
}
