import { dateFilter } from '@screens/shared/screens';

export const screens = {
  BalanceSheet: () => import('./statements/balance-sheet').then((m) => m.BalanceSheet),
  CashFlows: () => import('./statements/cash-flows').then((m) => m.CashFlows),
  ChartOfAccount: () => import('./accounts/chart-of-account').then((m) => m.ChartOfAccount),
  ChartOfAccountSelector: () =>
    import('./accounts/chart-of-account-selector').then((m) => m.ChartOfAccountSelector),
  IncomeStmt: () => import('./statements/income-stmt').then((m) => m.IncomeStmt),
  IncomeStmtDaily: () => import('./statements/income-stmt-daily').then((m) => m.IncomeStmtDaily),
  JournalCreate: () => import('./journal/journal-create').then((m) => m.JournalCreate),
  JournalDetail: () => import('./journal/journal-detail').then((m) => m.JournalDetail),
  JournalEntityEdit: () => import('./journal/journal-entity-edit').then((m) => m.JournalEntityEdit),
  JournalFilter: dateFilter,
  JournalMgt: () => import('./journal/journal-mgt').then((m) => m.JournalMgt),
  JournalReport: () => import('./accounts/journal-report').then((m) => m.JournalReport),
  TermsCreate: () => import('./setup/terms-create').then((m) => m.TermsCreate),
  TermsMgt: () => import('./setup/terms-mgt').then((m) => m.TermsMgt),
  TransClassCreate: () => import('./setup/trans-class-create').then((m) => m.TransClassCreate),
  TransClassMgt: () => import('./setup/trans-class-mgt').then((m) => m.TransClassMgt),
  TransLocationCreate: () =>
    import('./setup/trans-location-create').then((m) => m.TransLocationCreate),
  TransLocationMgt: () => import('./setup/trans-location-mgt').then((m) => m.TransLocationMgt),
};
