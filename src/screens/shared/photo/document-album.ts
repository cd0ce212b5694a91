/*
 * Fills in the steps that `PhotoAlbum` leaves open, using the album calls of `AttachmentService`.
 * The base class decides when to read, upload or delete; this class picks the request and turns
 * the server's rows into `Photo` objects.
 */
import { Component, inject, Input } from '@angular/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { AlbumType, AttachmentService } from '@app/erp/service/attachment-service';
import { albumKit, PhotoAlbum } from './photo-album';
import type { Photo } from './photo-viewer';

/** The photos of a document. */
@Component({
  selector: 'document-album',
  imports: albumKit,
  templateUrl: './photo-album.html',
  styleUrl: './photo-album.css',
})
export class DocumentAlbum extends PhotoAlbum {
  private readonly attachmentService = inject(AttachmentService);
  /** An `ALBUM_T_` code. */
  @Input({ required: true }) type!: AlbumType;

  /**
   * Takes two requests in turn, because the pictures are queried with the album that the first one
   * answers.
   */
  protected async read(owner: number): Reply<Photo[]> {
    const album = await dataOf(this.attachmentService.checkOrCreateAlbum(this.type, owner));
    const photos = await dataOf(this.attachmentService.getAlbumImgListByAttr(album));
    return success(
      photos.map(({ albumImgId, imgUrl, thurUrl }) => ({
        id: albumImgId,
        url: imgUrl,
        thumbnail: thurUrl,
      })),
    );
  }

  protected upload(owner: number, photo: File): Reply {
    return this.attachmentService.uploadAlbumImg(this.type, owner, photo);
  }

  /**
   * The id is the `albumImgId` that `read` stored in the photo, not the album's own.
   */
  protected delete(id: Id): Reply {
    return this.attachmentService.deleteAlbumImgList(id);
  }
}
