/*
 * Checks the business menu from three sides: which sections and buttons a set of rights brings up,
 * where a scanned code leads, and what remains when a reload is refused. The first needs the
 * rights written to the test server before the page opens. The other two open the page first and
 * only then change how the server answers.
 */
import { By } from '@angular/platform-browser';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { PullRefresh } from '@screens/shared/page/pull-refresh';
import { transProfiles } from '@server/areas/company/tables';
import { funcs, users } from '@server/channel/tables';
import { changeNextReply } from '@testing/awkward-replies';
import { breakServer } from '@testing/faults';
import { open, startServer } from '@testing/open';
import { BusinessPage } from './business-page';

/** Gives arun the named rights, such as "SALE QUOTATION", and no others. */
async function grant(rights: string, loc: string): Promise<void> {
  const everywhere = await startServer();
  // The rights depend on arun's company and role, so both are looked up before that company's part
  // of the store is changed.
  const { owner = 0, roleId = 0 } = everywhere.first(users, { userName: 'arun' })!;
  const store = everywhere.of(owner);
  store.update(transProfiles, {}, { loc });
  // Role 0 stands for the company.
  store.delete(funcs, { roleId: [0, roleId] });
  for (const [name, val] of Object.entries(FuncParam)) {
    // Names are compared whole after splitting at the spaces, so "INV_CHINA_MGT" doesn't also
    // grant "INVMGT".
    if (!rights.split(' ').includes(name)) continue;
    // A right is entered once without a role and once for arun's role, matching the two groups of
    // rows cleared above.
    store.insert(funcs, { val, statFunc: StatusParam.COMMON_ACTIVE });
    store.insert(funcs, { roleId, val, statFunc: StatusParam.COMMON_ACTIVE });
  }
}

// Many rows differ from a neighbour in one thing, which shows what that thing decides. PAYEDIT
// alone opens nothing, but with INV_EXPENSE it brings up the Financial section; the same two
// invoice rights show Sales Invoice in CN but not in SG.
it.each([
  ['SG', '', ''],
  ['SG', 'PURCHASE', '+, scan, Purchases'],
  ['SG', 'SALE QUOTATION', '+, Transaction, Quotations, Sales'],
  ['SG', 'PAYEDIT', ''],
  ['SG', 'PAYEDIT INV_EXPENSE', 'Financial, Expense, Payment'],
  ['SG', 'INVMGT INV_CHINA_MGT', 'Financial, Income'],
  ['CN', 'INVMGT INV_CHINA_MGT', 'Financial, Income, Sales Invoice'],
  ['CN', 'INV_CHINA_MGT', ''],
  ['SG', 'PAYROLLMGT FUNDMGT', ''],
  ['SG', 'PAYROLLMGT FUNDMGT LEAVEMGT LEAVEEDIT', 'HR, +, Leaves, Payroll, Funds'],
  ['CN', 'PAYROLLMGT FUNDMGT LEAVEMGT LEAVEEDIT', 'HR, +, Leaves, Payroll'],
  ['SG', 'RENTAL_CONTRACT', ''],
  ['SG', 'RENTAL_CONTRACT RENTAL', 'Service, Contract, Device'],
])('in %s, %s opens the way to: %s', async (loc, rights, expected) => {
  await grant(rights, loc);
  const { fixture } = await open(BusinessPage, { as: 'arun' });
  const page = fixture.nativeElement as HTMLElement;
  // The create and scan buttons are recognised by their label and written as short signs. Headings
  // and tiles have no such label and are listed by their text.
  const signs: Record<string, string> = { Create: '+', Scan: 'scan' };
  const parts = page.querySelectorAll('h2, tile-grid button, icon-button');
  const seen = [...parts].map(
    (part) => signs[part.getAttribute('label')!] ?? part.textContent.trim(),
  );
  expect(seen.join(', ')).toBe(expected);
});

// The second column lists the expected pushes, the third the expected modals. The quotation has
// neither, so it stands for a type that can't be opened from a scan.
it.each([
  ['ACTIVITY_T_SALES', [['OrderDetail', { prodTransId: 7 }]], []],
  ['ACTIVITY_T_LEAVE', [], [['LeaveDetail', { leveId: 7 }]]],
  ['ACTIVITY_T_QUOTATION', [], []],
] as const)('opens a scanned %s in its own way', async (type, pages, modals) => {
  const { screen, dialogs, navigation } = await open(BusinessPage, { as: 'mei' });
  dialogs.prompt.mockResolvedValue('X-7');
  // The id travels as text in the reply, yet the expected parameters hold the number 7, so the
  // conversion is tested too.
  const data = JSON.stringify({ type: String(TypeParam[type]), custId: '7' });
  changeNextReply('activity/getActivityByAttr', () => ({ code: '0', data }));
  await screen.openScanAction();
  expect(navigation.push.mock.calls).toEqual(pages);
  expect(navigation.modal.mock.calls).toEqual(modals);
  // Exactly one alert is due when nothing opens: 1 - 0 - 0 is 1 for the quotation, while 1 - 1 - 0
  // is 0 for the sale.
  expect(dialogs.alert).toHaveBeenCalledTimes(1 - pages.length - modals.length);
});

it('keeps the menu when it is pulled while the server refuses to tell the rights', async () => {
  const { fixture, text, waitForReplies } = await open(BusinessPage, { as: 'mei' });
  const before = text();
  // Comes after the page has loaded once, so there is a menu to lose. Only the two requests for
  // rights are refused.
  await breakServer('refusing', /getWebSiteFunc|getRoleFunc/);
  // Calls the reload directly on the screen that the pull control holds, in place of a real pull
  // gesture.
  await fixture.debugElement.query(By.directive(PullRefresh)).componentInstance.screen.load();
  await waitForReplies();
  expect(text()).toBe(before);
});
