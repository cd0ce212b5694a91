import { TypeParam } from '@app/core/entity/type-param';
import { getAddrDataInLine, getAddrOnPaper } from '@app/erp/entity/address-text';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Call } from '@server/channel/call';
import { saveAddress } from '@server/documents/addresses';
import { ExtraKey } from '@server/documents/extras';
import { transfAddrs } from '@server/documents/tables';
import { nonEmpty } from '@server/documents/wording';

/**
 * Replaces a site contact with the one that the form carries, if it carries one. Some forms call
 * the floor "level". Call it inside `editDocument`.
 */
export function savePostedContact(call: Call, key: ExtraKey): void {
  const posted = call.record(transfAddrs, 'contactAddr');
  if (!Object.keys(posted).length) return;
  const levl = posted.levl ?? call.text('contactAddr.level');
  saveAddress(call.store, key, { ...posted, levl, warehouseId: 0 });
}

/** Where a contract's site contact is stored. */
export function contractContactKey(rentalContractId: number): ExtraKey {
  return { type: TypeParam.TRANSFADDR_T_RENTAL_CONTRACT_CONTACT, owner: rentalContractId };
}

/** Where a device's site contact is stored. */
export function deviceContactKey(rentalContractInstallItmId: number): ExtraKey {
  const type = TypeParam.TRANSFADDR_T_RENTAL_CONTRACT_INSTALL_CONTACT;
  return { type, owner: rentalContractInstallItmId };
}

/** Where a service order's site contact is stored. */
export function serviceContactKey(rentalServiceId: number): ExtraKey {
  return { type: TypeParam.TRANSFADDR_T_RENTAL_SERVICE_CONTACT, owner: rentalServiceId };
}

/** Where a device stands, in one line. The department tells two equal ones apart. */
export function placeOf(site?: TransfAddr): string {
  return nonEmpty(site?.company, getAddrDataInLine(site)).join(', ');
}

/** Adds the name of a device's site contact, and where it stands. */
export function withSiteContact<D extends RentalContractInstallItm>(device: D, site?: TransfAddr) {
  return { ...device, contactName: site?.contact ?? '', contactAddrVal: placeOf(site) };
}

/** A site contact as a paper shows it under the customer's name. */
export function siteLines(site?: TransfAddr): string[] {
  return site
    ? nonEmpty(site.company, site.contact, getAddrOnPaper(site), site.tel || site.mobile)
    : [];
}
