/*
 * Shows all pictures of one product in a grid, where each can be opened for editing or removed.
 * `fetch` gets them as photos whose `id` is the picture's id, and both grid events hand such a
 * photo back. Each action ends with a fresh read of the list.
 */
import { Component, inject } from '@angular/core';
import { Prod } from '@app/pms/entity/prod';
import { ProdImgService } from '@app/pms/service/prod-img-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';
import { PhotoGrid } from '@screens/shared/photo/photo-grid';
import type { Photo } from '@screens/shared/photo/photo-viewer';
import { readPhotos } from './read-photos';

/** The album of a product with large thumbnails. A tap opens the picture's form. */
@Component({
  selector: 'prod-album',
  imports: [PhotoGrid, kit],
  template: `
    <screen-page heading="Product Album" [loader]="loader">
      <pull-refresh [screen]="this" />
      @if (rows?.length) {
        <photo-grid
          style="--photo: 128px"
          [photos]="rows"
          (tapped)="gotoEditProdImgDetail($event)"
          (removed)="deleteProdImg($event)"
        />
      }
    </screen-page>
  `,
})
export class ProdAlbum extends WholeListPage<Photo> {
  private readonly prodImgService = inject(ProdImgService);
  /**
   * Just the id is needed, so a caller need not have the whole product.
   */
  currProd!: Needed<Pick<Prod, 'prodId'>>;

  protected fetch() {
    return readPhotos(this.prodImgService, this.currProd.prodId);
  }

  protected async gotoEditProdImgDetail({ id: prodImgId }: Photo): Promise<void> {
    await this.navigation.modal('ProdImgCreate', { currProd: this.currProd, prodImgId });
    // Runs whatever the form returned, as a new title or display order changes the grid.
    await this.refresh();
  }

  protected deleteProdImg({ id }: Photo): Promise<void> {
    return this.changeAndRefresh(this.prodImgService.deleteProdImgList(id));
  }
}
