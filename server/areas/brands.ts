/*
 * Lists the shared brands, and reads or sets the brand of a product. Brands are read through
 * `store.everywhere`, products through the plain `store`. The link is the product's own `brandId`,
 * from which `getBrandRelByAttr` makes up a `BrandRel` and which `saveBrandRel` overwrites.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Brand } from '@app/pms/entity/brand';
import { BrandRel } from '@app/pms/entity/brand-rel';
import { Area, asked } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { brands, prods } from '../store/tables/pms';
import { only } from './rights';

/** The library of brands, which all companies share, and which brand a product bears. */
export const brand: Area = {
  getLibBrandList,
  getBrandListForLocal: getLibBrandList,
  getBrandListForLocalFromLib: getLibBrandList,
  getBrandRelByAttr,
  ...only([FuncParam.PRODMGT], { saveBrandRel }),
};

function getLibBrandList(call: Call): { Brand: Brand[] } {
  return { Brand: call.store.everywhere.find(brands, asked(call, brands), call.page(brands)) };
}

/** The link has no row of its own: a product bears one brand, or none. */
function getBrandRelByAttr(call: Call): BrandRel {
  const prodId = call.number('brandRel.relId');
  // A missing product is refused, but a missing brand isn't: it answers 0, and an empty name if no
  // brand is found.
  const { brandId = 0, name: relName } = call.store.first(prods, { prodId }) ?? refuse('No Data');
  const brandName = call.store.everywhere.get(brands, brandId)?.name ?? '';
  const { BRANDREL_T_PROD: type } = TypeParam;
  return { brandRelId: prodId, relId: prodId, type, brandId, brandName, relName };
}

function saveBrandRel(call: Call): string {
  const prodId = call.number('brandRel.relId');
  const brandId = call.number('brandRel.brandId');
  if (!call.store.update(prods, { prodId }, { brandId })) refuse('No Data');
  // Products whose `parProdAttrId` is this one follow it to the same brand. Having none is no
  // error, unlike above.
  call.store.update(prods, { parProdAttrId: prodId }, { brandId });
  return 'Save successfully';
}
