const code = () => import('./code');

export const screens = {
  ForgetPwdByMobilePage: () => code().then((m) => m.ForgetPwdByMobilePage),
  ForgetPwdPage: () => code().then((m) => m.ForgetPwdPage),
  LoginCNPage: () => code().then((m) => m.LoginCNPage),
  LoginPage: () => code().then((m) => m.LoginPage),
  LoginQYVEPage: () => code().then((m) => m.LoginQYVEPage),
  LoginSGPage: () => code().then((m) => m.LoginSGPage),
  RegisterPage: () => code().then((m) => m.RegisterPage),
  RegisterQYVEPage: () => code().then((m) => m.RegisterQYVEPage),
};
