import { addressActions } from './addresses';
import { albumActions, albumUploadActions } from './album';
import { approverActions, assignmentActions, auditActions } from './approval';
import { attachmentActions, attachmentUploadActions } from './attachments';
import { bookmarkActions } from './bookmarks';
import { fileActions } from './files';
import { memoActions } from './memo';
import { noticeActions } from './notices';
import { printActions } from './printing';
import * as tables from './tables';

/** Most of these actions are open to every user, since the document's kind says who may do what. */
export const documentsDomain = {
  actions: {
    activity: [noticeActions],
    attachment: [attachmentActions],
    audit: [auditActions],
    content: [albumActions],
    favorite: [bookmarkActions],
    file: [fileActions, albumUploadActions, attachmentUploadActions],
    rmk: [memoActions],
    staff: [assignmentActions],
    trans: [printActions],
    transf: [addressActions],
    user: [approverActions],
  },
  tables,
};
