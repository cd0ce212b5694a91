export const screens = {
  ChartOfAccountSelector: () =>
    import('./accounts/chart-of-account-selector').then((m) => m.ChartOfAccountSelector),
};
