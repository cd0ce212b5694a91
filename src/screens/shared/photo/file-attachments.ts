import { Directive, inject } from '@angular/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Attachment } from '@app/erp/entity/attachment';
import { AttachmentService } from '@app/erp/service/attachment-service';
import { PhotoAlbum } from './photo-album';
import type { Photo } from './photo-viewer';

/** The files of a record that has attachments instead of an album. It uses `photo-album.html`. */
@Directive()
export abstract class FileAttachments extends PhotoAlbum {
  protected readonly attachmentService = inject(AttachmentService);
  /** An `ATTACHMENT_T_` code. */
  protected abstract readonly type: number;

  /** Answers the new file's id. */
  protected abstract uploadFile(file: File): Reply<number>;
  protected abstract attach(attachment: Attachment): Reply;

  protected async read(owner: number): Reply<Photo[]> {
    const query = Object.assign(new Attachment(), { owner, type: this.type });
    const files = await dataOf(this.attachmentService.getAttachmentListByAttr(query));
    return success(
      files.map(({ attachmentId, fileUrl }) => ({
        id: attachmentId,
        url: fileUrl,
        thumbnail: fileUrl,
      })),
    );
  }

  /** The file is uploaded first, and then attached to the record. */
  protected async upload(owner: number, photo: File): Reply {
    const sent = await this.uploadFile(photo);
    return sent.ok ? this.attach({ fileId: sent.data, owner }) : sent;
  }

  protected delete(id: Id): Reply {
    return this.attachmentService.deleteAttachmentList(id);
  }
}
