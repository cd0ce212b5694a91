import { Component } from '@angular/core';
import { Prod } from '@app/pms/entity/prod';
import { SessionPage } from '@screens/base/page/session-page';
import { kit } from '@screens/shared/page/kit';
import { ProdPictures } from './prod-pictures';

/** The album of a product with large thumbnails. */
@Component({
  selector: 'prod-album',
  imports: [ProdPictures, kit],
  template: `
    <screen-page heading="Product Album">
      <pull-refresh [screen]="pictures" />
      <prod-pictures
        #pictures
        style="--photo: 160px"
        [owner]="currProd.prodId"
        (tapped)="gotoEditProdImgDetail(pictures, $event)"
      />
    </screen-page>
  `,
})
export class ProdAlbum extends SessionPage {
  currProd!: Prod;

  protected async gotoEditProdImgDetail(pictures: ProdPictures, index: number): Promise<void> {
    const prodImgId = pictures.loader.value?.[index].id;
    await this.navigation.modal('ProdImgCreate', { currProd: this.currProd, prodImgId });
    await pictures.load();
  }
}
