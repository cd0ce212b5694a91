import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { RATE_FIELDS } from '../entity/machine-line';
import { RentalQuotaItm } from '../entity/rental-quota-itm';

const KEYS = ['rentalQuotaItmId', 'rentalQuotaId', 'prodId'] as const;
const LINE_FIELDS = ['rentalQuotaId', 'prodId', 'prodName', ...RATE_FIELDS] as const;

/** The machine lines of rental quotations. */
@Injectable({ providedIn: 'root' })
export class RentalQuotaItmService {
  private readonly _requestService = inject(RequestService);

  createRentalQuotaItm(line: Partial<RentalQuotaItm>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalQuotaItm.action',
      params: fields('rentalQuotaItm', line, [...LINE_FIELDS]),
      read: asOutcome,
    });
  }

  updateRentalQuotaItm(line: Partial<RentalQuotaItm>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/updateRentalQuotaItm.action',
      params: fields('rentalQuotaItm', line, ['rentalQuotaItmId', ...LINE_FIELDS]),
      read: asOutcome,
    });
  }

  getRentalQuotaItmByAttr(line: Partial<RentalQuotaItm>): Reply<RentalQuotaItm> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalQuotaItmByAttr.action',
      params: fields('rentalQuotaItm', line, [...KEYS]),
      read: asRecord(RentalQuotaItm),
    });
  }

  getRentalQuotaItmList(line: Partial<RentalQuotaItm>): Reply<RentalQuotaItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalQuotaItmList.action',
      params: fields('rentalQuotaItm', line, [...KEYS, ...PAGING]),
      read: asList(RentalQuotaItm),
    });
  }

  deleteRentalQuotaItmList(rentalQuotaItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/deleteRentalQuotaItmList.action',
      params: { rentalQuotaItmIdList },
      read: asMessage,
    });
  }
}
