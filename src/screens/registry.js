/** Every screen by its name. Its code is fetched when it is first opened. */
export const screens = {
  LoginCNPage: () => import('./login/login-sg').then((m) => m.LoginSGPage),
  LoginPage: () => import('./login/login-sg').then((m) => m.LoginSGPage),
  LoginQYVEPage: () => import('./login/login-sg').then((m) => m.LoginSGPage),
  LoginSGPage: () => import('./login/login-sg').then((m) => m.LoginSGPage),
};
