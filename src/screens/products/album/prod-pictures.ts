import { Component, inject } from '@angular/core';
import { add, removeCircle } from 'ionicons/icons';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { ProdImgService } from '@app/pms/service/prod-img-service';
import { albumKit, PhotoAlbum } from '@screens/shared/photo/photo-album';
import type { Photo } from '@screens/shared/photo/photo-viewer';

/** The pictures of a product. A tap opens the picture's form. */
@Component({
  selector: 'prod-pictures',
  imports: albumKit,
  templateUrl: './prod-pictures.html',
  styleUrl: './prod-pictures.css',
})
export class ProdPictures extends PhotoAlbum {
  private readonly prodImgService = inject(ProdImgService);
  protected override readonly icons = { add, removeCircle };

  protected async read(prodId: number): Reply<Photo[]> {
    const pictures = await dataOf(this.prodImgService.getProdImgList({ prodId }));
    return success(
      pictures.map(({ prodImgId, title, thurUrl }) => ({
        id: prodImgId,
        title,
        thumbnail: thurUrl,
      })),
    );
  }

  protected upload(prodId: number, photo: File) {
    return this.prodImgService.uploadProdImg(prodId, photo);
  }

  protected delete(id: Id) {
    return this.prodImgService.deleteProdImgList(id);
  }

  protected async open({ id: prodImgId }: Photo): Promise<void> {
    await this.navigation.modal('ProdImgCreate', { prodImgId });
    await this.load();
  }

  protected async remove({ id }: Photo): Promise<void> {
    await this.run(this.delete(id));
    await this.load();
  }
}
