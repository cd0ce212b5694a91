/*
 * Creates a company in a database in memory, signs in as its first user and asks for the lists
 * that its forms need. The tables must be prepared before the company is created, and the sign-in
 * gives the token that the later requests carry. It runs once for Singapore and once for China.
 */
import Database from 'better-sqlite3';
import { UserSession } from '@app/core/entity/user-session';
import { areas, starters, tables } from '@server/areas';
import { Dispatcher } from '@server/channel/dispatcher';
import { hashPassword } from '@server/channel/password';
import { Store } from '@server/store/store';
import { createCompany } from './create-company';
import { editions } from './editions';

/**
 * Each of these must have at least one entry in a new company.
 */
const lists = [
  'mny/getExchangeRateList',
  'mny/getTermsList',
  'mny/getTransLocationList',
  'mny/getTransClassList',
  'bank/getBankList',
  'system/getCompanyWorkScheduleList',
  'report/getChartOfAccountForCustProdSales',
  'report/getChartOfAccountForCustProdPurchase',
  'report/getChartOfAccountForCustProdInvt',
  'report/getChartOfAccountForCustAssetDepreciated',
  'resource/getTableListWithChecking',
];

it.each([
  ['SG', 'GST 9%', 'Cash (SGD)'],
  ['CN', '增值税 13%', '现金 (CNY)'],
])('gives a new company in %s what its forms choose from', async (loc, tax, account) => {
  const store = new Store(new Database(':memory:'));
  store.prepare(tables);
  const edition = editions.find(({ name }) => name === 'Shop and Restaurant')!;
  const [userName, password] = ['ann', 'a long password'];
  const secret = await hashPassword(password);
  // `lang` is the same in both runs, so the Chinese names that are expected below can only follow
  // from `loc`.
  createCompany(store, starters, { name: 'Tea House', edition, loc, lang: 'en', userName, secret });

  const dispatcher = new Dispatcher({ store, areas, send: () => undefined });
  const { accessToken } = (await dispatcher.perform('user/userLoginByCompanyFromApp', {
    'user.userName': userName,
    'user.password': password,
  })) as UserSession;
  // This is how clients ask for the accounts of all levels.
  const form = { accessToken, 'stmt.parId': '-1', 'stmt.levl': '-1' };
  // Takes the first entry of the first list in the answer, or undefined if that list is empty. The
  // result isn't awaited, so these actions have to answer synchronously.
  const first = (path: string) => Object.values(dispatcher.perform(path, form))[0][0] as object;

  // The path is passed as the message, so a failure names the list that was empty.
  for (const path of lists) expect(first(path), path).toBeDefined();
  expect(first('mny/getTaxList')).toMatchObject({ name: tax });
  expect(first('report/getChartOfAccountForCustPaymentList')).toMatchObject({ labelName: account });
});
