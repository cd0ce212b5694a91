import { Component, inject } from '@angular/core';
import { byCode } from '@app/core/entity/code';
import { activityTypeOf, Favorite } from '@app/erp/entity/favorite';
import { activityStatus2Kind, activityStatusKind } from '@app/erp/entity/status-labels';
import { typeLabel } from '@app/erp/entity/type-labels';
import { FavoriteOrderService } from '@app/oms/service/favorite-order-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { isOpenable, openDocument } from '@screens/shared/document/open-document';
import { kit } from '@screens/shared/page/kit';
import { favoriteScreens } from './favorite-screens';

/** The user's bookmarks, the newest first. */
@Component({
  selector: 'order-favorite-mgt',
  imports: [kit],
  templateUrl: './order-favorite-mgt.html',
})
export class OrderFavoriteMgt extends ListPage<Favorite, void, Favorite> {
  private readonly favoriteOrderService = inject(FavoriteOrderService);

  readonly query = Object.assign(new Favorite(), { ordering: 'favorite.crtDate DESC' });
  override readonly options: RowOption<Favorite>[] = [
    {
      text: 'Delete',
      color: 'danger',
      run: (favorite) =>
        this.remove(
          favorite,
          this.favoriteOrderService.removeOrderFavoriteList(favorite.favoriteId),
        ),
    },
  ];
  protected readonly typeOf = activityTypeOf;
  protected readonly statusKind = activityStatusKind;
  protected readonly status2Kind = activityStatus2Kind;

  protected fetch(query: Favorite) {
    return this.favoriteOrderService.getOrderFavoriteList(query);
  }

  protected kindOf({ type }: Favorite): string {
    return typeLabel('favorite', type);
  }

  protected hasDetail({ type }: Favorite): boolean {
    return isOpenable(byCode(favoriteScreens, type));
  }

  protected open(favorite: Favorite): void {
    openDocument(this.navigation, byCode(favoriteScreens, favorite.type), favorite.customer);
  }
}
