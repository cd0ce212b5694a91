import { TypeParam } from '@app/core/entity/type-param';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { files } from '@server/channel/tables';
import { deleteFiles, fileAddress } from '@server/channel/uploads';
import { attachments } from './tables';

/** The files of leave requests and claims. */
export const attachmentActions: Area = signedIn({
  createLeaveAttachment: attach(TypeParam.ATTACHMENT_T_LEAVE),
  createClaimAttachment: attach(TypeParam.ATTACHMENT_T_CLAIM),
  getAttachmentList: (call) => ({
    Attachment: call.store.find(attachments, {
      owner: call.number('attachment.owner'),
      type: call.number('attachment.type'),
    }),
  }),
  deleteAttachmentList,
});

/** Gives an uploaded file to a request. */
function attach(type: number): Action {
  return (call) => {
    const owner = call.number('attachment.owner') || refuse('Please Save First.');
    const { fileId = 0 } =
      call.store.get(files, call.number('attachment.fileId')) ?? refuse('No Data');
    call.store.insert(attachments, { owner, type, fileId, fileUrl: fileAddress(fileId) });
    return 'Save successfully';
  };
}

function deleteAttachmentList(call: Call): string {
  const found = call.store.find(attachments, { attachmentId: call.ids('attachmentIdList') });
  if (!found.length) refuse('No Data');
  deleteFiles(call, found);
  call.store.delete(attachments, {
    attachmentId: found.map(({ attachmentId = 0 }) => attachmentId),
  });
  return 'Done';
}
