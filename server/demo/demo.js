/*
 * Founds five companies one after another in an empty store, then gives two of them extra features
 * and one an employee. Founding takes the whole store, while later rows go through
 * store.of(owner), which narrows it to one company. A company must therefore be founded before
 * anything is added to it, since founding yields the owner.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { FuncParam } from '@app/core/entity/func-param';
import { editions } from '../areas/editions';
import { found } from '../areas/founding';
import { seal } from '../channel/password';
import { funcs, roles } from '../store/tables/cms';
import { users } from '../store/tables/crm';
/** The password of every demo account. */
export const PASSWORD = 'demo';
/** Fills an empty store with companies that have something to show. */
export function fill(store) {
  // Taken by position, so the order of editions matters: swapping its first two entries would make
  // Kopi Corner a trading company.
  const [trading, restaurant] = editions;
  // The provider of the system, under which companies register.
  found(store, {
    name: 'Business Cloud',
    edition: trading,
    loc: 'SG',
    lang: 'en',
    userName: 'provider',
    password: PASSWORD,
  });
  const harbour = found(store, {
    name: 'Lion City Trading',
    edition: trading,
    loc: 'SG',
    lang: 'en',
    userName: 'mei',
    password: PASSWORD,
  });
  switchOn(store.of(harbour.owner), [FuncParam.ORD_AUDIT]);
  hire(store.of(harbour.owner), harbour.owner, 'arun', 'Arun', 'Pillai', 'Sales');
  found(store, {
    name: '上海春风贸易',
    edition: trading,
    loc: 'CN',
    lang: 'zh_CN',
    userName: 'chen',
    password: PASSWORD,
  });
  found(store, {
    name: 'Kopi Corner',
    edition: restaurant,
    loc: 'SG',
    lang: 'en',
    userName: 'siti',
    password: PASSWORD,
  });
  const pocket = found(store, {
    name: 'Pocket Parts',
    edition: trading,
    loc: 'SG',
    lang: 'en',
    userName: 'raj',
    password: PASSWORD,
  });
  switchOn(store.of(pocket.owner), [FuncParam.APP_LOCAL_DATA]);
}
function switchOn(store, rights) {
  for (const val of rights) store.insert(funcs, { val, statFunc: StatusParam.COMMON_ACTIVE });
}
/**
 * The role is looked up by name in the company's own store, so it has to exist there beforehand.
 * An unknown name doesn't throw here but leaves roleId undefined.
 */
function hire(store, owner, userName, firstName, lastName, role) {
  store.insert(users, {
    owner,
    userName,
    secret: seal(PASSWORD),
    firstName,
    lastName,
    fullName: `${firstName} ${lastName}`,
    roleId: store.first(roles, { name: role })?.roleId,
    lang: 'en',
    stat: StatusParam.COMMON_ACTIVE,
  });
}
