import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { areas, demos, starters } from '@server/areas';
import { createCompany } from '@server/areas/company/create-company';
import { Edition, editions } from '@server/areas/company/editions';
import { roles } from '@server/areas/company/tables';
import { Dispatcher } from '@server/channel/dispatcher';
import { hashPassword } from '@server/channel/password';
import { funcs, users } from '@server/channel/tables';
import { fullNameOf } from '@server/channel/users';
import { Store } from '@server/store/store';
import { DemoUser } from './demo-user';

/** The password of every demo account. */
export const PASSWORD = 'demo';

type Person = [userName: string, firstName: string, lastName: string];

interface DemoCompany {
  name: string;
  edition: Edition;
  /** Singapore, unless it is given. */
  loc?: 'CN';
  /** The first user. One without a name bears the company's. */
  boss: Person | [userName: string];
  staff?: [...Person, role: string][];
  /** The features that it has besides those of its edition, and those that it does without. */
  added?: number[];
  removed?: number[];
}

const [trading, restaurant, rental] = editions;

const COMPANIES: DemoCompany[] = [
  // The provider of the system, under which companies register and whom they pay.
  { name: 'Business Cloud', edition: trading, boss: ['provider'], added: [FuncParam.WEBSITEMGT] },
  {
    name: 'Lion City Trading',
    edition: trading,
    boss: ['mei', 'Mei', 'Tan'],
    staff: [
      ['arun', 'Arun', 'Pillai', 'Sales'],
      ['wei', 'Wei Jie', 'Goh', 'Manager'],
      ['priya', 'Priya', 'Menon', 'Staff'],
    ],
    added: [FuncParam.ORD_AUDIT, FuncParam.FINANCE_INV_BY_DO],
  },
  {
    name: '上海春风贸易',
    edition: trading,
    loc: 'CN',
    boss: ['chen', '明', '陈'],
    added: [FuncParam.FINANCE_INV_BY_DO],
  },
  {
    name: 'Kopi Corner',
    edition: restaurant,
    boss: ['siti', 'Siti', 'Aziz'],
    removed: [FuncParam.WAREHOUSE, FuncParam.WAREHOUSEMGT],
  },
  {
    name: 'Pocket Parts',
    edition: trading,
    boss: ['raj', 'Raj', 'Nair'],
    added: [FuncParam.APP_LOCAL_DATA, FuncParam.ORDER_AMTTYPE_CUST_INC_TAX],
  },
  {
    name: 'Island Copiers',
    edition: rental,
    boss: ['grace', 'Grace', 'Ho'],
    staff: [
      ['joyce', 'Joyce', 'Yeo', 'Rental Office'],
      ['hafiz', 'Hafiz', 'Osman', 'Engineer'],
    ],
    added: [FuncParam.APP_ROLE_MULT],
  },
];

/** Fills an empty store with the demo companies, and has each domain add its records to them. */
export async function fillDemo(store: Store): Promise<void> {
  // Hashing is slow, so all accounts share one hash.
  const secret = await hashPassword(PASSWORD);
  const dispatcher = new Dispatcher({ store, areas, send: () => undefined });
  store.transaction(() => {
    for (const company of COMPANIES) addCompany(store, company, secret);
    for (const demo of demos) demo((userName) => new DemoUser(dispatcher, store, userName));
  });
}

function addCompany(everywhere: Store, company: DemoCompany, secret: Buffer): void {
  const { name, edition, loc = 'SG', boss, staff = [], added = [], removed = [] } = company;
  const { COMMON_ACTIVE: stat } = StatusParam;
  const lang = loc === 'CN' ? 'zh_CN' : 'en';
  const registration = { name, edition, loc, lang, userName: boss[0], secret };
  const { owner, user } = createCompany(everywhere, starters, registration);
  const store = everywhere.of(owner);
  if (boss.length === 3) store.update(users, user, namesOf(...boss));
  for (const val of added) store.insert(funcs, { val, statFunc: stat });
  store.delete(funcs, { roleId: 0, val: removed });
  for (const [userName, firstName, lastName, role] of staff) {
    const { roleId } = store.first(roles, { name: role })!;
    store.insert(users, {
      ...namesOf(userName, firstName, lastName),
      owner,
      secret,
      roleId,
      lang,
      stat,
    });
  }
}

function namesOf(userName: string, firstName: string, lastName: string) {
  return { userName, firstName, lastName, fullName: fullNameOf(firstName, lastName) };
}
