/*
 * Edits the details of a picture that already exists; it neither uploads nor creates one. The
 * record comes from `read`, is changed by the form and goes back whole through `write`. The
 * picture itself can be opened in the viewer.
 */
import { Component, inject } from '@angular/core';
import { refusal, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { PhotoPipe } from '@app/core/util/pipes';
import { Prod } from '@app/pms/entity/prod';
import { ProdImg } from '@app/pms/entity/prod-img';
import { ProdImgService } from '@app/pms/service/prod-img-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** The form of a picture's title, display order and description. */
@Component({
  selector: 'prod-img-create',
  templateUrl: './prod-img-create.html',
  styleUrl: './prod-img-create.css',
  imports: [PhotoPipe, formKit, kit],
})
export class ProdImgCreate extends FormPage<ProdImg> {
  private readonly prodImgService = inject(ProdImgService);

  /** The product whose album holds the picture. */
  currProd?: Pick<Prod, 'prodId'>;
  prodImgId: Needed<Id>;

  protected async read(): Reply<ProdImg> {
    const { prodImgId } = this;
    // Without an id the form gets a refusal in place of a record, and no request is sent.
    return prodImgId
      ? this.prodImgService.getProdImgByAttr({ prodImgId })
      : refusal('This was not found');
  }

  protected write(picture: ProdImg) {
    return this.prodImgService.updateProdImg(picture);
  }

  protected showProdImg({ imgUrl: url, title }: ProdImg): void {
    // The viewer takes a list of photos, so the single picture is wrapped in one.
    void this.navigation.modal('PhotoViewer', { photos: [{ url, title }] });
  }
}
