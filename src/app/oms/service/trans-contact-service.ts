import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { ShareDataService } from '@app/core/service/share-data-service';
import { fields, Id } from '@app/core/util/fields';
import { asList, asRecord } from '@app/core/util/readers';
import { Contact } from '@app/erp/entity/contact';
import { AddressKind, AddrService } from '@app/erp/service/addr-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';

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
export class TransContactService {
  private readonly _requestService = inject(RequestService);
  private readonly _addrService = inject(AddrService);
  private readonly _shareDataService = inject(ShareDataService);

  getProdTransBillContactData(prodTransId: Id): Reply<TransfAddr | null> {
    return this._addrService.getTransfAddrByAttr(prodTransId, ORDER_BILL);
  }

  getProdTransShippingContactData(prodTransId: Id): Reply<TransfAddr | null> {
    return this._addrService.getTransfAddrByAttr(prodTransId, ORDER_SHIPPING);
  }

  /** The contacts of the user's own company. */
  getComContactList(): Reply<Contact[]> {
    return this.getComContactListByAttr({ owner: this.owner });
  }

  getComContactListByAttr(contact: Contact): Reply<Contact[]> {
    return this._requestService.requestByPostWithToken({
      url: 'contact/getComContactList.action',
      params: fields('contact', contact, ['owner', 'kind']),
      read: asList(Contact),
    });
  }

  getCustContactListByAttr(contact: Contact): Reply<Contact[]> {
    return this._requestService.requestByPostWithToken({
      url: 'contact/getCustContactList.action',
      params: fields('contact', contact, ['owner', 'kind']),
      read: asList(Contact),
    });
  }

  getCompanyDefaultBillContact(): Reply<Contact[]> {
    return this.getComContactListByAttr({
      owner: this.owner,
      kind: TypeParam.CONTACT_K_DEFAULT_BILL,
    });
  }

  getCompanyDefaultShippingContact(): Reply<Contact[]> {
    return this.getComContactListByAttr({
      owner: this.owner,
      kind: TypeParam.CONTACT_K_DEFAULT_SHIPPING,
    });
  }

  getContactById(contactId: Id): Reply<Contact> {
    return this._requestService.requestByPostWithToken({
      url: 'contact/getContactById.action',
      params: { contactId },
      read: asRecord(Contact),
    });
  }

  private get owner(): number {
    return this._shareDataService.userSession.owner;
  }
}
