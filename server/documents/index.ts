import { albumActions } from './album';
import { approverActions, assignmentActions, auditActions } from './approval';
import { attachmentActions } from './attachments';
import { bookmarkActions } from './bookmarks';
import { fileActions } from './files';
import { memoActions } from './memo';
import { noticeActions } from './notices';
import { numberActions } from './numbers';
import * as tables from './tables';

export const documentsDomain = {
  actions: {
    activity: [noticeActions],
    attachment: [attachmentActions],
    audit: [auditActions],
    content: [albumActions],
    favorite: [bookmarkActions],
    file: [fileActions],
    rmk: [memoActions],
    staff: [assignmentActions],
    system: [numberActions],
    user: [approverActions],
  },
  tables,
};
