import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { TransLocation } from '../entity/trans-location';

const TRANS_LOCATION_FIELDS = ['name', 'descri', 'owner'] satisfies (keyof TransLocation)[];

@Injectable({ providedIn: 'root' })
export class TransLocationService {
  private readonly _requestService = inject(RequestService);

  createTransLocation(location: TransLocation): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/createTransLocation.action',
      params: fields('transLocation', location, TRANS_LOCATION_FIELDS),
      read: asOutcome,
    });
  }

  updateTransLocation(location: TransLocation): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/updateTransLocation.action',
      params: fields('transLocation', location, ['transLocationId', ...TRANS_LOCATION_FIELDS]),
      read: asOutcome,
    });
  }

  getTransLocationById(transLocationId: Id): Reply<TransLocation> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getTransLocationById.action',
      params: { transLocationId },
      read: asRecord(TransLocation),
    });
  }

  getCompanyTransLocationList(location: TransLocation): Reply<TransLocation[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getTransLocationList.action',
      params: fields('transLocation', location, ['type', 'stat', 'owner']),
      read: asList(TransLocation),
    });
  }

  enableTransLocationList(transLocationIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/enableTransLocationList.action',
      params: { transLocationIdList },
      read: asMessage,
    });
  }

  disableTransLocationList(transLocationIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/disableTransLocationList.action',
      params: { transLocationIdList },
      read: asMessage,
    });
  }

  deleteTransLocationList(transLocationIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteTransLocationListByStat.action',
      params: { transLocationIdList },
      read: asMessage,
    });
  }
}
