/*
 * Edits one installed device of a contract together with the contact at its site. Reading yields
 * the two as a pair, and a choice of product or contact copies values into that pair instead of
 * linking to the chosen row. Saving flattens the pair into one set of parameters. The contract on
 * the screen supplies the products and customer contacts to choose from, and the contract id that
 * is stored.
 */
import { Component, inject } from '@angular/core';
import { answer, dataOf, mapReply, Reply, success } from '@app/core/entity/result';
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
import { contactOf, contactParams, DEVICE_CONTACT, SiteContacts } from '../site-contacts';
import { ItemFields } from './item-fields';

/**
 * The names that write hands to fields. The satisfies clause checks each of them against the
 * entity, so renaming a property there without changing it here fails to compile.
 */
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

/**
 * The form edits both as one record, though they are read by separate requests and merged again in
 * write.
 */
interface InstalledDevice {
  device: RentalContractInstallItm;
  /** The stored one, until another is chosen. */
  contact: TransfAddr;
}

/** Says which of a contract's products stands at which of the customer's sites. */
@Component({
  selector: 'rental-contract-install-itm-edit',
  templateUrl: './rental-contract-install-itm-edit.html',
  imports: [AddressLinePipe, DetailLine, ItemFields, formKit, kit],
  providers: [SiteContacts],
})
export class RentalContractInstallItmEdit extends FormPage<InstalledDevice> {
  private readonly service = inject(RentalContractItmService);
  private readonly customerContactService = inject(CustomerContactService);
  private readonly siteContacts = inject(SiteContacts);

  currRentalContract!: Needed<RentalContract>;
  /** Missing for a new device. */
  currRentalContractInstallItm?: RentalContractInstallItm;

  /** A device keeps a copy of its contact, not the id, so none is chosen at first. */
  protected currContactId: Id;
  /**
   * Both loaders get a function because currRentalContract has no initialiser: it is filled from
   * outside, and the function reads it only when it runs.
   */
  protected readonly currContactList = preload(() => this.loadingCustContactData());
  protected readonly currRentalContractItmProdList = preload(() =>
    this.loadingRentalContractItmProdListData(),
  );

  protected async read(): Reply<InstalledDevice> {
    const given = this.currRentalContractInstallItm;
    if (!given) {
      // A new device starts with a blank contact as well, so the form finds both halves of the
      // pair.
      return this.begin({ device: new RentalContractInstallItm(), contact: new TransfAddr() });
    }
    // Neither request needs the other's answer, so they run side by side. The contact is found by
    // the id of the device together with DEVICE_CONTACT.
    const [device, contact] = await Promise.all([
      dataOf(this.service.getRentalContractInstallItmByAttr(given)),
      dataOf(this.siteContacts.read(DEVICE_CONTACT, given.rentalContractInstallItmId)),
    ]);
    return success({ device, contact });
  }

  /**
   * An id that is not in the list, or a list that has not loaded yet, leaves the device as it is.
   */
  async changeCurrContact(installed: InstalledDevice, contactId: Id): Promise<void> {
    const person = this.currContactList.value?.find((one) => one.contactId === contactId);
    if (!person) return;
    this.currContactId = contactId;
    // The contact has to be replaced before addAddress is called, which gets the whole pair and
    // would otherwise find the former contact in it.
    installed.contact = contactOf(person, person.text1);
    await this.needs(() => this.siteContacts.addAddress(installed));
  }

  changeCurrRentalContractProd(device: RentalContractInstallItm, rentalContractItmId: Id): void {
    const products = this.currRentalContractItmProdList.value;
    const product = products?.find((one) => one.rentalContractItmId === rentalContractItmId);
    if (!product) return;
    const { prodId, prodName, prodBrand, prodModel } = product;
    Object.assign(device, { rentalContractItmId, prodId, prodName, prodBrand, prodModel });
  }

  protected write({ device, contact }: InstalledDevice): Reply {
    const { rentalContractId } = this.currRentalContract;
    // The contract id is spread last, so the contract on the screen wins over an id that the
    // device may carry.
    const params = {
      ...fields('rentalContractInstallItm', { ...device, rentalContractId }, DEVICE_FIELDS),
      ...contactParams(contact, 'levl'),
    };
    // An id that is unset or 0 means that the device has not been stored yet.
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
    // A contract without a customer gets an empty list, and no request is made.
    const contacts = owner
      ? this.customerContactService.getCustContactListWithAddrVal({ owner })
      : answer([]);
    // Copies each row and adds the text to choose by. A name 'Ann' with text1 'Store' becomes 'Ann
    // - Store'; if text1 is empty, the filter drops it and 'Ann' stands alone without a dash.
    return mapReply(contacts, (rows) =>
      rows.map((row) => ({ ...row, label: [row.name, row.text1].filter(Boolean).join(' - ') })),
    );
  }
}
