/*
 * Sets up a new company from one `Founding` record. `found` works through two stores: `everywhere`
 * for the user name check and for entering the company, then a store narrowed to the new owner for
 * the rows that follow. Ids flow forward: the owner id opens that store, the site id goes into the
 * rights, and the first role id goes to the first user. `settle` and `foundFinance` add the
 * defaults, sharing the `named` function so that their names come out in the same language.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { SystemInfo } from '@app/erp/entity/system-info';
import { refuse } from '../channel/refusal';
import { Store } from '../store/store';
import {
  funcs,
  roles,
  SettingsList,
  systemInfos,
  transProfiles,
  webSites,
} from '../store/tables/cms';
import { users } from '../store/tables/crm';
import { catgyDatas, payItms, rmks } from '../store/tables/erp';
import { resources } from '../store/tables/oms';
import { warehouses } from '../store/tables/wms';
import { inChinese } from './chinese';
import { enterCompany } from './companies';
import { Edition, starterRoles } from './editions';
import { foundFinance } from './finance-founding';
import { claimKinds, leaveKinds } from './hr-config';

export interface Founding {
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
  /** Their password, sealed. */
  secret: Buffer;
}

const { COMMON_ACTIVE: stat } = StatusParam;

/** Makes a company that can work at once: its site, roles, first user and basic settings. */
export function found(everywhere: Store, founding: Founding): { owner: number; user: number } {
  const { name, email, mobile, parId, edition, loc, lang, userName, secret } = founding;
  // Looks across companies, and before the first insert, so a refusal here leaves nothing behind.
  if (everywhere.first(users, { userName })) refuse('This user name is already taken');
  const owner = enterCompany(everywhere, { name, email, mobile, parId });

  const store = everywhere.of(owner);
  const { webSiteId } = store.insert(webSites, {
    owner,
    name,
    kind: edition.kind,
    kindName: edition.name,
    type: TypeParam.WS_TYPE_ENT,
    stat,
  });
  // Rights without a `roleId` are those of the site; the ones inserted below carry a `roleId` as
  // well and belong to one role.
  for (const val of edition.rights) store.insert(funcs, { webSiteId, val, statFunc: stat });
  // Only the exact value "CN" translates; with another `loc` the names stay in English.
  const named = loc === 'CN' ? inChinese : (name: string) => name;
  const roleIds = starterRoles.map((role) => {
    const type = TypeParam.ROLE_USER;
    const { roleId } = store.insert(roles, { name: named(role.name), entId: owner, type, stat });
    for (const val of role.rights) store.insert(funcs, { webSiteId, roleId, val, statFunc: stat });
    return roleId;
  });
  // This user gets the first of `starterRoles`, so reordering that list changes what the founder
  // may do. Both name fields start out as the company's name.
  const { userId } = store.insert(users, {
    owner,
    userName,
    secret,
    fullName: name,
    firstName: name,
    email,
    mobile,
    lang,
    roleId: roleIds[0],
    stat,
  });
  settle(store, owner, loc, named);
  foundFinance(store, named);
  // An edition without `tables` gets none; with 3, the resources are named "1", "2" and "3".
  for (let num2 = 1; num2 <= (edition.tables ?? 0); num2++) {
    const type = TypeParam.RESOURCE_PHYSICAL;
    store.insert(resources, { type, name: String(num2), num2, stat });
  }
  store.insert(warehouses, {
    owner,
    name: named('Main Warehouse'),
    type: TypeParam.WAREHOUSE_T_STORAGE,
    stat,
  });
  for (const note of edition.notes) {
    const type = TypeParam.RMK_T_PROD_NOTE;
    store.insert(rmks, { owner, type, rmk1: named(note), stat });
  }
  return { owner, user: userId };
}

/** What a company pays its staff, and what else it spends and earns. */
const payItems: [catgyType: number, names: string[]][] = [
  [TypeParam.PAYITM_T_ADDITION, ['Overtime', 'Bonus']],
  [TypeParam.PAYITM_T_REIMBURSEMENT, ['Expense claims']],
  [TypeParam.PAYITM_T_DEDUCTION, ['Salary deduction']],
  [TypeParam.PAYITM_T_ALLOWANCE, ['Transport allowance', 'Meal allowance']],
  [
    TypeParam.PAYITM_T_EXPENSE,
    ['Rent', 'Utilities', 'Telephone and internet', 'Office supplies', 'Bank charges', 'Others'],
  ],
  [TypeParam.PAYITM_T_INCOME, ['Interest', 'Commission', 'Others']],
];

/** The settings that a company starts with. */
function settle(store: Store, owner: number, loc: string, named: (name: string) => string): void {
  store.insert(transProfiles, {
    owner,
    loc,
    curr: loc === 'CN' ? 'CNY' : 'SGD',
    prodAttrList: [TypeParam.PROD_T_NOMAL, TypeParam.PROD_T_SERVICE, TypeParam.PROD_T_FOOD].join(),
  });
  const add = (list: SettingsList, rows: SystemInfo[]) => {
    for (const row of rows) {
      const text1 = named(row.text1 ?? '');
      // The order of the spread matters: a row may override `ext1`, but the translated `text1`
      // comes last and wins over the row's own.
      store.insert(systemInfos, { list, ext1: String(owner), ...row, text1 });
    }
  };
  const payment = String(TypeParam.SI_T_PAYMENT_T_PAY);
  const counter = String(TypeParam.SI_T_PAYMENT_T_SALE_POS);
  // `val2` repeats between the two groups, so a method is identified only together with `val3`:
  // cash is "1" both for payments and at the counter.
  add('payment', [
    { val2: '1', val3: payment, text1: 'Cash' },
    { val2: '2', val3: payment, text1: 'Cheque' },
    { val2: '6', val3: payment, text1: 'Bank transfer' },
    { val2: '7', val3: payment, text1: 'Card' },
    { val2: '1', val3: counter, text1: 'Cash' },
    { val2: '7', val3: counter, text1: 'Card' },
  ]);
  const currency = String(TypeParam.SI_T_CURR_T_PAYMENT);
  const currencies = ['SGD', 'CNY', 'USD', 'EUR', 'HKD', 'INR', 'IDR', 'MYR'];
  add(
    'currency',
    currencies.map((code) => ({ val1: code, val3: currency, text1: code })),
  );
  // The `key` keeps the English unit, while `add` translates the same word in `text1`.
  const units = ['pcs', 'box', 'pack', 'kg', 'g', 'l', 'm', 'set', 'hour', 'month'];
  add(
    'unit',
    units.map((unit) => ({ key: unit, text1: unit })),
  );
  add('point', [{ val1: '1' }]);
  add('leaveType', leaveKinds);
  add('claimType', claimKinds);
  // Translated here because `add` translates only `text1`, which in this row holds the starting
  // time.
  const hours = named('Office hours');
  add('workSchedule', [
    {
      key: hours,
      text4: hours,
      text3: '5,4,3,2,1,',
      text1: '09:00',
      text2: '18:00',
      val1: '8',
      val2: '1',
      float1: '1.5',
      val3: '10',
      ext3: '0',
    },
  ]);
  for (const name of ['Sales', 'Operations', 'Finance']) {
    const type = TypeParam.CATGYDATA_T_DEPARTMENT;
    store.insert(catgyDatas, { owner, type, name: named(name), stat });
  }
  // "Others" is inserted twice, once as an expense and once as income; `catgyType` tells the two
  // apart.
  for (const [catgyType, names] of payItems) {
    for (const name of names) store.insert(payItms, { name: named(name), catgyType, stat });
  }
}
