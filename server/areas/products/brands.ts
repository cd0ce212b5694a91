/*
 * Reads the shared library of brands and links a product to one of them. The link has no table of
 * its own: it is the product's brandId, which getBrandRelByAttr dresses up as a relation and
 * saveBrandRel writes back.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Brand } from '@app/pms/entity/brand';
import { BrandRel } from '@app/pms/entity/brand-rel';
import { brandLibrary } from '@server/areas/cross-company';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { listCriteria } from '@server/channel/standard-actions';
import { NOT_DELETED } from '@server/store/codes';
import { brands, prods } from './tables';

/** The library of brands, which all companies share, and which brand a product bears. */
export const brandActions: Area = {
  ...signedIn({
    getLibBrandList,
    getBrandListForLocalFromLib: getLibBrandList,
    getBrandRelByAttr,
  }),
  ...requireRight([FuncParam.PRODMGT], { saveBrandRel }),
};

/**
 * Gives an empty name for a brandId that the library lacks, as for a product without a brand.
 */
export function brandName(call: Call, brandId: number): string {
  return brandLibrary(call).get(brandId)?.name ?? '';
}

function getLibBrandList(call: Call): { Brand: Brand[] } {
  return {
    Brand: brandLibrary(call).find(listCriteria(call, brands), call.page(brands)),
  };
}

/** Built from the product's `brandId`, since a product has at most one brand. */
function getBrandRelByAttr(call: Call): BrandRel {
  // The product's id also serves as the id of the relation, which has no row to take one from.
  const prodId = call.number('brandRel.relId');
  const { brandId, name: relName } = call.store.first(prods, { prodId }) ?? notFound(prods);
  const { BRANDREL_T_PROD: type } = TypeParam;
  return {
    brandRelId: prodId,
    relId: prodId,
    type,
    brandId,
    brandName: brandName(call, brandId),
    relName,
  };
}

function saveBrandRel(call: Call): string {
  const prodId = call.number('brandRel.relId');
  const brandId = call.number('brandRel.brandId');
  // A brandId of 0 skips the check and so takes the brand off the product.
  if (brandId && !brandLibrary(call).get(brandId)) {
    refuse('Something that you selected does not exist');
  }
  const own = { prodId, frId: call.owner, stat: NOT_DELETED };
  if (!call.store.update(prods, own, { brandId })) notFound(prods);
  // Rows that have this product as parent take the same brand. This relies on prodId being equal
  // to the parent's prodAttrId.
  call.store.update(prods, { parProdAttrId: prodId }, { brandId });
  return 'Save successfully';
}
