/**
 * Fetches the home screens on demand; both loaders share one module, which is loaded once.
 */
const code = () => import('./code');

export const screens = {
  BusinessPage: () => code().then((m) => m.BusinessPage),
  TabsPage: () => code().then((m) => m.TabsPage),
};
