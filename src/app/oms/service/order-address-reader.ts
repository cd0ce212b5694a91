import { inject, Injectable } from '@angular/core';
import { dataOf } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Id } from '@app/core/util/fields';
import { AddressKind, AddrService } from '@app/erp/service/addr-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { ORDER_BILL, TransContactService } from './trans-contact-service';

/** Puts an order's bill or shipping address together, which the server stores in several records. */
@Injectable({ providedIn: 'root' })
export class OrderAddressReader {
  private readonly addrService = inject(AddrService);
  private readonly transContactService = inject(TransContactService);
  private readonly shareDataService = inject(ShareDataService);

  /** Undefined until the order has such an address of its own. */
  async find(prodTransId: Id, kind: AddressKind): Promise<TransfAddr | undefined> {
    const { getProdTransBillContactData, getProdTransShippingContactData } =
      this.transContactService;
    const read =
      kind === ORDER_BILL ? getProdTransBillContactData : getProdTransShippingContactData;
    const stored = await dataOf(read(prodTransId));
    return stored ? this.locate(stored) : undefined;
  }

  /** That of the buyer's usual contact, which is offered to an order without one of its own. */
  async findUsual(buyer: Id, addressKind: AddressKind): Promise<TransfAddr> {
    const { transContactService: service } = this;
    const isOwn = buyer === this.shareDataService.userSession.owner;
    const kind =
      addressKind === ORDER_BILL
        ? TypeParam.CONTACT_K_DEFAULT_BILL
        : TypeParam.CONTACT_K_DEFAULT_SHIPPING;
    const listed = isOwn ? service.getComContactListByAttr : service.getCustContactListByAttr;
    const found = buyer ? (await listed({ owner: buyer, kind })).data?.[0] : undefined;
    if (!found) return new TransfAddr();
    const { name: contact, tel, mobile, email, addrId } = found;
    return this.locate({ contact, tel, mobile, email, addrId });
  }

  /** Adds the postal address, which may have been deleted. */
  private async locate(contact: Partial<TransfAddr>): Promise<TransfAddr> {
    const place = contact.addrId && (await this.addrService.getAddrById(contact.addrId)).data;
    return Object.assign(new TransfAddr(), contact, place);
  }
}
