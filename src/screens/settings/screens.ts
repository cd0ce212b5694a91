export const screens = {
  AppDailyAllLog: () => import('./apps/app-daily-all-log').then((m) => m.AppDailyAllLog),
  AppMgt: () => import('./apps/app-mgt').then((m) => m.AppMgt),
  ModuleCust: () => import('./module/module-cust').then((m) => m.ModuleCust),
  SettingPage: () => import('./setting-page').then((m) => m.SettingPage),
  SystemHelpList: () => import('./help/system-help-list').then((m) => m.SystemHelpList),
  SystemProdRmkDetail: () =>
    import('./help/system-prod-rmk-detail').then((m) => m.SystemProdRmkDetail),
  SystemQaList: () => import('./help/system-qa-list').then((m) => m.SystemQaList),
};
