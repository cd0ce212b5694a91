/*
 * Declares the tables for uploaded files and the records that point to them, for remarks,
 * categories and payment items, and for the list of documents with their users' turns and
 * favorites. Rows refer to each other by plain integer ids: an attachment names a `fileId`, an
 * album image an `albumId` as well, a turn an `activityId`. Where a row needs a field for the
 * server's own use, a small class here supplies it.
 */
import { Activity } from '@app/erp/entity/activity';
import { Album } from '@app/erp/entity/album';
import { AlbumImg } from '@app/erp/entity/album-img';
import { Attachment } from '@app/erp/entity/attachment';
import { CatgyData } from '@app/erp/entity/catgy-data';
import { Favorite } from '@app/erp/entity/favorite';
import { Rmk } from '@app/erp/entity/rmk';
import { PayItm } from '@app/crm/entity/pay-itm';
import { table } from '../table';

/** A picture or a document that a user sent. */
class StoredFile {
  fileId?: number;
  /** What its first bytes say that it is: "image/jpeg". */
  type?: string;
  bytes?: Buffer;
}

/**
 * The contents lie in the row itself, so a query that selects `bytes` loads the whole file.
 */
export const files = table(StoredFile, { fileId: 'id', type: 'text', bytes: 'blob' });

/**
 * The index leads with `owner`, so it serves a search by owner and type and also one by owner
 * alone.
 */
export const albums = table(
  Album,
  { albumId: 'id', owner: 'int', type: 'int' },
  { indexes: [['owner', 'type']] },
);

/**
 * Ties the shared image entity to the row of `files` that holds its picture.
 */
class StoredImg extends AlbumImg {
  fileId?: number;
}

export const albumImgs = table(
  StoredImg,
  {
    albumImgId: 'id',
    albumId: 'int',
    fileId: 'int',
    imgUrl: 'text',
    thurUrl: 'text',
    thurUrl2: 'text',
  },
  { alias: 'albumImg', indexes: [['albumId']] },
);

export const attachments = table(
  Attachment,
  { attachmentId: 'id', fileId: 'int', owner: 'int', type: 'int', fileUrl: 'text' },
  { indexes: [['owner', 'type']] },
);

export const rmks = table(
  Rmk,
  { rmkId: 'id', owner: 'int', type: 'int', stat: 'int', rmk1: 'text' },
  { indexes: [['owner', 'type']] },
);

export const catgyDatas = table(
  CatgyData,
  {
    catgyId: 'id',
    owner: 'int',
    type: 'int',
    name: 'text',
    num1: 'int',
    descri: 'text',
    catgyType: 'int',
    ord: 'int',
    stat: 'int',
  },
  { search: ['name'] },
);

export const payItms = table(PayItm, {
  payItmId: 'id',
  name: 'text',
  catgyType: 'int',
  fundType: 'int',
  iraCodeId: 'int',
  stmtId: 'int',
  descri: 'text',
  stat: 'int',
});

/** One row for a document, in its present state. */
export const activities = table(
  Activity,
  {
    activityId: 'id',
    type: 'int',
    custId: 'int',
    ref: 'text',
    name: 'text',
    entId: 'int',
    entName: 'text',
    custStat1: 'int',
    custStat2: 'int',
    curr: 'text',
    mny1: 'real',
    custMny1: 'real',
    crtDate: 'text',
  },
  { search: ['entName'], indexes: [['type', 'custId'], ['ref'], ['entId']] },
);

/** What a user has to do with a document. */
export type Task = 'audit' | 'todo';

/**
 * Ties one user to one activity. A document that user 3 must audit and user 4 must handle takes
 * two rows with the same `activityId`.
 */
class Turn {
  turnId?: number;
  activityId?: number;
  userId?: number;
  task?: Task;
}

/**
 * The two indexes serve both directions: from a user to the tasks that wait, and from a document
 * to its users. The column takes any text; `Task` limits it only when the code is type-checked.
 */
export const turns = table(
  Turn,
  { turnId: 'id', activityId: 'int', userId: 'int', task: 'text' },
  { indexes: [['userId'], ['activityId']] },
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
