import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { companyNames, knownCompany } from '@server/areas/cross-company';
import { BUYING } from '@server/areas/right-groups';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { listCriteria, one, setStatus } from '@server/channel/standard-actions';
import { NOT_DELETED } from '@server/store/codes';
import { Except } from '@server/store/store';
import { prodPrices, prods, unassignedProds } from './tables';

const { COMMON_ACTIVE, COMMON_DELETE } = StatusParam;
const { PRODPRICE_DISTRIBUTOR, PRODPRICE_SUPPLIER_MEMBER } = TypeParam;

/** The kind of the price that counts before a backup. */
const DEFAULT_KIND = 1;

/** What a product costs from each supplier, and for each distributor. */
export const productPriceActions: Area = {
  ...requireRight([FuncParam.PRODMGT, ...BUYING], {
    getProdSupplierPriceList: listPrices(PRODPRICE_SUPPLIER_MEMBER),
    getProdSupplierPriceByAttr: one(prodPrices, { type: PRODPRICE_SUPPLIER_MEMBER }),
  }),
  ...requireRight([FuncParam.PRODMGT, FuncParam.PROD_DISTRIBUTOR_PRICEMGT], {
    getProdDistributorPriceList: listPrices(PRODPRICE_DISTRIBUTOR),
    getProdDistributorPriceByAttr: one(prodPrices, { type: PRODPRICE_DISTRIBUTOR }),
  }),
  ...requireRight([FuncParam.PRODMGT], {
    saveProdSupplierPrice: (call) => savePrice(call, PRODPRICE_SUPPLIER_MEMBER),
    deleteProdSupplierPriceList: setStatus(prodPrices, COMMON_DELETE),

    saveProdDistributorPrice,
    deleteProdDistributorPriceList: setStatus(prodPrices, COMMON_DELETE),
  }),
};

/** The price agreed with the posted member's company. The lowest `kind` takes precedence. */
export function agreedPrice(call: Call, { prodId }: Prod, type: number): number | undefined {
  const owner = call.number('member.entId');
  const price = { prodId, owner, type, stat: COMMON_ACTIVE };
  return owner ? call.store.first(prodPrices, price, 'kind')?.price : undefined;
}

/** Each price names its company, also once that company's access has been disabled. */
function listPrices(type: number): Action {
  return (call) => {
    const names = companyNames(call);
    const companyOf = (entId: number) => knownCompany(call, entId) ?? names.get(entId);
    const prices = call.store.find(prodPrices, listCriteria(call, prodPrices, { type }));
    return {
      ProdPrice: prices.map((price) => ({ ...price, ownerName: companyOf(price.owner)?.name })),
    };
  };
}

/** Only a new price takes a further right. */
function saveProdDistributorPrice(call: Call): string {
  if (!call.id(prodPrices)) checkRight(call, FuncParam.PROD_DISTRIBUTOR_PRICEEIDT);
  // No screen assigns a product to a distributor, so agreeing on its price does that.
  call.store.delete(unassignedProds, {
    entId: call.number('prodPrice.owner'),
    prodAttrId: call.number('prodPrice.prodAttrId'),
  });
  return savePrice(call, PRODPRICE_DISTRIBUTOR);
}

function savePrice(call: Call, type: number): string {
  const { store } = call;
  const prodPriceId = call.id(prodPrices);
  const owner = call.number('prodPrice.owner');
  const isKept = store.get(prodPrices, prodPriceId)?.owner === owner;
  if (!isKept && !knownCompany(call, owner)) refuse('Please select a company');
  const posted = call.record(prodPrices);
  const { prodId } = store.get(prods, posted.prodAttrId ?? 0) ?? refuse('Please select a product');
  if (!posted.price) refuse('Please enter the price');
  const price = { ...posted, kind: posted.kind || DEFAULT_KIND, prodId, owner, type };
  // The newest price of a kind takes the place of the former one.
  const same = { prodId, owner, type, kind: price.kind, prodPriceId: new Except(prodPriceId) };
  store.update(prodPrices, same, { stat: COMMON_DELETE });
  const stored = { prodPriceId, type, stat: NOT_DELETED };
  if (!prodPriceId) store.insert(prodPrices, { ...price, stat: COMMON_ACTIVE });
  else if (!store.update(prodPrices, stored, price)) notFound(prodPrices);
  return 'Save successfully';
}
