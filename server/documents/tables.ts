import { Audit } from '@app/crm/entity/audit';
import { AuditRel } from '@app/crm/entity/audit-rel';
import { Activity } from '@app/erp/entity/activity';
import { Album } from '@app/erp/entity/album';
import { AlbumImg } from '@app/erp/entity/album-img';
import { Attachment } from '@app/erp/entity/attachment';
import { Favorite } from '@app/erp/entity/favorite';
import { Rmk } from '@app/erp/entity/rmk';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { PICTURE_COLUMNS } from '@server/channel/uploads';
import { Row, table } from '@server/store/table';
import { POSTAL_COLUMNS } from './postal-columns';

/** A running number of a company: product references, document references, … */
class CustSeq {
  custSeqId?: number;
  name?: string;
  last?: number;
}

export const sequences = table(CustSeq, { custSeqId: 'id', name: 'text', last: 'int' });

class StoredAuditRel extends AuditRel {
  auditRelId?: number;
}

export const auditRels = table(
  StoredAuditRel,
  { auditRelId: 'id', type: 'int', frId: 'int', toId: 'int', owner: 'int' },
  { alias: 'auditRel', indexes: [['frId', 'type']] },
);

export const audits = table(
  Audit,
  {
    auditId: 'id',
    type: 'int',
    custId: 'int',
    custRef: 'text',
    custName: 'text',
    auditor: 'int',
    asker: 'int',
    writer: 'int',
    staffId: 'int',
    stat: 'int',
    owner: 'int',
    editDate: 'text',
  },
  {
    form: { rmk: 'note' },
    indexes: [
      ['type', 'custId'],
      ['auditor', 'stat'],
      ['auditor', 'type'],
    ],
  },
);

/** One row for a document, in its present state. */
export const activities = table(
  Activity,
  {
    activityId: 'id',
    type: 'int',
    custId: 'int',
    ref: 'text',
    entId: 'int',
    entName: 'text',
    custStat1: 'int',
    custStat2: 'int',
    statAudit: 'int',
    curr: 'text',
    mny1: 'real',
    custMny1: 'real',
    crtDate: 'text',
  },
  { search: ['entName'], indexes: [['type', 'custId'], ['ref'], ['entId']] },
);

export type Notice = Row<typeof activities>;

/** A user's list of notices: documents to approve, to act on, or of their own that were approved. */
export type Task = 'audit' | 'todo' | 'approved';

/** A notice's place on one user's list. */
export interface Recipient {
  userId: number;
  task: Task;
}

class NoticeTask {
  noticeTaskId?: number;
  activityId?: number;
  userId?: number;
  task?: Task;
}

export const noticeTasks = table(
  NoticeTask,
  { noticeTaskId: 'id', activityId: 'int', userId: 'int', task: 'text' },
  { indexes: [['userId'], ['activityId']] },
);

export const rmks = table(
  Rmk,
  { rmkId: 'id', owner: 'int', type: 'int', stat: 'int' },
  { form: { rmk1: 'note' }, indexes: [['owner', 'type']] },
);

/** Whom a document is billed to, or where its goods go. It is a copy, and no part of the address book. */
export const transfAddrs = table(
  TransfAddr,
  { transfAddrId: 'id', transfId: 'int', transfType: 'int' },
  {
    form: {
      company: 'text',
      contact: 'text',
      tel: 'tel',
      mobile: 'tel',
      email: 'email',
      ...POSTAL_COLUMNS,
      warehouseId: 'foreignId',
    },
    indexes: [['transfId', 'transfType']],
  },
);

export const albums = table(
  Album,
  { albumId: 'id', owner: 'int', type: 'int' },
  { indexes: [['owner', 'type']] },
);

class StoredImg extends AlbumImg {
  fileId?: number;
}

export const albumImgs = table(
  StoredImg,
  { albumImgId: 'id', albumId: 'int', ...PICTURE_COLUMNS },
  { alias: 'albumImg', indexes: [['albumId']] },
);

export const attachments = table(
  Attachment,
  { attachmentId: 'id', fileId: 'int', owner: 'int', type: 'int', fileUrl: 'text' },
  { indexes: [['owner', 'type']] },
);

/** Each belongs to a user, its `owner`. */
export const favorites = table(
  Favorite,
  {
    favoriteId: 'id',
    owner: 'int',
    customer: 'int',
    type: 'int',
    title: 'text',
    crtDate: 'text',
  },
  { indexes: [['owner']] },
);
