/*
 * Turns partly filled contract lines and devices into server requests and picks the reader for
 * each reply. The field lists at the top are built from one another, so that creating and updating
 * the same kind of line send the same values, the update adding the line's id. Machine lines and
 * products share one entity and one prefix, while installed devices have their own. Writing a
 * device and asking for pending readings take ready-made parameters, which pass through unchanged.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { RATE_FIELDS } from '../entity/machine-line';
import { RentalContractInstallItm } from '../entity/rental-contract-install-itm';
import { RentalContractItm } from '../entity/rental-contract-itm';

/**
 * `as const` keeps the names as literal types instead of widening them to `string`, and the lists
 * below that spread this one inherit that.
 */
const NAMES = ['prodId', 'prodName', 'prodBrand', 'prodModel'] as const;
/**
 * The line's own id is missing on purpose of use: a create has none yet, and the update puts it in
 * front.
 */
const LINE_FIELDS = ['rentalContractId', ...NAMES, ...RATE_FIELDS] as const;
/**
 * These are the machine line's fields plus `rentalContractItmIdParId` and `prodRef`. A product
 * sent with `LINE_FIELDS` would lose both.
 */
const PRODUCT_FIELDS = [
  'rentalContractId',
  'rentalContractItmIdParId',
  ...NAMES,
  'prodRef',
  ...RATE_FIELDS,
] as const;
const LINE_KEYS = ['rentalContractItmId', 'rentalContractId', 'prodId'] as const;
/**
 * Differs from `LINE_KEYS` only in its first key, since a device is found by
 * `rentalContractInstallItmId` and not by a line id.
 */
const DEVICE_KEYS = ['rentalContractInstallItmId', 'rentalContractId', 'prodId'] as const;
/**
 * The owner-wide device searches can also be narrowed by `toId` and a period; the other device
 * lists take the keys and paging only.
 */
const DEVICE_SEARCH = [...DEVICE_KEYS, 'toId', ...PERIOD_AND_PAGING] as const;

/** The machine lines of rental contracts, the products under them, and the installed devices. */
@Injectable({ providedIn: 'root' })
export class RentalContractItmService extends ActionService {
  /**
   * The spread hands `fields` a new, mutable array. A tuple declared `as const` is readonly and
   * can't be assigned to a mutable array type.
   */
  createRentalContractItm = (line: Partial<RentalContractItm>) =>
    this.ask(
      'rental/createRentalContractItm.action',
      asOutcome,
      fields('rentalContractItm', line, [...LINE_FIELDS]),
    );

  /**
   * Shares `LINE_FIELDS` with the create, so a field added there is sent by both calls, and one
   * left out of it reaches the server by neither.
   */
  updateRentalContractItm = (line: Partial<RentalContractItm>) =>
    this.ask(
      'rental/updateRentalContractItm.action',
      asOutcome,
      fields('rentalContractItm', line, ['rentalContractItmId', ...LINE_FIELDS]),
    );

  /**
   * The entity and prefix are those of a machine line; the action and the two extra fields are
   * what set a product apart.
   */
  createRentalContractItmProd = (line: Partial<RentalContractItm>) =>
    this.ask(
      'rental/createRentalContractItmProd.action',
      asOutcome,
      fields('rentalContractItm', line, [...PRODUCT_FIELDS]),
    );

  updateRentalContractItmProd = (line: Partial<RentalContractItm>) =>
    this.ask(
      'rental/updateRentalContractItmProd.action',
      asOutcome,
      fields('rentalContractItm', line, ['rentalContractItmId', ...PRODUCT_FIELDS]),
    );

  getRentalContractItmByAttr = (line: Partial<RentalContractItm>) =>
    this.ask(
      'rental/getRentalContractItmByAttr.action',
      asRecord(RentalContractItm),
      fields('rentalContractItm', line, [...LINE_KEYS]),
    );

  /** Machine lines and products in one list. */
  getRentalContractItmList = (line: Partial<RentalContractItm>) =>
    this.ask(
      'rental/getRentalContractItmList.action',
      asList(RentalContractItm),
      fields('rentalContractItm', line, [...LINE_KEYS, ...PAGING]),
    );

  /**
   * Sends the same filter and paging as `getRentalContractItmList`, so the choice of rows rests on
   * the action alone.
   */
  getRentalContractItmProdList = (line: Partial<RentalContractItm>) =>
    this.ask(
      'rental/getRentalContractItmProdList.action',
      asList(RentalContractItm),
      fields('rentalContractItm', line, [...LINE_KEYS, ...PAGING]),
    );

  /**
   * The shorthand property makes the parameter's name the request key, so renaming the parameter
   * would change what is sent.
   */
  deleteRentalContractItmList = (rentalContractItmIdList: Ids) =>
    this.ask('rental/deleteRentalContractItmList.action', asMessage, { rentalContractItmIdList });
  /**
   * No field list or prefix is applied here, so the caller must supply complete keys.
   */
  createRentalContractInstallItm = (params: Params) =>
    this.ask('rental/createRentalContractInstallItm.action', asOutcome, params);
  updateRentalContractInstallItm = (params: Params) =>
    this.ask('rental/updateRentalContractInstallItm.action', asOutcome, params);

  getRentalContractInstallItmByAttr = (device: Partial<RentalContractInstallItm>) =>
    this.ask(
      'rental/getRentalContractInstallItmByAttr.action',
      asRecord(RentalContractInstallItm),
      fields('rentalContractInstallItm', device, [...DEVICE_KEYS]),
    );

  getRentalContractInstallItmList = (device: Partial<RentalContractInstallItm>) =>
    this.ask(
      'rental/getRentalContractInstallItmList.action',
      asList(RentalContractInstallItm),
      fields('rentalContractInstallItm', device, [...DEVICE_KEYS, ...PAGING]),
    );

  /**
   * The request is the same as for `getRentalContractInstallItmList` apart from the action, and
   * both replies are read as the same entity.
   */
  getRentalContractInstallItmListWithContact = (device: Partial<RentalContractInstallItm>) =>
    this.ask(
      'rental/getRentalContractInstallItmListWithContact.action',
      asList(RentalContractInstallItm),
      fields('rentalContractInstallItm', device, [...DEVICE_KEYS, ...PAGING]),
    );

  getOwnerRentalContractInstallItmList = (device: Partial<RentalContractInstallItm>) =>
    this.ask(
      'rental/getOwnerRentalContractInstallItmList.action',
      asList(RentalContractInstallItm),
      fields('rentalContractInstallItm', device, [...DEVICE_SEARCH]),
    );

  /** The devices of all the company's contracts. */
  getOwnerRentalContractInstallItmListWithContact = (device: Partial<RentalContractInstallItm>) =>
    this.ask(
      'rental/getOwnerRentalContractInstallItmListWithContact.action',
      asList(RentalContractInstallItm),
      fields('rentalContractInstallItm', device, [...DEVICE_SEARCH]),
    );

  deleteRentalContractInstallItmList = (rentalContractInstallItmIdList: Ids) =>
    this.ask('rental/deleteRentalContractInstallItmList.action', asMessage, {
      rentalContractInstallItmIdList,
    });

  /** The installed devices that are due for a meter reading. */
  getOwnerRentalContractInstallItmListForPendingReading = (params: Params = {}) =>
    this.ask(
      'rental/getOwnerRentalContractInstallItmListForPendingReading.action',
      asList(RentalContractInstallItm),
      params,
    );
}
