import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asOptional } from '@app/core/util/readers';
import { Favorite } from '@app/erp/entity/favorite';

const QUERY_FIELDS = [
  'favoriteId',
  'customer',
  'type',
  'title',
  'owner',
] satisfies (keyof Favorite)[];

/** The signed-in user's bookmarks. */
@Injectable({ providedIn: 'root' })
export class FavoriteOrderService {
  private readonly _requestService = inject(RequestService);

  createOrderFavorite(favorite: Favorite): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'favorite/createOrderFavorite.action',
      params: fields('favorite', favorite, ['customer', 'type', 'title']),
      read: asMessage,
    });
  }

  bookmarkOrderFavorite(favorite: Favorite): Reply {
    return this.createOrderFavorite(favorite);
  }

  getOrderFavoriteByAttr(favorite: Partial<Favorite>): Reply<Favorite | null> {
    return this._requestService.requestByPostWithToken({
      url: 'favorite/getOrderFavoriteByAttr.action',
      params: fields('favorite', favorite, QUERY_FIELDS),
      read: asOptional(Favorite),
    });
  }

  getOrderFavoriteList(favorite: Partial<Favorite>): Reply<Favorite[]> {
    return this._requestService.requestByPostWithToken({
      url: 'favorite/getOrderFavoriteList.action',
      params: fields('favorite', favorite, [...QUERY_FIELDS, ...PAGING]),
      read: asList(Favorite),
    });
  }

  getOrderFavoriteListCount(favorite: Partial<Favorite>): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'favorite/getOrderFavoriteListCount.action',
      params: fields('favorite', favorite, QUERY_FIELDS),
      read: asNumber,
    });
  }

  removeOrderFavoriteList(favoriteIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'favorite/removeOrderFavoriteList.action',
      params: { favoriteIdList },
      read: asMessage,
    });
  }
}
