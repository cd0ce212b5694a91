/*
 * Asks the server for places step by step, from countries down to districts. Each step needs a
 * value from the record chosen before it: a country's code, a province's id, then a city's
 * `areaId`. Cities and districts are both `Area` records, told apart by `area.levl`.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { asList } from '@app/core/util/readers';
import { Area } from '../entity/area';
import { Country } from '../entity/country';
import { Province } from '../entity/province';

/** Countries, provinces, cities and districts. An address stores their names, not their ids. */
@Injectable({ providedIn: 'root' })
export class LocationDataService extends ActionService {
  getPublicCountryList = () => this.ask('location/getPublicCountryList.action', asList(Country));

  getPublicProvinceListByCountryCode = (countryCode: string) =>
    this.ask('location/getPublicProvinceListByCountryCode.action', asList(Province), {
      'province.countryCode': countryCode,
    });

  getPublicCityListByAttr = ({ provinceId }: Province) =>
    this.ask('location/getPublicAreaListByProvince.action', asList(Area), {
      'area.provinceId': provinceId,
      'area.levl': 1,
    });

  /**
   * A district points to its city through `parId`, so the city's own `areaId` is passed as the
   * parent.
   */
  getPublicDistrictListAttr = ({ areaId }: Area) =>
    this.ask('location/getPublicAreaListByAttr.action', asList(Area), {
      'area.parId': areaId,
      'area.levl': 2,
    });
}
