export const screens = {
  ForgetPwdByMobilePage: () =>
    import('./password/forget-pwd-by-mobile-page').then((m) => m.ForgetPwdByMobilePage),
  ForgetPwdPage: () => import('./password/forget-pwd-page').then((m) => m.ForgetPwdPage),
  LoginCNPage: () => import('./login/login-cn-page').then((m) => m.LoginCNPage),
  LoginPage: () => import('./login/login-page').then((m) => m.LoginPage),
  LoginQYVEPage: () => import('./login/login-qyve-page').then((m) => m.LoginQYVEPage),
  LoginSGPage: () => import('./login/login-sg-page').then((m) => m.LoginSGPage),
  RegisterPage: () => import('./register/register-page').then((m) => m.RegisterPage),
  RegisterQYVEPage: () => import('./register/register-qyve-page').then((m) => m.RegisterQYVEPage),
};
