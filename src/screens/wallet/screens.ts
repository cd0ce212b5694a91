export const screens = {
  MyAccount: () => import('./my-account').then((m) => m.MyAccount),
  TopUp: () => import('./top-up').then((m) => m.TopUp),
  TopUpMgt: () => import('./top-up-mgt').then((m) => m.TopUpMgt),
};
