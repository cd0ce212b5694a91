import { Component, inject } from '@angular/core';
import { answer, dataOf, mapReply, Reply } from '@app/core/entity/result';
import { fields, Id } from '@app/core/util/fields';
import { CustomerContactService } from '@app/crm/service/customer-contact-service';
import { AddressLinePipe } from '@app/erp/util/pipes';
import { RentalContract } from '@app/oas/entity/rental-contract';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { RentalContractItmService } from '@app/oas/service/rental-contract-itm-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { contactParams, DEVICE_CONTACT, SiteContacts } from '../site-contacts';
import { ItemFields } from './item-fields';

const DEVICE_FIELDS = [
  'rentalContractInstallItmId',
  'rentalContractId',
  'rentalContractItmId',
  'prodId',
  'prodName',
  'qtyProd',
  'qtyDly',
  'prodRef',
  'prodBrand',
  'prodCode',
  'prodSerialNum',
  'prodModel',
  'rmk',
] satisfies (keyof RentalContractInstallItm)[];

/** Says which of a contract's products stands at which of the customer's sites. */
@Component({
  selector: 'rental-contract-install-itm-edit',
  templateUrl: './rental-contract-install-itm-edit.html',
  imports: [AddressLinePipe, DetailLine, ItemFields, formKit, kit],
  providers: [SiteContacts],
})
export class RentalContractInstallItmEdit extends FormPage<RentalContractInstallItm> {
  private readonly service = inject(RentalContractItmService);
  private readonly customerContactService = inject(CustomerContactService);
  private readonly siteContacts = inject(SiteContacts);

  currRentalContract!: Needed<RentalContract>;
  /** Missing for a new device. */
  currRentalContractInstallItm?: RentalContractInstallItm;

  /** A device keeps a copy of its contact, not the id, so none is chosen at first. */
  protected currContactId: Id;
  /** The site contact: the stored one, until another is chosen. */
  protected currContactAddr = new TransfAddr();
  protected readonly currContactList = preload(() => this.loadingCustContactData());
  protected readonly currRentalContractItmProdList = preload(() =>
    this.loadingRentalContractItmProdListData(),
  );

  protected async read(): Reply<RentalContractInstallItm> {
    const device = this.currRentalContractInstallItm;
    if (!device) return answer(new RentalContractInstallItm());
    const site = this.siteContacts.read(DEVICE_CONTACT, device.rentalContractInstallItmId);
    this.currContactAddr = await dataOf(site);
    return this.service.getRentalContractInstallItmByAttr(device);
  }

  /** The choice turns back if the contact's address can't be loaded. */
  async changeCurrContact(contactId: Id): Promise<void> {
    const contact = this.currContactList.value?.find((one) => one.contactId === contactId);
    if (!contact) return;
    const former = this.currContactId;
    this.currContactId = contactId;
    const site = await this.siteContacts.withAddress(contact);
    if (site) this.currContactAddr = { ...site, company: contact.text1 ?? '' };
    else this.currContactId = former;
  }

  changeCurrRentalContractProd(device: RentalContractInstallItm, rentalContractItmId: Id): void {
    const products = this.currRentalContractItmProdList.value;
    const product = products?.find((one) => one.rentalContractItmId === rentalContractItmId);
    if (!product) return;
    const { prodId, prodName, prodBrand, prodModel } = product;
    Object.assign(device, { rentalContractItmId, prodId, prodName, prodBrand, prodModel });
  }

  protected write(device: RentalContractInstallItm): Reply {
    device.rentalContractId = this.currRentalContract.rentalContractId;
    const params = {
      ...fields('rentalContractInstallItm', device, DEVICE_FIELDS),
      ...contactParams(this.currContactAddr, 'levl'),
    };
    return device.rentalContractInstallItmId
      ? this.service.updateRentalContractInstallItm(params)
      : this.service.createRentalContractInstallItm(params);
  }

  private loadingRentalContractItmProdListData() {
    const { rentalContractId } = this.currRentalContract;
    return this.service.getRentalContractItmProdList({ rentalContractId });
  }

  private loadingCustContactData() {
    const { toId: owner } = this.currRentalContract;
    const contacts = owner
      ? this.customerContactService.getCustContactListWithAddrVal({ owner })
      : answer([]);
    return mapReply(contacts, (rows) =>
      rows.map((row) => ({ ...row, label: [row.name, row.text1].filter(Boolean).join(' - ') })),
    );
  }
}
