/*
 * Pairs the entity classes of companies and users with the columns that the database keeps of
 * them. A `Store` or a `View` takes the exported definitions to read rows.
 */
import { Ent } from '@app/crm/entity/ent';
import { UserInfo } from '@app/crm/entity/user-info';
import { table } from '../table';
/** Companies stand above the companies' own records: each can be known to many others. */
export const ents = table(
  Ent,
  {
    entId: 'id',
    entCode: 'text',
    name: 'text',
    fullName: 'text',
    email: 'text',
    mobile: 'text',
    tel: 'text',
    userCode: 'text',
    parId: 'int',
    crtDate: 'text',
    date1: 'text',
    text3: 'text',
    stat: 'int',
  },
  { search: ['name'] },
);
/**
 * Gives the two server-side columns a field in the row without putting them on the shared
 * `UserInfo`.
 */
class StoredUser extends UserInfo {
  /** Salt and hash; an account without one can't be used to sign in. */
  secret;
  lang;
}
/**
 * A `View` of this table made without `columns` counts `secret` among those it shows; one that
 * names its columns leaves it out unless it is listed.
 */
export const users = table(
  StoredUser,
  {
    userId: 'id',
    owner: 'int',
    userName: 'text',
    secret: 'blob',
    lang: 'text',
    userCode: 'text',
    custCode: 'text',
    firstName: 'text',
    lastName: 'text',
    firstNamecn: 'text',
    lastNamecn: 'text',
    fullName: 'text',
    roleId: 'int',
    roleList: 'text',
    type: 'int',
    kind: 'int',
    stat: 'int',
    salutation: 'text',
    dob: 'text',
    tel: 'text',
    fax: 'text',
    mobile: 'text',
    email: 'text',
    cnty: 'text',
    citizenship: 'text',
    race: 'text',
    ic: 'text',
    icscan: 'text',
    passport: 'text',
    passportscan: 'text',
    photo: 'text',
    num1: 'int',
    num2: 'int',
    text1: 'text',
    text2: 'text',
    text3: 'text',
  },
  { alias: 'user', search: ['fullName'], indexes: [['userName']] },
);
