import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { areas, demos, starters } from '@server/areas';
import { createCompany } from '@server/areas/company/create-company';
import { editions } from '@server/areas/company/editions';
import { roles } from '@server/areas/company/tables';
import { Dispatcher } from '@server/channel/dispatcher';
import { hashPassword } from '@server/channel/password';
import { funcs, users } from '@server/channel/tables';
import { Store } from '@server/store/store';
import { DemoUser } from './demo-user';

/** The password of every demo account. */
export const PASSWORD = 'demo';

/** Fills an empty store with the demo companies, and has each domain add its records to them. */
export async function fillDemo(store: Store): Promise<void> {
  // Hashing is slow, so all accounts share one hash.
  const secret = await hashPassword(PASSWORD);
  const dispatcher = new Dispatcher({ store, areas, send: () => undefined });
  store.transaction(() => {
    createCompanies(store, secret);
    for (const demo of demos) demo((userName) => new DemoUser(dispatcher, store, userName));
  });
}

function createCompanies(store: Store, secret: Buffer): void {
  const [trading, restaurant, rental] = editions;
  // The provider of the system, under which companies register and whom they pay.
  const provider = createCompany(store, starters, {
    name: 'Business Cloud',
    edition: trading,
    loc: 'SG',
    lang: 'en',
    userName: 'provider',
    secret,
  });
  switchOn(store.of(provider.owner), [FuncParam.WEBSITEMGT]);
  const lionCity = createCompany(store, starters, {
    name: 'Lion City Trading',
    edition: trading,
    loc: 'SG',
    lang: 'en',
    userName: 'mei',
    secret,
  });
  store.update(users, lionCity.user, { firstName: 'Mei', lastName: 'Tan', fullName: 'Mei Tan' });
  switchOn(store.of(lionCity.owner), [FuncParam.ORD_AUDIT, FuncParam.FINANCE_INV_BY_DO]);
  addStaff(store.of(lionCity.owner), lionCity.owner, secret, 'arun', 'Arun', 'Pillai', 'Sales');
  addStaff(store.of(lionCity.owner), lionCity.owner, secret, 'wei', 'Wei Jie', 'Goh', 'Manager');
  addStaff(store.of(lionCity.owner), lionCity.owner, secret, 'priya', 'Priya', 'Menon', 'Staff');
  const chunfeng = createCompany(store, starters, {
    name: '上海春风贸易',
    edition: trading,
    loc: 'CN',
    lang: 'zh_CN',
    userName: 'chen',
    secret,
  });
  store.update(users, chunfeng.user, { firstName: '明', lastName: '陈', fullName: '陈明' });
  switchOn(store.of(chunfeng.owner), [FuncParam.FINANCE_INV_BY_DO]);
  const kopiCorner = createCompany(store, starters, {
    name: 'Kopi Corner',
    edition: restaurant,
    loc: 'SG',
    lang: 'en',
    userName: 'siti',
    secret,
  });
  store.update(users, kopiCorner.user, {
    firstName: 'Siti',
    lastName: 'Aziz',
    fullName: 'Siti Aziz',
  });
  switchOff(store.of(kopiCorner.owner), [FuncParam.WAREHOUSE, FuncParam.WAREHOUSEMGT]);
  const pocket = createCompany(store, starters, {
    name: 'Pocket Parts',
    edition: trading,
    loc: 'SG',
    lang: 'en',
    userName: 'raj',
    secret,
  });
  store.update(users, pocket.user, { firstName: 'Raj', lastName: 'Nair', fullName: 'Raj Nair' });
  switchOn(store.of(pocket.owner), [FuncParam.APP_LOCAL_DATA]);
  const copiers = createCompany(store, starters, {
    name: 'Island Copiers',
    edition: rental,
    loc: 'SG',
    lang: 'en',
    userName: 'grace',
    secret,
  });
  const copierStore = store.of(copiers.owner);
  store.update(users, copiers.user, { firstName: 'Grace', lastName: 'Ho', fullName: 'Grace Ho' });
  addStaff(copierStore, copiers.owner, secret, 'joyce', 'Joyce', 'Yeo', 'Rental Office');
  addStaff(copierStore, copiers.owner, secret, 'hafiz', 'Hafiz', 'Osman', 'Engineer');
}

function switchOn(store: Store, rights: number[]): void {
  for (const val of rights) store.insert(funcs, { val, statFunc: StatusParam.COMMON_ACTIVE });
}

function switchOff(store: Store, rights: number[]): void {
  store.delete(funcs, { roleId: 0, val: rights });
}

function addStaff(
  store: Store,
  owner: number,
  secret: Buffer,
  userName: string,
  firstName: string,
  lastName: string,
  role: string,
): void {
  store.insert(users, {
    owner,
    userName,
    secret,
    firstName,
    lastName,
    fullName: `${firstName} ${lastName}`,
    roleId: store.first(roles, { name: role })?.roleId,
    lang: 'en',
    stat: StatusParam.COMMON_ACTIVE,
  });
}
