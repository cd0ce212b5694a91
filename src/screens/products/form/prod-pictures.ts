import { Component, inject } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { ProdImgService } from '@app/pms/service/prod-img-service';
import { albumKit, PhotoAlbum } from '@screens/shared/photo/photo-album';
import type { Photo } from '@screens/shared/photo/photo-viewer';
import { readPhotos } from '../album/read-photos';

/** The album section of the product form. */
@Component({
  selector: 'prod-pictures',
  imports: albumKit,
  templateUrl: '../../shared/photo/photo-album.html',
  styleUrl: '../../shared/photo/photo-album.css',
})
export class ProdPictures extends PhotoAlbum {
  private readonly prodImgService = inject(ProdImgService);
  protected override readonly heading = 'Album';

  protected read(prodId: number) {
    return readPhotos(this.prodImgService, prodId);
  }

  protected upload(prodId: number, photo: File) {
    return this.prodImgService.uploadProdImg(prodId, photo);
  }

  protected delete(id: Id) {
    return this.prodImgService.deleteProdImgList(id);
  }

  /** Opens the album screen, unless the pictures may only be looked at. */
  protected override async show(photo: Photo): Promise<void> {
    if (this.readonly) return super.show(photo);
    await this.navigation.modal('ProdAlbum', { currProd: { prodId: this.owner } });
    await this.load();
  }

  /** A product's picture is deleted without a question. */
  protected override deleteAttachmentFile(photo: Photo): Promise<void> {
    return this.remove(photo);
  }
}
