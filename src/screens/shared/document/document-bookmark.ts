import { Directive, inject, Input, OnChanges } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Id } from '@app/core/util/fields';
import { Favorite } from '@app/erp/entity/favorite';
import { FavoriteOrderService } from '@app/oms/service/favorite-order-service';
import { Requester } from '@screens/base/page/requester';

/** Adds "Bookmark" to the `action-menu` around it, unless the document is bookmarked already. */
@Directive({ selector: 'document-bookmark' })
export class DocumentBookmark extends Requester implements OnChanges {
  private readonly favoriteOrderService = inject(FavoriteOrderService);
  private readonly isOn = inject(FuncService).checkCurrWebSiteFuncByVal(FuncParam.ORD_FAVORITE);
  /** A `FAVORITE_T_` code. */
  @Input({ required: true }) type!: number;
  /** The document's id; undefined until the document has loaded. */
  @Input({ required: true }) owner: Id;
  /** The document's reference, which becomes the bookmark's title. */
  @Input({ required: true }) title?: string;
  isOffered = false;

  async ngOnChanges(): Promise<void> {
    const { owner } = this;
    if (!this.isOn || !owner) return;
    const known = await this.ask(this.favoriteOrderService.getOrderFavoriteByAttr(this.favorite));
    if (owner === this.owner) this.isOffered = known === null;
  }

  async add(): Promise<void> {
    const reply = this.favoriteOrderService.bookmarkOrderFavorite(this.favorite);
    if (await this.run(reply)) this.isOffered = false;
  }

  private get favorite(): Favorite {
    const { owner: customer, title = '', type } = this;
    return { customer, title, type };
  }
}
