import { oneOf } from '@app/core/entity/code';
import { TypeParam } from '@app/core/entity/type-param';
import { Favorite } from '@app/erp/entity/favorite';
import { storeOfOrder } from '@server/areas/orders/orders';
import { orders } from '@server/areas/orders/tables';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { now } from '@server/store/days';
import { favorites } from './tables';

const isOrder = oneOf(
  TypeParam.FAVORITE_T_PURCHASE,
  TypeParam.FAVORITE_T_SALES,
  TypeParam.FAVORITE_T_QUOTATION,
);

/** The caller's own bookmarks. */
export const bookmarkActions: Area = signedIn({
  createOrderFavorite,
  getOrderFavoriteByAttr: (call) =>
    call.store.first(favorites, postedBookmark(call)) ?? refuse('No Data'),
  getOrderFavoriteList: (call) => ({
    Favorite: call.store
      .find(favorites, bookmarkCriteria(call), call.page(favorites))
      .map((favorite) => ({ ...favorite, ...statusOf(call, favorite) })),
  }),
  getOrderFavoriteListCount: (call) => call.store.count(favorites, bookmarkCriteria(call)),
  removeOrderFavoriteList: (call) => {
    const selected = { favoriteId: call.ids('favoriteIdList'), owner: call.user };
    return call.store.delete(favorites, selected) ? 'Done' : refuse('No Data');
  },
});

/** A document may have got another reference since it was bookmarked, so none is looked for. */
function bookmarkCriteria(call: Call) {
  return { ...call.criteria(favorites), title: undefined, owner: call.user };
}

/** The caller's bookmark of the document that the form names. */
function postedBookmark(call: Call) {
  const customer = call.number('favorite.customer') || refuse('No Data');
  return { customer, type: call.number('favorite.type'), owner: call.user };
}

/** A document is bookmarked once, however often the user asks for it. */
function createOrderFavorite(call: Call): string {
  const bookmark = postedBookmark(call);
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
