/*
 * Gives each screen name a function that loads the screens' code when called and picks the class
 * of that name from it.
 */
import { code } from '@screens/base/navigation/code';

export const screens = {
  AppDailyAllLog: () => code().then((m) => m.AppDailyAllLog),
  AppMgt: () => code().then((m) => m.AppMgt),
  ModuleCust: () => code().then((m) => m.ModuleCust),
  SettingPage: () => code().then((m) => m.SettingPage),
  SystemHelpList: () => code().then((m) => m.SystemHelpList),
  SystemProdRmkDetail: () => code().then((m) => m.SystemProdRmkDetail),
  SystemQaList: () => code().then((m) => m.SystemQaList),
};
