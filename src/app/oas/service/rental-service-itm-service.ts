import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { RentalServiceItm } from '../entity/rental-service-itm';

type Names = (keyof RentalServiceItm)[];

const LINE_FIELDS: Names = [
  'rentalServiceId',
  'prodId',
  'prodName',
  'prodRef',
  'prodModel',
  'prodCode',
  'prodSerialNum',
  'prodBrand',
  'qtyProd',
  'qtyBlack',
  'qtyColor',
  'qtyA3Black',
  'qtyA3Color',
  'price',
  'mny',
  'curr',
  'rmk',
];
const LOOKUP: Names = ['rentalServiceItmId', 'rentalServiceId', 'prodId'];
const LIST_QUERY: Names = [...LOOKUP, 'type', ...PAGING];

@Injectable({ providedIn: 'root' })
export class RentalServiceItmService {
  private readonly _requestService = inject(RequestService);

  createRentalServiceItm(line: Partial<RentalServiceItm>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalServiceItm.action',
      params: fields('rentalServiceItm', line, LINE_FIELDS),
      read: asMessage,
    });
  }

  updateRentalServiceItm(line: Partial<RentalServiceItm>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/updateRentalServiceItm.action',
      params: fields('rentalServiceItm', line, ['rentalServiceItmId', ...LINE_FIELDS]),
      read: asMessage,
    });
  }

  createRentalServiceItmProd(line: Partial<RentalServiceItm>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalServiceItmProd.action',
      params: fields('rentalServiceItm', line, LINE_FIELDS),
      read: asOutcome,
    });
  }

  updateRentalServiceItmProd(line: Partial<RentalServiceItm>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/updateRentalServiceItmProd.action',
      params: fields('rentalServiceItm', line, ['rentalServiceItmId', ...LINE_FIELDS]),
      read: asOutcome,
    });
  }

  getRentalServiceItmByAttr(line: Partial<RentalServiceItm>): Reply<RentalServiceItm> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalServiceItmByAttr.action',
      params: fields('rentalServiceItm', line, LOOKUP),
      read: asRecord(RentalServiceItm),
    });
  }

  getRentalServiceItmList(line: Partial<RentalServiceItm>): Reply<RentalServiceItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalServiceItmList.action',
      params: fields('rentalServiceItm', line, LIST_QUERY),
      read: asList(RentalServiceItm),
    });
  }

  /** The parts and consumables, without the device. */
  getRentalServiceItmListForProdServ(line: Partial<RentalServiceItm>): Reply<RentalServiceItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalServiceItmListForProdServ.action',
      params: fields('rentalServiceItm', line, LIST_QUERY),
      read: asList(RentalServiceItm),
    });
  }

  deleteRentalServiceItmList(rentalServiceItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/deleteRentalServiceItmList.action',
      params: { rentalServiceItmIdList },
      read: asMessage,
    });
  }
}
