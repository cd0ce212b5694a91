import { Directive, inject, Input } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { answer, mapReply, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Favorite } from '@app/erp/entity/favorite';
import { FavoriteOrderService } from '@app/oms/service/favorite-order-service';
import { Piece } from '@screens/base/loading/piece';

/** Adds "Bookmark" to the `action-menu` around it, unless the document is bookmarked already. */
@Directive({ selector: 'document-bookmark' })
export class DocumentBookmark extends Piece<boolean> {
  private readonly favoriteOrderService = inject(FavoriteOrderService);
  private readonly isOn = inject(FuncService).checkCurrWebSiteFuncByVal(FuncParam.ORD_FAVORITE);
  /** A `FAVORITE_T_` code. A document without one can't be bookmarked. */
  @Input({ required: true }) type?: number;
  /** The document's id; undefined until the document has loaded. */
  @Input({ required: true }) owner: Id;
  /** The document's reference, which becomes the bookmark's title. */
  @Input({ required: true }) title?: string;

  get isOffered(): boolean {
    return !!this.loader.value;
  }

  protected read(): Reply<boolean> {
    if (!this.isOn || !this.type) return answer(false);
    const known = this.favoriteOrderService.getOrderFavoriteByAttr(this.favorite);
    return mapReply(known, (favorite) => !favorite);
  }

  async add(): Promise<void> {
    const reply = this.favoriteOrderService.bookmarkOrderFavorite(this.favorite);
    if (await this.run(reply)) this.loader.value = false;
  }

  private get favorite(): Favorite {
    const { owner: customer, title = '', type } = this;
    return { customer, title, type };
  }
}
