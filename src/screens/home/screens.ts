export const screens = {
  BusinessPage: () => import('./business-page').then((m) => m.BusinessPage),
  TabsPage: () => import('./tabs-page').then((m) => m.TabsPage),
};
