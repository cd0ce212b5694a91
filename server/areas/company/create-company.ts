import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { refuse } from '@server/channel/refusal';
import { funcs, users } from '@server/channel/tables';
import { Store } from '@server/store/store';
import { insertCompany, isCompanyNameTaken, isUserNameTaken, toUserName } from './directory';
import { CHINA_RIGHTS, Edition, StarterName } from './editions';
import { addStarterRoles } from './starter-roles';
import { roles, transProfiles, webSites } from './tables';

interface Registration {
  name: string;
  email?: string;
  mobile?: string;
  parId?: number;
  edition: Edition;
  /** "CN" starts the company in China mode. */
  loc: string;
  lang: string;
  /** The first user, who may do everything. */
  userName: string;
  /** Their password, as `hashPassword` returns it. */
  secret: Buffer;
}

/** A company that is being created. */
export interface NewCompany {
  store: Store;
  owner: number;
  loc: string;
  curr: string;
  edition: Edition;
  /** Chooses the Chinese name for a company in China, else the English one. */
  localName(...name: StarterName): string;
}

/** Adds the records that a new company gets from one domain. */
export type Starter = (company: NewCompany) => void;

const { COMMON_ACTIVE: stat } = StatusParam;

/** Makes a company that can work at once: its site, roles, first user and basic settings. */
export function createCompany(
  anyStore: Store,
  starters: Starter[],
  registration: Registration,
): { owner: number; user: number } {
  const { name, email, mobile, parId, edition, loc, lang, secret } = registration;
  const userName = toUserName(registration.userName);
  if (isUserNameTaken(anyStore, userName)) refuse('This user name is already taken');
  if (isCompanyNameTaken(anyStore, name)) refuse('A company of this name already exists');
  const { entId: owner, store } = insertCompany(anyStore, {
    name,
    email,
    mobile,
    parId,
    date1: today(),
  });
  const { webSiteId } = store.insert(webSites, {
    owner,
    name,
    kind: edition.kind,
    kindName: edition.name,
    type: TypeParam.WS_TYPE_ENT,
    stat,
  });
  const features = edition.rights.filter((val) => loc === 'CN' || !CHINA_RIGHTS.includes(val));
  for (const val of features) store.insert(funcs, { webSiteId, val, statFunc: stat });
  const localName = (english: string, chinese: string) => (loc === 'CN' ? chinese : english);
  const curr = loc === 'CN' ? 'CNY' : 'SGD';
  store.insert(transProfiles, {
    owner,
    loc,
    curr,
    prodAttrList: [TypeParam.PROD_T_NOMAL, TypeParam.PROD_T_SERVICE, TypeParam.PROD_T_FOOD].join(),
  });
  addStarterRoles(store);
  const administrator = store.first(roles, {})!;
  const { userId } = store.insert(users, {
    owner,
    userName,
    secret,
    fullName: name,
    firstName: name,
    email,
    mobile,
    lang,
    roleId: administrator.roleId,
    stat,
  });
  for (const starter of starters) starter({ store, owner, loc, curr, edition, localName });
  return { owner, user: userId };
}
