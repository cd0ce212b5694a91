/*
 * Opens the report menu as different demo users and compares its text with the rights they hold.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { funcs } from '@server/channel/tables';
import { demoUsers, open } from '@testing/open';
import { ReportHome } from './report-home';

it("offers the reports of the user's rights", async () => {
  const menuOf = async (as: string) => (await open(ReportHome, { as })).text();
  expect(await menuOf('arun')).toBe('Report');
  expect(await menuOf('mei')).toContain(
    'Account Report Profit & Loss Balance Sheet Cash Flows Chart of Account',
  );
  // One right carries three account tiles. Without the other, the stage tiles between the daily
  // ones vanish, since a tile needs all the rights it names.
  const val = [FuncParam.BALANCE_SHEET_REPORT, FuncParam.REL_REPORT_CUST];
  demoUsers('mei')[0].store.delete(funcs, { val });
  const menu = await menuOf('mei');
  expect(menu).toContain('Profit & Loss');
  expect(menu).toContain('Relation Report Daily Sales Daily Staff Sales Daily Product Sales');
  expect(menu).not.toMatch(/Balance Sheet|Cash Flows|Chart of Account/);
});
