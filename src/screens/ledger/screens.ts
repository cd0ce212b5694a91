export const screens = {
  ChartOfAccountSelector: () =>
    import('./accounts/chart-of-account-selector').then((m) => m.ChartOfAccountSelector),
  TermsCreate: () => import('./setup/terms-create').then((m) => m.TermsCreate),
  TermsMgt: () => import('./setup/terms-mgt').then((m) => m.TermsMgt),
  TransClassCreate: () => import('./setup/trans-class-create').then((m) => m.TransClassCreate),
  TransClassMgt: () => import('./setup/trans-class-mgt').then((m) => m.TransClassMgt),
  TransLocationCreate: () =>
    import('./setup/trans-location-create').then((m) => m.TransLocationCreate),
  TransLocationMgt: () => import('./setup/trans-location-mgt').then((m) => m.TransLocationMgt),
};
