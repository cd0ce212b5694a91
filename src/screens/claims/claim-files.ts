/*
 * Fits the shared photo album to claims by giving it the attachment type and the two service calls
 * for claims. Uploading a file yields a number, while attaching stores the record that ties a file
 * to its claim.
 */
import { Component } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Attachment } from '@app/erp/entity/attachment';
import { FileAttachments } from '@screens/shared/photo/file-attachments';
import { albumKit } from '@screens/shared/photo/photo-album';

/** The receipts of a claim. */
@Component({
  selector: 'claim-files',
  imports: albumKit,
  templateUrl: '../shared/photo/photo-album.html',
  styleUrl: '../shared/photo/photo-album.css',
})
export class ClaimFiles extends FileAttachments {
  protected readonly type = TypeParam.ATTACHMENT_T_CLAIM;

  protected uploadFile(file: File): Reply<number> {
    return this.attachmentService.uploadClaimFile(file);
  }

  protected attach(attachment: Attachment): Reply {
    return this.attachmentService.createClaimAttachment(attachment);
  }
}
