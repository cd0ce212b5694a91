/*
 * Stores, finds and removes bookmarks through the favorite actions. The lookup, the list and the
 * count share QUERY_FIELDS, so that the same filter means the same bookmarks in all three.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asOptional } from '@app/core/util/readers';
import { Favorite } from '@app/erp/entity/favorite';

/**
 * With satisfies, a name that Favorite lacks fails to compile, while the array keeps its literal
 * types.
 */
const QUERY_FIELDS = [
  'favoriteId',
  'customer',
  'type',
  'title',
  'owner',
] satisfies (keyof Favorite)[];

/** The signed-in user's bookmarks. */
@Injectable({ providedIn: 'root' })
export class FavoriteOrderService extends ActionService {
  createOrderFavorite = (favorite: Favorite) =>
    this.ask(
      'favorite/createOrderFavorite.action',
      asMessage,
      fields('favorite', favorite, ['customer', 'type', 'title']),
    );

  /**
   * A second name for createOrderFavorite; both post the same request.
   */
  bookmarkOrderFavorite = (favorite: Favorite) => this.createOrderFavorite(favorite);

  /**
   * Read as optional, because having no such bookmark is an ordinary answer.
   */
  getOrderFavoriteByAttr = (favorite: Partial<Favorite>) =>
    this.ask(
      'favorite/getOrderFavoriteByAttr.action',
      asOptional(Favorite),
      fields('favorite', favorite, QUERY_FIELDS),
    );

  getOrderFavoriteList = (favorite: Partial<Favorite>) =>
    this.ask(
      'favorite/getOrderFavoriteList.action',
      asList(Favorite),
      fields('favorite', favorite, [...QUERY_FIELDS, ...PAGING]),
    );

  /**
   * Paging is left out, since the count is for all pages of getOrderFavoriteList together.
   */
  getOrderFavoriteListCount = (favorite: Partial<Favorite>) =>
    this.ask(
      'favorite/getOrderFavoriteListCount.action',
      asNumber,
      fields('favorite', favorite, QUERY_FIELDS),
    );

  removeOrderFavoriteList = (favoriteIdList: Ids) =>
    this.ask('favorite/removeOrderFavoriteList.action', asMessage, { favoriteIdList });
}
