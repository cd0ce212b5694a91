/*
 * Connects the general photo album to a product's pictures. The base class brings the album's
 * behaviour, while this class supplies the three calls it needs: reading, uploading and deleting.
 * Reading also renames the fields of a picture to those of a Photo.
 */
import { Component, EventEmitter, inject, Output } from '@angular/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { ProdImgService } from '@app/pms/service/prod-img-service';
import { albumKit, PhotoAlbum } from '@screens/shared/photo/photo-album';
import type { Photo } from '@screens/shared/photo/photo-viewer';

/** The thumbnails of a product's pictures, each with a button that deletes it. */
@Component({
  selector: 'prod-pictures',
  imports: albumKit,
  templateUrl: './prod-pictures.html',
  styleUrl: './prod-pictures.css',
})
export class ProdPictures extends PhotoAlbum {
  private readonly prodImgService = inject(ProdImgService);
  /** The index of the picture that was tapped. */
  @Output() readonly tapped = new EventEmitter<number>();

  protected async read(prodId: number): Reply<Photo[]> {
    // `dataOf` takes the rows out of the reply so they can be mapped, and `success` wraps the
    // result as a reply again.
    const pictures = await dataOf(this.prodImgService.getProdImgList({ prodId }));
    return success(
      pictures.map(({ prodImgId, title, imgUrl, thurUrl }) => ({
        id: prodImgId,
        title,
        url: imgUrl,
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
}
