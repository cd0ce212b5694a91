import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { knownCompany } from '@server/areas/cross-company';
import { BUYING } from '@server/areas/right-groups';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { listCriteria, setStatus } from '@server/channel/standard-actions';
import { prodPrices, prods, unassignedProds } from './tables';

const { COMMON_ACTIVE, COMMON_DELETE } = StatusParam;
const { PRODPRICE_DISTRIBUTOR, PRODPRICE_SUPPLIER_MEMBER } = TypeParam;

/** The kind of the price that counts before a backup. */
const DEFAULT_KIND = 1;

/** What a product costs from each supplier, and for each distributor. */
export const productPriceActions: Area = {
  ...requireRight([FuncParam.PRODMGT, ...BUYING], {
    getProdSupplierPriceList: list(PRODPRICE_SUPPLIER_MEMBER),
    getProdSupplierPriceByAttr: one(PRODPRICE_SUPPLIER_MEMBER),
  }),
  ...requireRight([FuncParam.PRODMGT, FuncParam.PROD_DISTRIBUTOR_PRICEMGT], {
    getProdDistributorPriceList: list(PRODPRICE_DISTRIBUTOR),
    getProdDistributorPriceByAttr: one(PRODPRICE_DISTRIBUTOR),
  }),
  ...requireRight([FuncParam.PRODMGT], {
    saveProdSupplierPrice: save(PRODPRICE_SUPPLIER_MEMBER),
    deleteProdSupplierPriceList: setStatus(prodPrices, COMMON_DELETE),

    saveProdDistributorPrice: save(PRODPRICE_DISTRIBUTOR, FuncParam.PROD_DISTRIBUTOR_PRICEEIDT),
    deleteProdDistributorPriceList: setStatus(prodPrices, COMMON_DELETE),
  }),
};

/** The price agreed with the posted member's company. The lowest `kind` takes precedence. */
export function agreedPrice(call: Call, { prodId }: Prod, type: number): number | undefined {
  const owner = call.number('member.entId');
  const price = { prodId, owner, type, stat: COMMON_ACTIVE };
  return owner ? call.store.first(prodPrices, price, 'kind')?.price : undefined;
}

function list(type: number): Action {
  return (call) => ({
    ProdPrice: call.store
      .find(prodPrices, listCriteria(call, prodPrices, { type }))
      .map((price) => ({ ...price, ownerName: knownCompany(call, price.owner)?.name })),
  });
}

function one(type: number): Action {
  return (call) =>
    call.store.first(prodPrices, listCriteria(call, prodPrices, { type })) ?? refuse('No Data');
}

/** `rightToAdd` is needed for a new price only, not for changing one. */
function save(type: number, rightToAdd?: number): Action {
  return (call) => {
    const prodPriceId = call.id(prodPrices);
    const owner = call.number('prodPrice.owner');
    if (!knownCompany(call, owner)) refuse('Please select a company');
    const posted = call.record(prodPrices);
    const prod = call.store.get(prods, posted.prodAttrId ?? 0) ?? refuse('Please select a product');
    if (!posted.price) refuse('Please enter the price');
    const price = {
      ...posted,
      kind: posted.kind || DEFAULT_KIND,
      prodId: prod.prodId,
      owner,
      type,
    };
    // No screen assigns a product to a distributor, so agreeing on its price does that.
    if (type === PRODPRICE_DISTRIBUTOR) {
      call.store.delete(unassignedProds, { entId: owner, prodAttrId: prod.prodAttrId });
    }
    if (prodPriceId) {
      if (!call.store.update(prodPrices, { prodPriceId, type }, price)) refuse('No Data');
      return 'Save successfully';
    }
    if (rightToAdd) checkRight(call, rightToAdd);
    call.store.insert(prodPrices, { ...price, stat: COMMON_ACTIVE });
    return 'Save successfully';
  };
}
