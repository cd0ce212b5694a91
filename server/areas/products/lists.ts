import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Area, signedIn } from '@server/channel/action';
import { siteHas } from '@server/channel/rights';
import { Except } from '@server/store/store';
import { listOwnProducts } from './catalogue';
import { STOCKED, withSubPrices } from './stocked';
import { prodRels } from './tables';

const { PROD_K_P_S, PROD_K_P, PROD_K_S, PRODREL_T_BUILD } = TypeParam;

const BOUGHT = [PROD_K_P_S, PROD_K_P];
const SOLD = [PROD_K_P_S, PROD_K_S];

/** The products that each kind of order can contain. */
export const productListActions: Area = signedIn({
  getProdListForPurchase: listOwnProducts({ kind: BOUGHT }),
  /** Of a product with several prices, those alone are on sale, where the company uses them. */
  getCatgyProdListForSales: (call) => {
    const onSale = siteHas(call, FuncParam.PRODEDIT_SUB_PROD_LIST)
      ? { priceType: new Except(TypeParam.PROD_PRICE_MULTI) }
      : { subProd: new Except(SystemParam.RS_YES) };
    return listOwnProducts({ kind: SOLD, ...onSale })(call);
  },
  /** Includes the sub prices, each as a product. */
  getCatgyAllProdListForSales: listOwnProducts({ kind: SOLD }),
  getProdListForBuild: (call) => {
    const parts = call.store.find(prodRels, { type: PRODREL_T_BUILD });
    const built = new Set(parts.map(({ toProdId }) => toProdId));
    const prodAttrId = new Except(withSubPrices(call.store));
    return listOwnProducts({ ...STOCKED, prodId: [...built], prodAttrId })(call);
  },
});
