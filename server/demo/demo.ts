import { StatusParam } from '@app/core/entity/status-param';
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { areas } from '../areas';
import { editions } from '../areas/editions';
import { found } from '../areas/founding';
import { House } from '../channel/house';
import { seal } from '../channel/password';
import { Store } from '../store/store';
import { funcs, roles, systemInfos } from '../store/tables/cms';
import { auditRels, users } from '../store/tables/crm';
import { fillBrands } from './brands';
import { fillAddressBooks } from './customers';
import { DemoUser } from './demo-user';
import { chineseHabits, distributorHabits, partnerHabits, tradingHabits } from './habits';
import { settleOrders } from './invoices';
import { writeOrders } from './orders';
import { fillShelves } from './products';
import { chinese, groceries, menu, spareParts } from './shelves';

/** The password of every demo account. */
export const PASSWORD = 'demo';
/** It takes long to seal one, so all accounts share it. */
const secret = seal(PASSWORD);

/** Fills an empty store with companies that have something to show. */
export function fill(store: Store): void {
  const [trading, restaurant] = editions;
  // The provider of the system, under which companies register and whom they pay.
  const provider = found(store, {
    name: 'Business Cloud',
    edition: trading,
    loc: 'SG',
    lang: 'en',
    userName: 'provider',
    secret,
  });
  store.of(provider.owner).insert(systemInfos, {
    list: 'onlinePayment',
    val2: String(TypeParam.ONLINE_PAYMENT_T_ALIPAY),
    text1: 'Alipay',
  });
  const harbour = found(store, {
    name: 'Lion City Trading',
    edition: trading,
    loc: 'SG',
    lang: 'en',
    userName: 'mei',
    secret,
  });
  store.update(users, harbour.user, { firstName: 'Mei', lastName: 'Tan', fullName: 'Mei Tan' });
  switchOn(store.of(harbour.owner), [FuncParam.ORD_AUDIT]);
  hire(store.of(harbour.owner), harbour.owner, 'arun', 'Arun', 'Pillai', 'Sales');
  hire(store.of(harbour.owner), harbour.owner, 'wei', 'Wei Jie', 'Goh', 'Manager');
  found(store, {
    name: '上海春风贸易',
    edition: trading,
    loc: 'CN',
    lang: 'zh_CN',
    userName: 'chen',
    secret,
  });
  found(store, {
    name: 'Kopi Corner',
    edition: restaurant,
    loc: 'SG',
    lang: 'en',
    userName: 'siti',
    secret,
  });
  const pocket = found(store, {
    name: 'Pocket Parts',
    edition: trading,
    loc: 'SG',
    lang: 'en',
    userName: 'raj',
    secret,
  });
  switchOn(store.of(pocket.owner), [FuncParam.APP_LOCAL_DATA]);

  fillBrands(store);
  const house = new House({ store, areas, send: () => undefined });
  const user = (name: string) => new DemoUser(house, store, name);
  fillAddressBooks(user);
  approveFor(user('arun'), user('mei'));
  fillShelves(user('mei'), groceries);
  fillShelves(user('chen'), chinese);
  fillShelves(user('siti'), menu);
  fillShelves(user('raj'), spareParts);
  writeOrders([...tradingHabits, ...partnerHabits], user('mei'), user('arun'));
  writeOrders(chineseHabits, user('chen'));
  writeOrders(distributorHabits, user('siti'));
  settleOrders(user('mei'));
  settleOrders(user('chen'));
}

function switchOn(store: Store, rights: number[]): void {
  for (const val of rights) store.insert(funcs, { val, statFunc: StatusParam.COMMON_ACTIVE });
}

/** One member of the staff approves what another one sells. */
function approveFor({ store, owner, user: frId }: DemoUser, { user: toId }: DemoUser): void {
  for (const type of [TypeParam.AUDITREL_T_SALES, TypeParam.AUDITREL_T_QUOTATION]) {
    store.insert(auditRels, { type, frId, toId, owner });
  }
}

function hire(
  store: Store,
  owner: number,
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
