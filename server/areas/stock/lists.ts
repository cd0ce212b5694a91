/*
 * Answers three stock queries: one row per product, one per product and warehouse, and one per
 * product that a partner shares. The first two let `listProducts` decide which products belong in
 * the list, then pass each record to `describeRecord`. The third reads the partners' products and
 * batches instead and builds its rows itself. All three take their search and page from the `invt`
 * fields of the call.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { totalQty } from '@app/core/entity/quantity';
import { TypeParam } from '@app/core/entity/type-param';
import { prodName } from '@app/pms/entity/prod-name';
import { Invt } from '@app/wms/entity/invt';
import { network, partnerBatches, sharedProducts } from '@server/areas/cross-company';
import { STOCKED, withSubPrices } from '@server/areas/products/stocked';
import { prods } from '@server/areas/products/tables';
import { unitName } from '@server/areas/settings/settings-lists';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { NOT_DELETED } from '@server/store/codes';
import { Above, All, Containing, Except, Page } from '@server/store/store';
import { describeRecord } from './records';
import { batches, warehouses } from './tables';

/** The stock of the company, of its warehouses and of its partners, by product name. */
export const stockListActions: Area = {
  ...requireRight([FuncParam.INVTMGT], { getInvtList }),
  ...requireRight([FuncParam.WAREHOUSE], { getInvtWarehouseList }),
  ...requireRight([FuncParam.INVTMGT_REL], { getRelComInvtList }),
};

function getInvtList(call: Call): { Invt: Invt[] } {
  return { Invt: listProducts(call, pageOf(call)).map((prod) => describeRecord(call, { prod })) };
}

/** Each product has a row for every warehouse, so a page may begin and end within a product. */
function getInvtWarehouseList(call: Call): { Invt: Invt[] } {
  // Without a warehouse there is nothing to pair the products with, and the remainder by
  // `all.length` below would be NaN.
  const all = call.store.find(warehouses, { stat: NOT_DELETED });
  if (!all.length) return { Invt: [] };
  const { index = 0, size = 0, ordering } = pageOf(call);
  // The caller's page counts rows, the store's counts products. With 3 warehouses, index 4 and
  // size 5, `skipped` is 1, the products start at index 1, ceil(6 / 3) = 2 of them are fetched,
  // and rows 1 to 5 are cut from their six, counted from 0.
  const skipped = index % all.length;
  const products = listProducts(call, {
    index: Math.floor(index / all.length),
    size: size && Math.ceil((skipped + size) / all.length),
    ordering,
  });
  const records = products.flatMap((prod) => all.map((warehouse) => ({ prod, warehouse })));
  const page = records.slice(skipped, size ? skipped + size : undefined);
  return { Invt: page.map((record) => describeRecord(call, record)) };
}

function getRelComInvtList(call: Call): { Invt: Invt[] } {
  // An `entId` of 0 becomes undefined, so it isn't searched for as an owner.
  const criteria = { ...searchOf(call), owner: call.number('invt.entId') || undefined };
  const products = sharedProducts(call).find(criteria, pageOf(call));
  return {
    Invt: products.map(({ prodId, owner, ...prod }) => ({
      invtId: prodId,
      type: TypeParam.INVT_T_COMPANY,
      owner,
      entId: owner,
      entName: network(call).get(owner)?.name,
      prodId,
      prodName: prodName(prod),
      qty: totalQty(
        partnerBatches(call, owner, prodId)
          .find()
          .map(({ qtyLeft }) => ({ qty: qtyLeft })),
      ),
      unit: unitName(call.store, prod.unit),
    })),
  };
}

/** The stocked products, and those that are no longer stocked but of which something is left. */
function listProducts(call: Call, page: Page) {
  const { store } = call;
  const stocked = { ...STOCKED, stat: NOT_DELETED, prodAttrId: new Except(withSubPrices(store)) };
  // Grouping by `prodId` without summing a column gives just the ids. One may stand in both lists,
  // which does no harm, as they only serve as a filter.
  const listed = [
    ...store.sums(prods, [], ['prodId'], stocked),
    ...store.sums(batches, [], ['prodId'], { qtyLeft: new Above(0) }),
  ].map(({ prodId }) => prodId);
  const { name, prodId } = searchOf(call);
  // `All` joins the searched id with the list, so asking for an unlisted product finds nothing.
  return store.find(prods, { name, prodId: new All(prodId, listed) }, page);
}

function searchOf(call: Call) {
  const name = call.text('invt.prodName').trim();
  return {
    name: name ? new Containing(name) : undefined,
    prodId: call.number('invt.prodId') || undefined,
  };
}

function pageOf(call: Call): Page {
  // The ordering comes after the spread, so it replaces one that the call's page may bring.
  return { ...call.page({ alias: 'invt' }), ordering: 'name ASC' };
}
