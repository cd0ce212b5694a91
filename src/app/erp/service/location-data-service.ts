import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { asList } from '@app/core/util/readers';
import { Area } from '../entity/area';
import { Country } from '../entity/country';
import { Province } from '../entity/province';

/** Countries, provinces, cities and districts. An address stores their names, not their ids. */
@Injectable({ providedIn: 'root' })
export class LocationDataService {
  private readonly _requestService = inject(RequestService);

  getPublicCountryList(): Reply<Country[]> {
    return this._requestService.requestByPostWithToken({
      url: 'location/getPublicCountryList.action',
      read: asList(Country),
    });
  }

  getPublicProvinceListByCountryCode(countryCode: string): Reply<Province[]> {
    return this._requestService.requestByPostWithToken({
      url: 'location/getPublicProvinceListByCountryCode.action',
      params: { 'province.countryCode': countryCode },
      read: asList(Province),
    });
  }

  getPublicCityListByAttr({ provinceId }: Province): Reply<Area[]> {
    return this._requestService.requestByPostWithToken({
      url: 'location/getPublicAreaListByProvince.action',
      params: { 'area.provinceId': provinceId, 'area.levl': 1 },
      read: asList(Area),
    });
  }

  getPublicDistrictListAttr({ areaId }: Area): Reply<Area[]> {
    return this._requestService.requestByPostWithToken({
      url: 'location/getPublicAreaListByAttr.action',
      params: { 'area.parId': areaId, 'area.levl': 2 },
      read: asList(Area),
    });
  }
}
