import { Component, inject, Input } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Attachment } from '@app/erp/entity/attachment';
import { AttachmentService } from '@app/erp/service/attachment-service';
import { albumKit, PhotoAlbum } from './photo-album';
import type { Photo } from './photo-viewer';

/** The files of a leave request or a claim. */
@Component({
  selector: 'file-attachments',
  imports: albumKit,
  templateUrl: './photo-album.html',
  styleUrl: './photo-album.css',
})
export class FileAttachments extends PhotoAlbum {
  private readonly attachmentService = inject(AttachmentService);
  @Input({ required: true }) kind!: 'leave' | 'claim';

  protected async list(owner: number): Promise<Photo[]> {
    const { ATTACHMENT_T_LEAVE, ATTACHMENT_T_CLAIM } = TypeParam;
    const type = this.kind === 'leave' ? ATTACHMENT_T_LEAVE : ATTACHMENT_T_CLAIM;
    const query = Object.assign(new Attachment(), { owner, type });
    const files = await this.askList(this.attachmentService.getAttachmentListByAttr(query));
    return files.map(({ attachmentId, fileUrl }) => ({
      id: attachmentId,
      url: fileUrl,
      thumbnail: fileUrl,
    }));
  }

  /** The file is uploaded first, and then attached to the request. */
  protected async upload(owner: number, photo: File): Reply {
    const service = this.attachmentService;
    const leave = this.kind === 'leave';
    const sent = await (leave ? service.uploadLeaveFile(photo) : service.uploadClaimFile(photo));
    if (!sent.ok) return sent;
    const file = { fileId: sent.data, owner };
    return leave ? service.createLeaveAttachment(file) : service.createClaimAttachment(file);
  }

  protected delete(id: Id): Reply {
    return this.attachmentService.deleteAttachmentList(id);
  }
}
