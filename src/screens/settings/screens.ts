export const screens = {
  SettingPage: () => import('./setting-page').then((m) => m.SettingPage),
};
