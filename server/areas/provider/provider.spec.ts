/*
 * Tests what the provider can do with the companies it hosts, the help articles, and the daily
 * figures of use. All tests share one demo store that is opened once, so what one leaves behind is
 * there for the next. That is why the figures of today are compared with an earlier reading, while
 * the sales are tested on a day long past. The company of raj is deleted and founded again on the
 * way, after which the session opened for raj at the top no longer fits it.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Ent } from '@app/crm/entity/ent';
import { ReportLog } from '@app/rms/entity/report-log';
import { createCompany } from '@server/areas/company/create-company';
import { editions } from '@server/areas/company/editions';
import { Account } from '@server/areas/ledger/account';
import { orders } from '@server/areas/orders/tables';
import { serviceOrders } from '@server/areas/rental/tables';
import { translate } from '@server/channel/texts';
import { hashPassword } from '@server/channel/password';
import { openDemo } from '@server/testing/demo';
import { languages } from './articles';
import { HELP, QUESTIONS } from './articles/article';
import { writeArticles } from './help';
import { articles } from './tables';

const { store, users, signIn } = openDemo();
const [provider, mei, chen, raj, grace] = users('provider', 'mei', 'chen', 'raj', 'grace');

const apps = () =>
  (provider.do('ent/getAppList', {}) as { Ent: Ent[] }).Ent.map(({ name }) => name);
const traffic = (startDate: string) =>
  provider.do('log/getReportLogByAttr', { reportLog: { startDate } }) as ReportLog;

it.each([
  'ent/getAppList',
  'ent/enableAppList',
  'ent/disableAppList',
  'ent/deleteAppListByStat',
  'log/getReportLogByAttr',
  'log/checkingAllDayAuditLog',
])("refuses %s to a company's owner", (path) => {
  // The owner of a company has all rights within it, yet these paths need one that belongs to the
  // provider.
  expect(() => mei.do(path, { entIdList: raj.owner })).toThrow('do not have the right');
});

it('shows other sites to the provider alone, and no customer among the apps', () => {
  const form = { webSite: { owner: grace.owner } };
  expect(provider.do('website/getWebSiteByAttr', form)).toMatchObject({
    kindName: 'Equipment Rental',
  });
  const own = { webSite: { owner: chen.owner } };
  expect(chen.do('website/getWebSiteByAttr', own)).toMatchObject({ kindName: '贸易' });
  // The same form that the provider may use finds nothing for mei, since it asks for the site of
  // another company.
  expect(() => mei.do('website/getWebSiteByAttr', form)).toThrow('was not found');
  expect(apps()).toContain('Lion City Trading');
  expect(apps()).not.toContain('Harbour Café');
  // The provider can't shut itself out: its own id is not found among the apps.
  expect(() => provider.do('ent/disableAppList', { entIdList: provider.owner })).toThrow('No Data');
});

it('keeps a disabled company out until it is enabled, and a deleted one for good', async () => {
  const change = (action: string) => provider.do(`ent/${action}`, { entIdList: raj.owner });
  // A company has to be disabled before it can be deleted, so this is refused while it is still
  // active.
  expect(() => change('deleteAppListByStat')).toThrow('no longer');
  change('disableAppList');
  // Disabling also ends the session that is already open, and not just later sign-ins.
  expect(() => raj.do('user/getUserSessionData', {})).toThrow('no.token');
  await expect(signIn('raj')).rejects.toThrow('disabled');
  change('enableAppList');
  expect(await signIn('raj')).toMatchObject({ owner: raj.owner });

  change('disableAppList');
  change('deleteAppListByStat');
  expect(apps()).not.toContain('Pocket Parts');
  expect(() => change('enableAppList')).toThrow('no longer');
  // After the deletion the answer is the one for a wrong password, and no longer that the company
  // is disabled.
  await expect(signIn('raj')).rejects.toThrow('wrong');
  // Its name and that of its owner are free again.
  const names = { name: 'Pocket Parts', userName: 'raj', secret: await hashPassword('new owner') };
  const [edition] = editions;
  const { owner } = createCompany(store, [], { ...names, edition, loc: 'SG', lang: 'en' });
  expect(await signIn('raj', 'new owner')).toMatchObject({ owner });
});

it('names in its articles what users tap as the screens of each language do', () => {
  // Takes the text of each bold part, which is how the articles mark what a user taps.
  const named = (html: string) => [...html.matchAll(/<b>(.*?)<\/b>/g)].map(([, text]) => text);
  const { en, ...others } = languages;
  // The entries of HELP and QUESTIONS are the keys by which each language holds its title and
  // body.
  for (const name of [...HELP, ...QUESTIONS]) {
    for (const [language, texts] of Object.entries(others)) {
      const [title, html] = texts[name];
      const expected = named(en[name][1]).map((text) =>
        text === '•••' ? text : translate(text, language),
      );
      // Sets are compared, since another language may name the same buttons in another order or
      // more often. The title is given as the message, to show which article failed.
      expect(new Set(named(html)), title).toEqual(new Set(expected));
    }
  }
});

it('names accounts and types of expense in its articles as the company of the reader does', () => {
  const read = (user: typeof mei, prodRmkId: number) =>
    user.do('prod/getProdRmkDataById', { prodRmkId });
  const written = provider.store.find(articles, { prodId: editions[0].kind });
  // Picks the word before each closing brace, so it finds KEY in both {KEY} and {type KEY}. A
  // misspelt key fails here before a reader meets it.
  const accounts = written.flatMap(({ rmk }) => rmk.match(/\w+(?=})/g) ?? []);
  expect(Object.keys(Account)).toEqual(expect.arrayContaining(accounts));

  // Both users read the Chinese articles. Mei still gets English names in them and Chen Chinese
  // ones, because the names come from the company's books and not from the language of the
  // article.
  const all = written.filter(({ text1 }) => text1 === 'zh');
  const texts = (user: typeof mei) => all.map(({ prodRmkId }) => read(user, prodRmkId)).join();
  expect(texts(mei)).toMatch(/“Long-term loans”.*“Wages and claims paid”/s);
  expect(texts(chen)).toMatch(/“长期借款”.*“支付工资和报销”/s);
});

it('tells the help anew when its server is updated, and keeps the id of each article', () => {
  const all = () => provider.store.find(articles);
  const before = all();
  const [{ prodRmkId }] = before;
  // One article gets an old body and position, and a copy gets a title that no text has. Writing
  // anew has to restore the first under its id and remove the second.
  provider.store.update(articles, prodRmkId, { num1: 7, rmk: 'Old' });
  provider.store.insert(articles, { ...before[0], prodRmkId: 0, text2: 'Gone' });
  writeArticles(provider.store);
  expect(all()).toEqual(before);
});

it('counts the sign-ins that succeed, and each user once', async () => {
  const { num1, num2 } = traffic(today());
  for (const userName of ['mei', 'mei', 'chen']) await signIn(userName);
  await expect(signIn('siti', 'wrong')).rejects.toThrow('wrong');
  // Three sign-ins by two people add 3 and 2, and the failed one adds nothing. Neither mei nor
  // chen may sign in earlier in this file, or the number of users would rise by less than 2.
  expect(traffic(today())).toMatchObject({ num1: num1 + 3, num2: num2 + 2 });
});

it("adds up a day's sales of all companies in the provider's currency", () => {
  const day = '2001-02-03';
  // Shows that the demo has nothing on this day, so the figures below come from the rows inserted
  // here alone.
  expect(traffic(day)).toMatchObject({ num1: 0, num2: 0, num3: 0, num4: 0, mny1: 0 });
  const { TRANS_CONFRIM: stat, TRANS_PO, TRANS_CANCEL, RENTALSERVICE_DONE } = StatusParam;
  const sale = { transType: TypeParam.PRODTRANS_T_S, transDate: day, stat, mnySale: 100 };
  // Just the first of these counts. The others each differ in one point that must keep an order
  // out: its status, its type or its date.
  for (const differences of [
    { toCurrRate: 1.3 },
    { stat: TRANS_PO },
    { stat: TRANS_CANCEL },
    { transType: TypeParam.PRODTRANS_T_P },
    { transDate: '2001-02-04' },
  ]) {
    mei.store.insert(orders, { ...sale, ...differences });
  }
  // Without a rate of its own, the order counts at 1 in the currency of Chen's company. So 100 ×
  // 1.3 + 100 × 0.1795 = 147.95.
  chen.store.insert(orders, sale);
  grace.store.insert(serviceOrders, { serviceDate: day, stat: RENTALSERVICE_DONE });
  // A yuan is listed at 0.1795 Singapore dollars.
  expect(traffic(day)).toMatchObject({ num3: 2, num4: 1, mny1: 147.95 });
});
