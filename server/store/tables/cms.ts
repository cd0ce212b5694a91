/*
 * Describes the tables for sites, grants, roles, profiles, settings and running numbers. Loading
 * the module touches no database; Store.prepare creates what is described here. None of the tables
 * has form columns, so only the server sets their values.
 */
import { Func } from '@app/cms/entity/func';
import { Role } from '@app/cms/entity/role';
import { WebSite } from '@app/cms/entity/web-site';
import { SystemInfo } from '@app/erp/entity/system-info';
import { TransProfile } from '@app/core/entity/trans-profile';
import { table } from '../table';

export const webSites = table(WebSite, {
  webSiteId: 'id',
  owner: 'int',
  name: 'text',
  kind: 'int',
  kindName: 'text',
  type: 'int',
  stat: 'int',
});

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

export const roles = table(
  Role,
  { roleId: 'id', entId: 'int', type: 'int', name: 'text', purview: 'int', stat: 'int' },
  { search: ['name'] },
);

/**
 * Adds the id that table() demands: it throws if no column has the type 'id'.
 */
class StoredProfile extends TransProfile {
  transProfileId?: number;
}

/**
 * The SQL table is named after the class, StoredProfile, so renaming the class would lead prepare
 * to create a new, empty table. The alias changes only the name used in form parameters.
 */
export const transProfiles = table(
  StoredProfile,
  { transProfileId: 'id', owner: 'int', loc: 'text', curr: 'text', prodAttrList: 'text' },
  { alias: 'transProfile' },
);

/** The lists that company settings are kept in. */
export type SettingsList =
  | 'payment'
  | 'currency'
  | 'unit'
  | 'point'
  | 'onlinePayment'
  | 'leaveType'
  | 'claimType'
  | 'workSchedule';

class StoredSetting extends SystemInfo {
  list?: SettingsList;
}

/**
 * float1 is kept as text too, so it sorts as text: "10" before "9".
 */
export const systemInfos = table(
  StoredSetting,
  {
    systemInfoId: 'id',
    list: 'text',
    key: 'text',
    val1: 'text',
    val2: 'text',
    val3: 'text',
    float1: 'text',
    text1: 'text',
    text2: 'text',
    text3: 'text',
    text4: 'text',
    ext1: 'text',
    ext2: 'text',
    ext3: 'text',
    ext4: 'text',
    descri: 'text',
  },
  { alias: 'systemInfo', indexes: [['list']] },
);

/** A running number of a company: product references, document references, … */
export class CustSeq {
  custSeqId?: number;
  name?: string;
  last?: number;
}

export const sequences = table(CustSeq, { custSeqId: 'id', name: 'text', last: 'int' });
