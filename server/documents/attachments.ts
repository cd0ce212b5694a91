/*
 * Ties uploaded files to leave requests and claims, and lists or deletes them. An upload answers a
 * number, which the form posts back as `fileId` along with an owner, and attach() then writes the
 * row that joins the two. Inserts and deletes run inside a callback of editOwner, and the list is
 * read from the store that readOwner answers.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { Attachment } from '@app/erp/entity/attachment';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { listedRows } from '@server/channel/rows';
import { deleteFiles } from '@server/channel/uploads';
import { editOwner, readOwner } from './extras';
import { linkFile, storePrivateFile } from './files';
import { attachments } from './tables';

/** The files of leave requests and claims. Each is uploaded first, and then attached by its id. */
export const attachmentActions: Area = signedIn({
  createLeaveAttachment: attach(TypeParam.ATTACHMENT_T_LEAVE),
  createClaimAttachment: attach(TypeParam.ATTACHMENT_T_CLAIM),
  getAttachmentList,
  deleteAttachmentList,
});

export const attachmentUploadActions: Area = signedIn({
  uploadLeveAttachmentFile: uploadFile,
  uploadClaimReceiptFile: uploadFile,
});

function uploadFile(call: Call): number {
  return storePrivateFile(call, 'image/', 'application/pdf');
}

/**
 * The type is fixed by the action and isn't read from the form. With the posted owner it makes the
 * key that finds the document and also fills the new row.
 */
function attach(type: number): Action {
  return (call) => {
    const key = { type, owner: call.number('attachment.owner') };
    const fileId = call.number('attachment.fileId');
    editOwner(call, 'attachments', key, (document) => {
      call.store.insert(attachments, { ...key, fileId, fileUrl: linkFile(call, fileId, document) });
    });
    return 'Save successfully';
  };
}

function getAttachmentList(call: Call): { Attachment: Attachment[] } {
  const key = { type: call.number('attachment.type'), owner: call.number('attachment.owner') };
  return { Attachment: readOwner(call, 'attachments', key).store.find(attachments, key) };
}

function deleteAttachmentList(call: Call): string {
  // The listed rows may have different owners, so each goes through editOwner by itself. The row
  // can serve as the key because it carries its own type and owner.
  for (const attachment of listedRows(call, attachments)) {
    editOwner(call, 'attachments', attachment, () => {
      deleteFiles(call, [attachment]);
      call.store.delete(attachments, attachment.attachmentId);
    });
  }
  return 'Deleted';
}
