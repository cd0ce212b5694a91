import { Favorite } from '@app/erp/entity/favorite';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { listedIds } from '@server/channel/rows';
import { now } from '@server/store/days';
import { Row } from '@server/store/table';
import { findReadable } from './access';
import { summaryOf } from './kind';
import { favorites } from './tables';

/** The caller's own bookmarks. */
export const bookmarkActions: Area = signedIn({
  createOrderFavorite,
  getOrderFavoriteByAttr: (call) =>
    call.store.first(favorites, postedBookmark(call)) ?? notFound(favorites),
  getOrderFavoriteList: (call) => ({
    Favorite: call.store
      .find(favorites, bookmarkCriteria(call), call.page(favorites))
      .map((favorite) => withStatus(call, favorite)),
  }),
  removeOrderFavoriteList: (call) => {
    const selected = { favoriteId: listedIds(call, favorites), owner: call.user };
    return call.store.delete(favorites, selected) ? 'Deleted' : notFound(favorites);
  },
});

/** The title is left out, since the document's reference may have changed after it was bookmarked. */
function bookmarkCriteria(call: Call) {
  return { ...call.criteria(favorites), title: undefined, owner: call.user };
}

/** The caller's bookmark of the document that the form names. */
function postedBookmark(call: Call) {
  const customer = call.number('favorite.customer');
  return { customer, type: call.number('favorite.type'), owner: call.user };
}

/** A document is bookmarked once, however often the user asks for it. */
function createOrderFavorite(call: Call): string {
  const bookmark = postedBookmark(call);
  if (!findReadable(call, 'bookmark', bookmark.type, bookmark.customer)) notFound(favorites);
  if (!call.store.count(favorites, bookmark)) {
    const title = call.text('favorite.title');
    call.store.insert(favorites, { ...bookmark, title, crtDate: now() });
  }
  return 'Save successfully';
}

/** Adds how the document stands now, as long as the caller may read it. */
function withStatus(call: Call, favorite: Row<typeof favorites>): Favorite {
  const document = findReadable(call, 'bookmark', favorite.type, favorite.customer);
  if (!document) return favorite;
  const { custStat1, custStat2, statAudit } = summaryOf(document);
  return { ...favorite, custStat1, custStat2, statAudit };
}
