/*
 * Maps the names that navigation uses for screens to functions that load them. Each entry is a
 * function, so nothing is loaded for a screen until its entry is called. The names must match the
 * strings passed to push and modal, such as 'JournalDetail', and code() must resolve to a module
 * that exports the component asked for.
 */
import { code } from '@screens/base/navigation/code';
import { dateFilter } from '@screens/shared/screens';

export const screens = {
  BalanceSheet: () => code().then((m) => m.BalanceSheet),
  CashFlows: () => code().then((m) => m.CashFlows),
  ChartOfAccount: () => code().then((m) => m.ChartOfAccount),
  ChartOfAccountSelector: () => code().then((m) => m.ChartOfAccountSelector),
  IncomeStmt: () => code().then((m) => m.IncomeStmt),
  // Imported from its own module and not through code(), so this screen can be loaded apart from
  // the others.
  IncomeStmtDaily: () => import('./statements/income-stmt-daily').then((m) => m.IncomeStmtDaily),
  JournalCreate: () => code().then((m) => m.JournalCreate),
  JournalDetail: () => code().then((m) => m.JournalDetail),
  JournalEntityEdit: () => code().then((m) => m.JournalEntityEdit),
  JournalFilter: dateFilter,
  JournalMgt: () => code().then((m) => m.JournalMgt),
  JournalReport: () => code().then((m) => m.JournalReport),
  TermsCreate: () => code().then((m) => m.TermsCreate),
  TermsMgt: () => code().then((m) => m.TermsMgt),
  TransClassCreate: () => code().then((m) => m.TransClassCreate),
  TransClassMgt: () => code().then((m) => m.TransClassMgt),
  TransLocationCreate: () => code().then((m) => m.TransLocationCreate),
  TransLocationMgt: () => code().then((m) => m.TransLocationMgt),
};
