import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Area, signedIn } from '@server/channel/action';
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
  getCatgyProdListForSales: listOwnProducts({
    kind: SOLD,
    subProd: new Except(SystemParam.RS_YES),
  }),
  /** Includes the sub prices, each as a product. */
  getCatgyAllProdListForSales: listOwnProducts({ kind: SOLD }),
  getProdListForBuild: (call) => {
    const parts = call.store.find(prodRels, { type: PRODREL_T_BUILD });
    const built = new Set(parts.map(({ toProdId }) => toProdId));
    const prodAttrId = new Except(withSubPrices(call.store));
    return listOwnProducts({ ...STOCKED, prodId: [...built], prodAttrId })(call);
  },
});
