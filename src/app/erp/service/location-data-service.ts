import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Area } from '../entity/area';
import { Country } from '../entity/country';
import { Province } from '../entity/province';

type Areas = Reply<{ Area: Area[] }>;

/** The public lists of places. An address keeps names only. */
@Injectable({ providedIn: 'root' })
export class LocationDataService {
  private readonly _requestService = inject(RequestService);

  getPublicCountryList(): Reply<{ Country: Country[] }> {
    return this._requestService.requestByPostWithToken({
      url: 'location/getPublicCountryList.action',
    });
  }

  getPublicProvinceListByCountryCode(countryCode: string): Reply<{ Province: Province[] }> {
    return this._requestService.requestByPostWithToken({
      url: 'location/getPublicProvinceListByCountryCode.action',
      params: { 'province.countryCode': countryCode },
    });
  }

  getPublicCityListByAttr({ provinceId }: Province): Areas {
    return this._requestService.requestByPostWithToken({
      url: 'location/getPublicAreaListByProvince.action',
      params: { 'area.provinceId': provinceId, 'area.levl': 1 },
    });
  }

  getPublicDistrictListAttr({ areaId }: Area): Areas {
    return this._requestService.requestByPostWithToken({
      url: 'location/getPublicAreaListByAttr.action',
      params: { 'area.parId': areaId, 'area.levl': 2 },
    });
  }
}
