import { oneOf } from '@app/core/entity/code';
import { TypeParam } from '@app/core/entity/type-param';
import { Favorite } from '@app/erp/entity/favorite';
import { Area } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { favorites } from '../store/tables/erp';
import { orders } from '../store/tables/oms';
import { now } from './days';
import { storeOfOrder } from './orders';

const isOrder = oneOf(
  TypeParam.FAVORITE_T_PURCHASE,
  TypeParam.FAVORITE_T_SALES,
  TypeParam.FAVORITE_T_QUOTATION,
);

/** The caller's own bookmarks. */
export const favorite: Area = {
  createOrderFavorite,
  getOrderFavoriteByAttr: (call) => call.store.first(favorites, named(call)) ?? refuse('No Data'),
  getOrderFavoriteList: (call) => ({
    Favorite: call.store
      .find(favorites, sought(call), call.page(favorites))
      .map((favorite) => ({ ...favorite, ...statusOf(call, favorite) })),
  }),
  getOrderFavoriteListCount: (call) => call.store.count(favorites, sought(call)),
  removeOrderFavoriteList: (call) => {
    const gone = { favoriteId: call.ids('favoriteIdList'), owner: call.user };
    return call.store.delete(favorites, gone) ? 'Done' : refuse('No Data');
  },
};

/** A document may have got another reference since it was bookmarked, so none is looked for. */
function sought(call: Call) {
  return { ...call.criteria(favorites), title: undefined, owner: call.user };
}

/** The caller's bookmark of the document that the form names. */
function named(call: Call) {
  const customer = call.number('favorite.customer') || refuse('No Data');
  return { customer, type: call.number('favorite.type'), owner: call.user };
}

/** A document is bookmarked once, however often the user asks for it. */
function createOrderFavorite(call: Call): string {
  const bookmark = named(call);
  if (!call.store.count(favorites, bookmark)) {
    const title = call.text('favorite.title');
    call.store.insert(favorites, { ...bookmark, title, crtDate: now() });
  }
  return 'Save successfully';
}

/** How the bookmarked document stands now. */
function statusOf(call: Call, { customer = 0, type }: Favorite): Partial<Favorite> {
  if (!isOrder(type)) return {};
  const { stat, statMny } = storeOfOrder(call, customer).get(orders, customer) ?? {};
  return { custStat1: stat, custStat2: statMny };
}
