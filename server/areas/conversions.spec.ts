/*
 * Checks that data files with rows in a former form are brought up to date when they are opened.
 * Each test opens a new file with an empty list of conversions, writes such rows, closes it, and
 * opens the same path again with the real conversions, after which it reads what has become of the
 * rows. The rows are chosen so that some must change and others, though similar, must not. Each
 * test has a file name of its own in a temporary folder, which is removed at the end.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { SalaryType } from '@app/crm/entity/staff-attr';
import { tables } from '@server/areas';
import { files, funcs } from '@server/channel/tables';
import { openDataFile } from '@server/store/data-file';
import { hoursAgo, now } from '@server/store/days';
import { Store } from '@server/store/store';
import { attendances } from './attendance/tables';
import { transProfiles, webSites } from './company/tables';
import { conversions } from './conversions';
import { deliveries, deliveryLines, placements } from './deliveries/tables';
import { invoices } from './invoices/tables';
import { leaveDays, leveRecords, leves } from './leave/tables';
import { Account } from './ledger/account';
import { stmts } from './ledger/tables';
import { orderLines, orders } from './orders/tables';
import { contacts } from './partners/tables';
import { payItms } from './payments/tables';
import { payrollLines, payrolls } from './payroll/tables';
import { orderAttrs } from './pos/tables';
import { prodPrices, prods } from './products/tables';
import { contractLines, contracts } from './rental/tables';
import { exchangeRates, systemInfos, taxes, terms } from './settings/tables';
import { staffJobs } from './staff/tables';
import { storageAreas, storageSpaces, warehouses } from './stock/tables';

const { COMMON_ACTIVE, COMMON_CREATE, COMMON_UNACTIVE } = StatusParam;
const { PRODTRANS_T_RENTAL } = TypeParam;
const folder = mkdtempSync(join(tmpdir(), 'business-conversions-'));
afterAll(() => rmSync(folder, { recursive: true }));

it("shows a product's former icon to all colleagues, and forgets what is no picture of the company", () => {
  const path = join(folder, 'old.db');
  const old = openDataFile(path, tables, []);
  const company = old.store.of(2);
  // Every upload starts out private to user 7, so that a lifted restriction can be told from one
  // that was never set.
  const addUpload = (store = company) =>
    store.insert(files, { type: 'image/png', privateTo: 7 }).fileId;
  // The second upload is used by no product, and the third belongs to company 3.
  const [icon, waiting, foreign] = [addUpload(), addUpload(), addUpload(old.store.of(3))];
  const address = (id: number) => `file/image.action?id=${id}`;
  // Only the first is exactly the address of a picture of this company. The others are a picture
  // of another company, a path to some host, a right address with something added, and no icon at
  // all.
  const former = [address(icon), address(foreign), '\\host/x?a=1', `${address(icon)}&x=1`, ''];
  for (const img of former) company.insert(prods, { img });
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  const icons = store.find(prods).map(({ img, thumbImg }) => [img, thumbImg]);
  // The valid address is also taken over as the thumbnail, and the other four products lose their
  // icon.
  expect(icons).toEqual([[address(icon), address(icon)], ...Array(4).fill(['', ''])]);
  const stillPrivate = store.find(files, { privateTo: 7 }).map(({ fileId }) => fileId);
  // The icon in use is open to colleagues now. The unused upload and the one of company 3 stay
  // private, although a product here pointed to the latter.
  expect(stillPrivate).toEqual([waiting, foreign]);
  close();
});

it('gives each company the types of expense for wages and claims that it lacks', () => {
  const path = join(folder, 'wages.db');
  const old = openDataFile(path, tables, []);
  const claim = { catgyType: TypeParam.PAYITM_T_REIMBURSEMENT };
  // The first two companies have the type just as it was supplied, in English and in Chinese. The
  // third has written a description of its own, so its type must keep its name.
  for (const [owner, loc, name, descri] of [
    [2, 'SG', 'Expense claims', 'Paid back with the salary'],
    [3, 'CN', '费用报销', '随工资报销'],
    [4, 'CN', '费用报销', "The company's own"],
  ] as const) {
    const company = old.store.of(owner);
    company.insert(transProfiles, { owner, loc });
    company.insert(stmts, { code: Account.WAGES });
    company.insert(stmts, { code: Account.WAGES_PAYABLE });
    company.insert(payItms, { ...claim, name, descri });
  }
  // Adds an expense type on the wages account, where only its status differs between the two
  // companies.
  const addType = (company: Store, name: string, stat: number) => {
    const { stmtId } = company.first(stmts, { code: Account.WAGES })!;
    company.insert(payItms, { catgyType: TypeParam.PAYITM_T_EXPENSE, name, stmtId, stat });
  };
  addType(old.store.of(3), '临时工', COMMON_UNACTIVE);
  addType(old.store.of(4), '工资', COMMON_ACTIVE);
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  const namesOf = (owner: number) =>
    store
      .of(owner)
      .find(payItms)
      .map(({ name }) => name);
  // The supplied type is renamed in place, and the two new ones follow it.
  expect(namesOf(2)).toEqual(['Expenses without a claim', 'Wages and claims paid', 'Wages']);
  const added = ['支付工资和报销', '社保、公积金和个税'];
  // The disabled type of company 3 does not count as one for wages, so both types are added; the
  // active one of company 4 does, so it gets only the type for payments.
  expect(namesOf(3)).toEqual(['未报销的费用', '临时工', ...added]);
  expect(namesOf(4)).toEqual(['费用报销', '工资', added[0]]);
  const paid = store.first(payItms, { name: 'Wages and claims paid' })!;
  // Paying out settles what is owed, so this type is on the payable account, while the type for
  // wages is on the expense account itself.
  expect(store.get(stmts, paid.stmtId)?.code).toBe(Account.WAGES_PAYABLE);
  const wages = store.first(payItms, { name: 'Wages' })!;
  expect(store.get(stmts, wages.stmtId)?.code).toBe(Account.WAGES);
  const enabled = { catgyType: TypeParam.PAYITM_T_EXPENSE, stat: COMMON_ACTIVE };
  expect([paid, wages]).toMatchObject([enabled, enabled]);
  close();
});

it('entitles to the leave that waits for approval, less what was taken without an entitlement', () => {
  const path = join(folder, 'waiting-leave.db');
  const old = openDataFile(path, tables, []);
  const company = old.store.of(2);
  const [annual, unpaid] = [1, 3];
  // For a leave type, val1 is its number and val3 the days a year: 14 for annual leave and 0 for
  // unpaid leave. Company 3 grants 7, which must not be mixed up with the 14.
  company.insert(systemInfos, { list: 'leaveType', val1: '1', val3: '14' });
  company.insert(systemInfos, { list: 'leaveType', val1: '3', val3: '0' });
  old.store.of(3).insert(systemInfos, { list: 'leaveType', val1: '1', val3: '7' });
  const ask = (staffId: number, type: number, startDate: string, endDate = startDate) =>
    company.insert(leves, { staffId, type, startDate, endDate, stat: COMMON_CREATE });
  // Runs over the turn of the year, so it needs an entitlement in 2026 and another in 2027.
  const { leveId } = ask(7, annual, '2026-12-28', '2027-01-04');
  // Falls in 2026 as well and must not lead to a second entitlement for that year; the one
  // expected names the first request.
  ask(7, annual, '2026-12-14');
  // A type with 0 days gives nothing to be entitled to.
  ask(7, unpaid, '2026-03-03');
  // Both have taken a day that was approved and counted by halves. Staff 8 has nothing waiting and
  // so gets no entitlement, while for staff 7 the day reduces the one for 2026.
  for (const staffId of [7, 8]) {
    const taken = ask(staffId, annual, '2026-03-02');
    company.update(leves, taken.leveId, { stat: COMMON_ACTIVE });
    company.insert(leaveDays, { staffId, bizDate: '2026-03-02', paid: 0.5, unpaid: 0.5 });
  }
  ask(9, annual, '2026-03-02');
  const year = { startDate: '2026-01-01', endDate: '2026-12-31' };
  // Staff 9 has a record for the year already. It is disabled, but still keeps another from being
  // added.
  company.insert(leveRecords, { staffId: 9, type: annual, ...year, stat: COMMON_UNACTIVE });
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  const entitlement = { staffId: 7, type: annual, days: 14, leveId, stat: COMMON_ACTIVE };
  // Of the 14 days in 2026, 0.5 are used; in 2027 nothing has been taken yet.
  expect(store.of(2).find(leveRecords)).toMatchObject([
    { staffId: 9 },
    { ...entitlement, ...year, daysUse: 0.5 },
    { ...entitlement, startDate: '2027-01-01', endDate: '2027-12-31', daysUse: 0 },
  ]);
  // Counts over all companies, which shows that company 3 got no record.
  expect(store.count(leveRecords)).toBe(3);
  close();
});

it('keeps with payrolls, waiting ones too, by which terms attendances have decided their salary', () => {
  const path = join(folder, 'payrolls.db');
  const old = openDataFile(path, tables, []);
  const company = old.store.of(2);
  const terms = { salary: 2600, salaryDay: 130, salaryHour: 16.25, joinDate: '2025-01-02' };
  // The two users differ only in their schedule, and that decides whether their payrolls take over
  // the terms.
  company.insert(staffJobs, { userId: 1, ...terms, attendance: 1, schedule: 1 });
  company.insert(staffJobs, { userId: 2, ...terms, attendance: 1, schedule: 2 });
  company.insert(payrolls, { staffId: 1, stat: COMMON_ACTIVE });
  company.insert(payrolls, { staffId: 1, stat: COMMON_CREATE });
  company.insert(payrolls, { staffId: 2, stat: COMMON_ACTIVE });
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  const byAttendance = { ...terms, salaryType: SalaryType.MONTH };
  // The approved and the waiting payroll of user 1 both carry the salary, its daily and hourly
  // rates and the joining date. The payroll of user 2 is marked with type 0.
  const converted = [byAttendance, byAttendance, { salaryType: 0 }];
  expect(store.find(payrolls)).toMatchObject(converted);
  close();
});

it('notes what the approved payrolls have counted, and which months they have corrected', () => {
  const path = join(folder, 'counted.db');
  const old = openDataFile(path, tables, []);
  const company = old.store.of(2);
  for (const stat of [COMMON_ACTIVE, COMMON_CREATE]) {
    // A tenth of the status serves as the month, which puts the approved and the waiting payroll
    // in different months.
    const bizDate = `2026-0${stat / 10}-01 00:00:00`;
    const { payrollId } = company.insert(payrolls, { staffId: 7, bizDate, stat });
    // The corrected month stands only at the end of this text, from where the conversion has to
    // read it.
    const source = `7 ${bizDate} 0  -280 Attendance and leave 2025-12`;
    company.insert(payrollLines, { payrollId, source, mny: 280 });
  }
  // The payrolls of two months were corrected in one line.
  const both = ['2025-08', '2025-09', '2025-10'].map((month) =>
    company.insert(payrolls, { staffId: 8, bizDate: `${month}-01 00:00:00`, stat: COMMON_ACTIVE }),
  );
  company.insert(payrollLines, {
    payrollId: both[2].payrollId,
    source: '8 2025-10-01 00:00:00 0  -140 Attendance and leave 2025-08, 2025-09',
  });
  for (const payMonth of ['2026-01-01', '2026-02-01']) {
    company.insert(attendances, { staffId: 7, payMonth });
  }
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  // In the order of insertion: 1 for the approved payroll of staff 7 and 0 for the waiting one,
  // then 2 for August and September, which were corrected together, and 1 for October.
  expect(store.find(payrolls).map(({ isConverted }) => isConverted)).toEqual([1, 0, 2, 2, 1]);
  const correction = { payMonth: '2025-12-01', mnyFull: 280 };
  // The lines that name one month get it as payMonth, with their amount of 280 as mnyFull. The
  // empty object asks nothing of the line that names two months, only that it is still there.
  expect(store.find(payrollLines)).toMatchObject([correction, correction, {}]);
  expect(store.find(attendances)).toMatchObject([{ payMonth: '' }, { payMonth: '2026-02-01' }]);
  close();
});

it('frees the days of approved leave that its approver did not count', () => {
  const path = join(folder, 'approved-leave.db');
  const old = openDataFile(path, tables, []);
  const company = old.store.of(2);
  // Three days, of which only the first has a row in leaveDays. Staff 7 has the leave approved;
  // for staff 8 it still waits, so no days may be added there.
  const period = { startDate: '2026-12-30', endDate: '2027-01-01' };
  company.insert(leves, { staffId: 7, ...period, stat: COMMON_ACTIVE });
  company.insert(leves, { staffId: 8, ...period, stat: COMMON_CREATE });
  const counted = { staffId: 7, bizDate: '2026-12-30', paid: 1, payMonth: '2026-12-01' };
  company.insert(payrolls, { staffId: 7, bizDate: '2026-12-01 00:00:00', stat: COMMON_ACTIVE });
  company.insert(leaveDays, counted);
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  const free = { staffId: 7, paid: 0, unpaid: 0 };
  // The counted day stays as it was. The 31st is added with nothing paid or unpaid, and with the
  // month of the December payroll, since that one is approved.
  expect(store.of(2).find(leaveDays)).toMatchObject([
    counted,
    { ...free, bizDate: '2026-12-31', payMonth: '2026-12-01' },
    // January has no payroll yet.
    { ...free, bizDate: '2027-01-01', payMonth: '' },
  ]);
  close();
});

it('knows which machines had been given back, those under a contract in change excepted', () => {
  const path = join(folder, 'machines.db');
  const old = openDataFile(path, tables, []);
  const company = old.store.of(2);
  // Stores a contract and its rental order, which have only the ref in common. The contract covers
  // product 5 twice with one piece, which makes 2, and product 6 with 4; of each product on the
  // order 3 were delivered.
  const rent = (ref: string, statAudit: number) => {
    const { rentalContractId } = company.insert(contracts, { ref, statAudit });
    for (const [prodId, qtyProd] of [
      [5, 1],
      [5, 1],
      [6, 4],
    ]) {
      company.insert(contractLines, { rentalContractId, prodId, qtyProd });
    }
    const { prodTransId } = company.insert(orders, { ref, transType: PRODTRANS_T_RENTAL });
    for (const prodId of [5, 6, 7]) {
      company.insert(orderLines, { prodTransId, prodId, deliyQty: 3 });
    }
  };
  rent('CT-1', COMMON_ACTIVE);
  rent('CT-2', COMMON_CREATE);
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  // Given back is what was delivered beyond the contract: 3 - 2 = 1 for product 5, not below 0 for
  // product 6 with 3 - 4, and all 3 of product 7, which the contract does not name. CT-2 is still
  // in change, so its order keeps zeros.
  expect(store.find(orderLines).map(({ backQty }) => backQty)).toEqual([1, 0, 3, 0, 0, 0]);
  close();
});

it('has goods received that waited for a disabled warehouse', () => {
  const path = join(folder, 'receipts.db');
  const old = openDataFile(path, tables, []);
  const company = old.store.of(2);
  // One disabled warehouse followed by two active ones, each with an area and a space, so that
  // goods could be placed in any of them.
  const [closed, first, second] = [COMMON_UNACTIVE, COMMON_ACTIVE, COMMON_ACTIVE].map((stat) => {
    const { warehouseId: owner } = company.insert(warehouses, { stat });
    const { storageAreaId } = company.insert(storageAreas, { owner, stat: COMMON_ACTIVE });
    company.insert(storageSpaces, { storageAreaId, owner, stat: COMMON_ACTIVE });
    return owner;
  });
  const { PRODTRANSF_CONFIRM, PRODTRANSF_DLV, PRODTRANSF_RECEIVING } = StatusParam;
  // Only the first delivery should move. The second goes to an active warehouse, the third has
  // another status, and the fourth names no warehouse.
  for (const [toWarehouseId, stat] of [
    [closed, PRODTRANSF_CONFIRM],
    [second, PRODTRANSF_CONFIRM],
    [closed, PRODTRANSF_DLV],
    [0, PRODTRANSF_CONFIRM],
  ]) {
    company.insert(deliveries, { toWarehouseId, stat });
  }
  // Company 3 names a warehouse that is not its own, and its delivery must stay as it is.
  old.store.of(3).insert(deliveries, { toWarehouseId: closed, stat: PRODTRANSF_CONFIRM });
  // For the first two, a space of their warehouse was chosen already.
  const gathered = company.find(deliveries, {}, { size: 2 });
  for (const { prodTransfId: parId, toWarehouseId: owner } of gathered) {
    const { prodTransfId } = company.insert(deliveries, { parId, stat: PRODTRANSF_RECEIVING });
    const { prodTransfItmId: frId } = company.insert(deliveryLines, { prodTransfId });
    const { storageSpaceId } = company.first(storageSpaces, { owner })!;
    company.insert(placements, { frId, storageSpaceId });
  }
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  // Leaves out the receiving documents made above, which have a parent.
  const goTo = store.find(deliveries, { parId: 0 }).map(({ toWarehouseId }) => toWarehouseId);
  // The first delivery now goes to the first active warehouse, not to the second one.
  expect(goTo).toEqual([first, second, closed, 0, closed]);
  const { storageSpaceId } = store.first(storageSpaces, { owner: second })!;
  // The space chosen in the disabled warehouse is given up together with it, while the choice in
  // the second warehouse stands.
  expect(store.find(placements)).toMatchObject([{ storageSpaceId }]);
  close();
});

it('names the terms of former invoices, and gives back what two modules no longer close', () => {
  const path = join(folder, 'invoices.db');
  const old = openDataFile(path, tables, []);
  const company = old.store.of(2);
  const { termsId: num1 } = company.insert(terms, { name: '30 days' });
  // Here num1 refers to the terms. The invoice below has none and must end up with an empty name
  // instead of failing.
  company.insert(invoices, { num1 });
  company.insert(invoices, {});
  const { webSiteId } = company.insert(webSites, { owner: 2 });
  company.insert(funcs, { webSiteId, val: FuncParam.REL_REPORT, statFunc: COMMON_ACTIVE });
  // Belongs to role 5 and not to the site, so it must not turn up among the site's features below.
  company.insert(funcs, { roleId: 5, val: FuncParam.REL_REPORT_CUST, statFunc: COMMON_ACTIVE });
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  expect(store.find(invoices).map(({ termsName }) => termsName)).toEqual(['30 days', '']);
  const granted = store.of(2).find(funcs, { webSiteId, roleId: 0, statFunc: COMMON_ACTIVE });
  // Compares the complete list, so a feature stored twice would fail as well. The plain sort goes
  // by text, which suits numbers of equal length.
  expect(granted.map(({ val }) => val).sort()).toEqual([214, 911, 912, 913, 914]);
  close();
});

it('adds the taxes of small companies in China, and the accounts of claims that nobody has chosen', () => {
  const path = join(folder, 'settings.db');
  const old = openDataFile(path, tables, []);
  const { TAX_T_PURCHASE, TAX_T_SALES } = TypeParam;
  for (const [owner, loc] of [
    [2, 'SG'],
    [3, 'CN'],
  ] as const) {
    const company = old.store.of(owner);
    company.insert(transProfiles, { owner, loc });
    // The company's own sales tax of 3% already covers one of the rates to be added, so that one
    // must not appear a second time.
    company.insert(taxes, { type: TAX_T_SALES, name: 'Own', rate: 3, stat: COMMON_ACTIVE });
    for (const code of [Account.TRAVEL, Account.WAGES]) company.insert(stmts, { code });
    // Five claim types, numbered from 1, of which the third and the fourth have an account chosen;
    // '0' counts as a choice too.
    for (const [val1, ext3] of ['', '', '0', '7', ''].entries()) {
      company.insert(systemInfos, { list: 'claimType', val1: String(val1 + 1), ext3 });
    }
  }
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  const taxesOf = (owner: number) =>
    store
      .of(owner)
      .find(taxes)
      .map(({ type, rate, name }) => [type, rate, name]);
  const own = [TAX_T_SALES, 3, 'Own'];
  // Only the country decides: the company in Singapore has the same rows and gets no tax.
  expect(taxesOf(2)).toEqual([own]);
  expect(taxesOf(3)).toEqual([
    own,
    [TAX_T_SALES, 1, '增值税 1%'],
    [TAX_T_PURCHASE, 3, '增值税 3%'],
    [TAX_T_PURCHASE, 1, '增值税 1%'],
  ]);
  for (const company of [2, 3].map((owner) => store.of(owner))) {
    const [travel, wages] = company.find(stmts).map(({ stmtId }) => String(stmtId));
    const accounts = company.find(systemInfos).map(({ ext3 }) => ext3);
    // The first type gets the travel account and the second the wages account. The fifth has no
    // account set either, but stays empty.
    expect(accounts).toEqual([travel, wages, '0', '7', '']);
  }
  close();
});

it("sells other companies' products in the own currency, and with a tax of the company's own ones", () => {
  const path = join(folder, 'adopted.db');
  const old = openDataFile(path, tables, []);
  const { PROD_K_P_S: kind, TAX_T_SALES, TAX_T_PURCHASE } = TypeParam;
  // The maker keeps its prices in CNY and the other three in SGD. They differ in their own
  // products: one has a product with a tax, one has a product without a tax, and the reseller has
  // none.
  const [maker, taxed, untaxed, reseller] = [2, 3, 4, 5].map((owner) => {
    const store = old.store.of(owner);
    store.insert(transProfiles, { owner, curr: owner === 2 ? 'CNY' : 'SGD' });
    store.insert(exchangeRates, { frCurr: 'CNY', toCurr: 'SGD', rate: 0.1795 });
    // Stored before the sales taxes, so a search that ignores the type of tax would come upon this
    // one first.
    store.insert(taxes, { type: TAX_T_PURCHASE, name: 'Exempt' });
    const [full, exempt] = [9, 0].map((rate) =>
      store.insert(taxes, { type: TAX_T_SALES, name: rate ? 'Full' : 'Exempt', rate }),
    );
    return { owner, store, full: full.taxId, exempt: exempt.taxId };
  });
  const goods = [
    { prodId: 1, price: 268, cost: 268, curr: 'CNY' },
    { prodId: 2, price: 8.165, cost: 8.165, curr: 'SGD' },
  ];
  for (const prod of goods) {
    // The second product is exempt at its maker. That id belongs to the maker's tax, so a reseller
    // needs its own exempt tax in its place.
    const salesTaxId = prod.prodId === 2 ? maker.exempt : 0;
    maker.store.insert(prods, { ...prod, frId: maker.owner, kind, salesTaxId });
    for (const { store } of [taxed, untaxed, reseller]) {
      store.insert(prods, { ...prod, frId: maker.owner });
    }
  }
  const own = { prodId: 3, kind, price: 10, curr: 'CNY' };
  taxed.store.insert(prods, { ...own, frId: taxed.owner, salesTaxId: taxed.full });
  untaxed.store.insert(prods, { ...own, frId: untaxed.owner });
  // A special price for an adopted product, which has to be converted along with the product.
  taxed.store.insert(prodPrices, { prodId: 1, price: 200, curr: 'CNY' });
  const made = maker.store.find(prods);
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  // 268 CNY at 0.1795 makes 48.106, rounded to 48.11.
  const tea = { price: 48.11, cost: 48.11, curr: 'SGD' };
  expect(store.of(maker.owner).find(prods)).toEqual(made);
  // Both adopted products take the tax of the company's own product, even the one that is exempt
  // at its maker. Prices already in SGD stay unrounded at 8.165, and the own product keeps its
  // CNY.
  expect(store.of(taxed.owner).find(prods)).toMatchObject([
    { ...tea, salesTaxId: taxed.full },
    { ...goods[1], salesTaxId: taxed.full },
    { ...own, salesTaxId: taxed.full },
  ]);
  // Without own products to go by, the maker's tax decides: exempt stays exempt, and a product
  // without a tax gets the full one.
  expect(store.of(reseller.owner).find(prods)).toMatchObject([
    { ...tea, salesTaxId: reseller.full },
    { ...goods[1], salesTaxId: reseller.exempt },
  ]);
  // 200 CNY at 0.1795 makes 35.9.
  expect(store.find(prodPrices)).toMatchObject([{ price: 35.9, curr: 'SGD' }]);
  const none = { salesTaxId: 0 };
  // The company's own product has no tax, so the adopted ones get none.
  expect(store.of(untaxed.owner).find(prods)).toMatchObject([
    { ...tea, ...none },
    { ...goods[1], ...none },
    { ...own, ...none },
  ]);
  close();
});

it('leaves the guests at their tables whose orders an older server has stored', () => {
  const path = join(folder, 'tables.db');
  const old = openDataFile(path, tables, []);
  old.store.of(2).insert(orderAttrs, { num1: 7 });
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  const { date2 } = store.first(orderAttrs, {})!;
  // Sorting the three times as text must leave date2 in the middle, which means that it lies
  // within the last hour. The guests then count as having just sat down.
  expect([hoursAgo(1), date2, now()].sort()[1]).toBe(date2);
  close();
});

it('leaves a company the latest of several default contacts of a kind', () => {
  const path = join(folder, 'contacts.db');
  const old = openDataFile(path, tables, []);
  const { CONTACT_K_COMMON, CONTACT_K_DEFAULT_BILL, CONTACT_K_DEFAULT_SHIPPING } = TypeParam;
  const company = old.store.of(2);
  const add = (owner: number, kind: number, stat: number = COMMON_ACTIVE) =>
    company.insert(contacts, { owner, type: TypeParam.CONTACT_T_MEMBER, kind, stat });
  // Three default billing contacts for partner 7, of which the last should remain, and a single
  // one for partner 8.
  for (const owner of [7, 7, 7, 8]) add(owner, CONTACT_K_DEFAULT_BILL);
  add(7, CONTACT_K_DEFAULT_SHIPPING);
  // Deleted, though later than the active one of partner 8. It must neither take over as the
  // default nor be changed itself.
  add(8, CONTACT_K_DEFAULT_BILL, StatusParam.COMMON_DELETE);
  old.close();

  const { store, close } = openDataFile(path, tables, conversions);
  // Only the two earlier billing contacts of partner 7 become common ones. Its shipping contact is
  // a default of another kind and stays.
  expect(store.find(contacts).map(({ kind }) => kind)).toEqual([
    CONTACT_K_COMMON,
    CONTACT_K_COMMON,
    CONTACT_K_DEFAULT_BILL,
    CONTACT_K_DEFAULT_BILL,
    CONTACT_K_DEFAULT_SHIPPING,
    CONTACT_K_DEFAULT_BILL,
  ]);
  close();
});
