/*
 * Connects the shared photo album to the photos of one job. The stage decides which list read()
 * fetches and where upload() sends a file, while deleting needs only the photo's id and is the
 * same for both. The owner that the album is given arrives here as prjJobId.
 */
import { Component, inject, Input } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { PrjImgService } from '@app/pms/service/prj-img-service';
import { albumKit, PhotoAlbum } from '@screens/shared/photo/photo-album';
import type { Photo } from '@screens/shared/photo/photo-viewer';

/** The photos from a job's start, or those from its close. */
@Component({
  selector: 'job-album',
  imports: albumKit,
  templateUrl: '../../shared/photo/photo-album.html',
  styleUrl: '../../shared/photo/photo-album.css',
})
export class JobAlbum extends PhotoAlbum {
  private readonly prjImgService = inject(PrjImgService);
  @Input({ required: true }) stage!: 'start' | 'close';
  @Input({ required: true }) override heading = '';

  protected read(prjJobId: number): Reply<Photo[]> {
    const reply =
      this.stage === 'start'
        ? this.prjImgService.getPrjJobStartImgList({ prjJobId })
        : this.prjImgService.getPrjJobCloseImgList({ prjJobId });
    // Renames the columns to what the album and the viewer work with. The id has to come along, as
    // delete() needs it to name the photo.
    return mapReply(reply, (photos) =>
      photos.map(({ prjImgId, imgUrl, thurUrl }) => ({
        id: prjImgId,
        url: imgUrl,
        thumbnail: thurUrl,
      })),
    );
  }

  protected upload(prjJobId: number, photo: File): Reply {
    // Must choose by the same stage as read(), or a new photo would turn up in the other album.
    return this.stage === 'start'
      ? this.prjImgService.uploadAttachmentFileForStart(prjJobId, photo)
      : this.prjImgService.uploadAttachmentFileForClose(prjJobId, photo);
  }

  /** A job's photo is deleted without a question. */
  protected override deleteAttachmentFile(photo: Photo): Promise<void> {
    // Goes straight to the inherited remove().
    return this.remove(photo);
  }

  protected delete(id: Id): Reply {
    return this.prjImgService.deletePrjJobImgList(id);
  }
}
