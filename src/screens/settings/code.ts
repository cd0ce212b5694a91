export { AppDailyAllLog } from './apps/app-daily-all-log';
export { AppMgt } from './apps/app-mgt';
export { SystemHelpList } from './help/system-help-list';
export { SystemProdRmkDetail } from './help/system-prod-rmk-detail';
export { SystemQaList } from './help/system-qa-list';
export { ModuleCust } from './module/module-cust';
export { SettingPage } from './setting-page';
