import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { RATE_FIELDS } from '../entity/machine-line';
import { RentalContractInstallItm } from '../entity/rental-contract-install-itm';
import { RentalContractItm } from '../entity/rental-contract-itm';

const NAMES = ['prodId', 'prodName', 'prodBrand', 'prodModel'] as const;
const LINE_FIELDS = ['rentalContractId', ...NAMES, ...RATE_FIELDS] as const;
const PRODUCT_FIELDS = [
  'rentalContractId',
  'rentalContractItmIdParId',
  ...NAMES,
  'prodRef',
  ...RATE_FIELDS,
] as const;
const LINE_KEYS = ['rentalContractItmId', 'rentalContractId', 'prodId'] as const;
const DEVICE_KEYS = ['rentalContractInstallItmId', 'rentalContractId', 'prodId'] as const;
const DEVICE_SEARCH = [...DEVICE_KEYS, 'toId', ...PERIOD_AND_PAGING] as const;

/** The machine lines of rental contracts, the products under them, and the installed devices. */
@Injectable({ providedIn: 'root' })
export class RentalContractItmService {
  private readonly _requestService = inject(RequestService);

  createRentalContractItm(line: Partial<RentalContractItm>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalContractItm.action',
      params: fields('rentalContractItm', line, [...LINE_FIELDS]),
      read: asOutcome,
    });
  }

  updateRentalContractItm(line: Partial<RentalContractItm>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/updateRentalContractItm.action',
      params: fields('rentalContractItm', line, ['rentalContractItmId', ...LINE_FIELDS]),
      read: asOutcome,
    });
  }

  createRentalContractItmProd(line: Partial<RentalContractItm>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalContractItmProd.action',
      params: fields('rentalContractItm', line, [...PRODUCT_FIELDS]),
      read: asOutcome,
    });
  }

  updateRentalContractItmProd(line: Partial<RentalContractItm>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/updateRentalContractItmProd.action',
      params: fields('rentalContractItm', line, ['rentalContractItmId', ...PRODUCT_FIELDS]),
      read: asOutcome,
    });
  }

  getRentalContractItmByAttr(line: Partial<RentalContractItm>): Reply<RentalContractItm> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalContractItmByAttr.action',
      params: fields('rentalContractItm', line, [...LINE_KEYS]),
      read: asRecord(RentalContractItm),
    });
  }

  /** Machine lines and products in one list. */
  getRentalContractItmList(line: Partial<RentalContractItm>): Reply<RentalContractItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalContractItmList.action',
      params: fields('rentalContractItm', line, [...LINE_KEYS, ...PAGING]),
      read: asList(RentalContractItm),
    });
  }

  getRentalContractItmProdList(line: Partial<RentalContractItm>): Reply<RentalContractItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalContractItmProdList.action',
      params: fields('rentalContractItm', line, [...LINE_KEYS, ...PAGING]),
      read: asList(RentalContractItm),
    });
  }

  deleteRentalContractItmList(rentalContractItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/deleteRentalContractItmList.action',
      params: { rentalContractItmIdList },
      read: asMessage,
    });
  }

  createRentalContractInstallItm(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalContractInstallItm.action',
      params,
      read: asOutcome,
    });
  }

  updateRentalContractInstallItm(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/updateRentalContractInstallItm.action',
      params,
      read: asOutcome,
    });
  }

  getRentalContractInstallItmByAttr(
    device: Partial<RentalContractInstallItm>,
  ): Reply<RentalContractInstallItm> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalContractInstallItmByAttr.action',
      params: fields('rentalContractInstallItm', device, [...DEVICE_KEYS]),
      read: asRecord(RentalContractInstallItm),
    });
  }

  getRentalContractInstallItmList(
    device: Partial<RentalContractInstallItm>,
  ): Reply<RentalContractInstallItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalContractInstallItmList.action',
      params: fields('rentalContractInstallItm', device, [...DEVICE_KEYS, ...PAGING]),
      read: asList(RentalContractInstallItm),
    });
  }

  getRentalContractInstallItmListWithContact(
    device: Partial<RentalContractInstallItm>,
  ): Reply<RentalContractInstallItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalContractInstallItmListWithContact.action',
      params: fields('rentalContractInstallItm', device, [...DEVICE_KEYS, ...PAGING]),
      read: asList(RentalContractInstallItm),
    });
  }

  getOwnerRentalContractInstallItmList(
    device: Partial<RentalContractInstallItm>,
  ): Reply<RentalContractInstallItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getOwnerRentalContractInstallItmList.action',
      params: fields('rentalContractInstallItm', device, [...DEVICE_SEARCH]),
      read: asList(RentalContractInstallItm),
    });
  }

  /** The devices of all the company's contracts. */
  getOwnerRentalContractInstallItmListWithContact(
    device: Partial<RentalContractInstallItm>,
  ): Reply<RentalContractInstallItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getOwnerRentalContractInstallItmListWithContact.action',
      params: fields('rentalContractInstallItm', device, [...DEVICE_SEARCH]),
      read: asList(RentalContractInstallItm),
    });
  }

  deleteRentalContractInstallItmList(rentalContractInstallItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/deleteRentalContractInstallItmList.action',
      params: { rentalContractInstallItmIdList },
      read: asMessage,
    });
  }

  /** The installed devices that are due for a meter reading. */
  getOwnerRentalContractInstallItmListForPendingReading(
    params: Params = {},
  ): Reply<RentalContractInstallItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getOwnerRentalContractInstallItmListForPendingReading.action',
      params,
      read: asList(RentalContractInstallItm),
    });
  }
}
