import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { prodName } from '@app/pms/entity/prod-name';
import { Viewer } from '@server/areas/cross-company';
import { prods } from './tables';

const { COMMON_ACTIVE, COMMON_DELETE } = StatusParam;

/**
 * Takes a related company's product into the catalogue, unless it is there, so that it can be
 * stocked and sold. It keeps its `prodId`, by which both companies know it. One that was deleted
 * comes back.
 */
export function adoptProduct({ store, owner }: Viewer, prod: Prod): void {
  const { prodId, frId, ref, text1, text2, prodType, brandId, unit, curr, price, invt } = prod;
  store.update(prods, { prodId, stat: COMMON_DELETE }, { stat: COMMON_ACTIVE });
  if (store.count(prods, { prodId })) return;
  const kept = { prodId, frId, ref, text1, text2, prodType, brandId, unit, curr, price, invt };
  const isBarcodeTaken = store.count(prods, { barcode: prod.barcode }) > 0;
  store.insert(prods, {
    ...kept,
    owner,
    name: prodName(prod),
    cost: prod.distributeCost || price,
    barcode: isBarcodeTaken ? '' : prod.barcode,
    kind: TypeParam.PROD_K_P_S,
    priceType: TypeParam.PROD_PRICE_UNIT,
    stat: COMMON_ACTIVE,
  });
}
