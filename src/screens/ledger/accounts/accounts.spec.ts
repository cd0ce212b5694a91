/*
 * Checks that both account screens react to a tap on an account without sub-accounts and ignore
 * one on a parent. The setup puts Cash under Bank account in the shared store, and both tests use
 * the same tapping helper.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { stmts } from '@server/areas/ledger/tables';
import { demoUsers, open, OpenedScreen } from '@testing/open';
import { ChartOfAccount } from './chart-of-account';
import { ChartOfAccountSelector } from './chart-of-account-selector';
import { JournalReport } from './journal-report';

// The sub-account stands before its parent.
const [{ store }] = demoUsers('mei');
const cash = findAccount(store, Account.CASH);
store.update(stmts, cash.stmtId, { parId: findAccount(store, Account.BANK).stmtId });

function tapParentAndSubAccount({ fixture, text }: OpenedScreen<unknown>): void {
  // Cash is followed by an amount, but Bank account directly by the next name, because a parent
  // shows no balance.
  expect(text()).toMatch(/Current assets Cash [\d,]+\.\d\d Bank account Foreign currency account/);
  const [subAccount, parent] = (fixture.nativeElement as HTMLElement).querySelectorAll('ion-item');
  // The parent is tapped first. If it reacted, the callers' check for exactly one call would fail.
  parent.click();
  subAccount.click();
}

it('opens the lines of an account without sub-accounts, and of no other', async () => {
  const opened = await open(ChartOfAccount, { as: 'mei' });
  tapParentAndSubAccount(opened);
  expect(opened.navigation.push).toHaveBeenCalledExactlyOnceWith('JournalReport', {
    stmt: expect.objectContaining({ stmtId: cash.stmtId }),
  });

  // The journal is opened with the very parameters that the chart passed on.
  const [, params] = opened.navigation.push.mock.lastCall as [string, { stmt: Stmt }];
  const lines = await open(JournalReport, { as: 'mei', params });
  const [form] = lines.posted('report/getChartOfAccountJournalEntryList');
  // The row carries a name, a balance and more, but only its id may be sent as a criterion.
  expect(Object.keys(form).filter((key) => key.startsWith('stmt.'))).toEqual(['stmt.stmtId']);
});

it.each([
  [TypeParam.STMT_AK_CREDIT, 'report/getChartOfAccountForCustCredit'],
  [TypeParam.STMT_AK_DEBIT, 'report/getChartOfAccountForCustDebit'],
])('lets an account without sub-accounts be chosen for side %i', async (dataType, action) => {
  const opened = await open(ChartOfAccountSelector, { as: 'mei', params: { dataType } });
  // The side decides which service action is called, and it is called once.
  expect(opened.posted(action)).toHaveLength(1);
  tapParentAndSubAccount(opened);
  expect(opened.navigation.close).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ stmtId: cash.stmtId, name: 'Cash' }),
  );
});
