/*
 * Lists the user's bookmarks, names each by its type, and opens or deletes them. The
 * favoriteScreens map decides both whether a row has a detail and which screen opens, so the two
 * answers agree. Deleting goes through changeAndLoad of the list page.
 */
import { Component, inject } from '@angular/core';
import { byCode } from '@app/core/entity/code';
import { Id } from '@app/core/util/fields';
import { activityTypeOf, Favorite } from '@app/erp/entity/favorite';
import { typeLabel } from '@app/erp/entity/type-labels';
import { FavoriteOrderService } from '@app/oms/service/favorite-order-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { ActivityBadges } from '@screens/shared/document/activity-badges';
import { openDocument } from '@screens/shared/document/open-document';
import { kit } from '@screens/shared/page/kit';
import { favoriteScreens } from './favorite-screens';

/** The user's bookmarks, the newest first. */
@Component({
  selector: 'order-favorite-mgt',
  imports: [ActivityBadges, kit],
  templateUrl: './order-favorite-mgt.html',
})
export class OrderFavoriteMgt extends ListPage<Favorite, void, Favorite> {
  private readonly favoriteOrderService = inject(FavoriteOrderService);

  /**
   * Asks for ten rows at a time, sorted by the server.
   */
  readonly query = Object.assign(new Favorite(), { size: 10, ordering: ' favorite.crtDate DESC ' });
  override readonly options: RowOption<Favorite>[] = [
    {
      text: 'Delete',
      color: 'danger',
      run: ({ favoriteId }) => this.deleteOrderFavorite(favoriteId),
    },
  ];
  protected readonly typeOf = activityTypeOf;

  protected fetch(query: Favorite) {
    return this.favoriteOrderService.getOrderFavoriteList(query);
  }

  protected kindOf({ type }: Favorite): string {
    return typeLabel('favorite', type);
  }

  /**
   * False for a type that has no entry in favoriteScreens.
   */
  protected hasDetail({ type }: Favorite): boolean {
    return !!byCode(favoriteScreens, type);
  }

  /**
   * The customer field carries the id of the bookmarked document: for a sale it is the order's id,
   * which OrderDetail gets as prodTransId.
   */
  protected gotoOrderFavoriteDetail(favorite: Favorite): void {
    openDocument(this.navigation, byCode(favoriteScreens, favorite.type), favorite.customer);
  }

  private deleteOrderFavorite(favoriteId: Id): Promise<void> {
    return this.changeAndLoad(this.favoriteOrderService.removeOrderFavoriteList(favoriteId));
  }
}
