/*
 * Declares how companies, their sites, roles, profiles and sign-in counts are stored, by giving
 * for each entity class the columns and their kinds. Fields of a class that are not listed here
 * are not declared as columns.
 */
import { Role } from '@app/cms/entity/role';
import { WebSite } from '@app/cms/entity/web-site';
import { TransProfile } from '@app/core/entity/trans-profile';
import { Ent } from '@app/crm/entity/ent';
import { table } from '@server/store/table';

/** All companies, including customers and suppliers. The rows belong to no single company. */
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
  { missing: 'The company was not found', search: ['name'] },
);

export const webSites = table(WebSite, {
  webSiteId: 'id',
  owner: 'int',
  name: 'text',
  kind: 'int',
  kindName: 'text',
  type: 'int',
  stat: 'int',
});

/**
 * The rights of a role are not kept here but in funcs, under its roleId.
 */
export const roles = table(
  Role,
  { roleId: 'id', entId: 'int', type: 'int', name: 'text', purview: 'int', stat: 'int' },
  { search: ['name'] },
);

/**
 * Adds the row's own id, which the table below declares as its 'id' column, to the entity that is
 * shared with the app.
 */
class StoredProfile extends TransProfile {
  transProfileId?: number;
}

export const transProfiles = table(
  StoredProfile,
  { transProfileId: 'id', owner: 'int', loc: 'text', curr: 'text', prodAttrList: 'text' },
  { alias: 'transProfile' },
);

class SignInCount {
  signInCountId?: number;
  day?: string;
  /**
   * Indexed together with the day, as a count belongs to one user on one day.
   */
  userId?: number;
  count?: number;
}

/** How often a user signed in on a day. */
export const signInCounts = table(
  SignInCount,
  { signInCountId: 'id', day: 'day', userId: 'int', count: 'int' },
  { indexes: [['day', 'userId']] },
);
