import { Func } from '@app/cms/entity/func';
import { UserInfo } from '@app/crm/entity/user-info';
import { table } from '@server/store/table';

class StoredUser extends UserInfo {
  /** Salt and hash; an account without one can't be used to sign in. */
  secret?: Buffer;
  lang?: string;
}

export const users = table(
  StoredUser,
  {
    userId: 'id',
    owner: 'int',
    secret: 'blob',
    lang: 'text',
    fullName: 'text',
    stat: 'int',
  },
  {
    missing: 'The staff member was not found',
    form: {
      userName: 'text',
      custCode: 'text',
      firstName: 'text',
      lastName: 'text',
      roleId: 'foreignId',
      roleList: 'text',
      salutation: 'text',
      dob: 'pastDay',
      tel: 'tel',
      mobile: 'tel',
      email: 'email',
      cnty: 'text',
      citizenship: 'text',
      race: 'text',
      ic: 'text',
      passport: 'text',
    },
    alias: 'user',
    search: ['fullName'],
    globalIndexes: [['userName']],
  },
);

/** A row without a role is a grant to the whole site. */
export const funcs = table(
  Func,
  {
    funcId: 'id',
    webSiteId: 'int',
    roleId: 'int',
    val: 'int',
    statFunc: 'int',
  },
  { indexes: [['roleId', 'val']] },
);

/** The answer to a request that has changed something, for a client that didn't get it. */
class KeptAnswer {
  keptAnswerId?: number;
  /** The user, the action and the request's number. */
  request?: string;
  /** A hash of what the form held. */
  content?: string;
  /** As JSON. */
  answer?: string;
}

export const keptAnswers = table(
  KeptAnswer,
  { keptAnswerId: 'id', request: 'text', content: 'text', answer: 'note' },
  { indexes: [['request']] },
);

/** A picture or a document that a user sent. */
class StoredFile {
  fileId?: number;
  /** The media type, detected from the first bytes: "image/jpeg". */
  type?: string;
  bytes?: Buffer;
  /** The document whose readers alone see it, if it belongs to one. */
  documentTable?: string;
  documentId?: number;
  /** The user who alone sees it, while it waits to be given to a document. */
  privateTo?: number;
  /** When it was sent. */
  createdOn?: string;
}

export const files = table(
  StoredFile,
  {
    fileId: 'id',
    type: 'text',
    bytes: 'blob',
    documentTable: 'text',
    documentId: 'int',
    privateTo: 'int',
    createdOn: 'dateTime',
  },
  { missing: 'The file was not found', indexes: [['privateTo']] },
);
