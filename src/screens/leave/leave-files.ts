/*
 * Adapts the shared photo album to leave requests by naming the attachment type and the service
 * calls to use. A picture takes two calls: uploadFile sends the file and replies with a number,
 * while attach stores the Attachment record.
 */
import { Component } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Attachment } from '@app/erp/entity/attachment';
import { FileAttachments } from '@screens/shared/photo/file-attachments';
import { albumKit } from '@screens/shared/photo/photo-album';

/** The pictures that are attached to a leave request. */
@Component({
  selector: 'leave-files',
  imports: albumKit,
  templateUrl: '../shared/photo/photo-album.html',
  styleUrl: '../shared/photo/photo-album.css',
})
export class LeaveFiles extends FileAttachments {
  protected readonly type = TypeParam.ATTACHMENT_T_LEAVE;

  protected uploadFile(file: File): Reply<number> {
    return this.attachmentService.uploadLeaveFile(file);
  }

  protected attach(attachment: Attachment): Reply {
    return this.attachmentService.createLeaveAttachment(attachment);
  }
}
