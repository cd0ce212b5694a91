/*
 * Answers signed-in users with provinces, cities and districts from the area data of Vant. No
 * parent is stored with a place, so `areasIn` derives it from the code. A country other than `CN`
 * gets an empty list.
 */
import { areaList } from '@vant/area-data';
import { Area, signedIn } from '@server/channel/action';

/** Public lists of places. In China's codes, two digits each name province, city and district. */
export const locationActions: Area = signedIn({
  getPublicProvinceListByCountryCode: (call) => ({
    Province:
      call.text('province.countryCode') === 'CN'
        ? places(areaList.province_list).map(({ id, name }) => ({ provinceId: id, name }))
        : [],
  }),
  getPublicAreaListByProvince: (call) => ({
    Area: areasIn(areaList.city_list, call.number('area.provinceId'), 10_000),
  }),
  getPublicAreaListByAttr: (call) => ({
    Area: areasIn(areaList.county_list, call.number('area.parId'), 100),
  }),
});

function areasIn(list: Record<string, string>, parent: number, span: number) {
  // Province 440000 with span 10,000 gives 44, which city 440300 shares; that city with span 100
  // gives 4403, as does district 440305.
  const prefix = Math.floor(parent / span);
  return places(list)
    .filter(({ id }) => Math.floor(id / span) === prefix)
    .map(({ id, name }) => ({ areaId: id, name }));
}

function places(list: Record<string, string>) {
  return Object.entries(list).map(([code, name]) => ({ id: Number(code), name }));
}
