/**
 * Maps screen names to functions that load the class on demand. Nothing is fetched until an entry
 * is called, and entries that share a module load it only once.
 */
const login = () => import('./login/code');
const code = () => import('./code');

export const screens = {
  ForgetPwdByMobilePage: () => code().then((m) => m.ForgetPwdByMobilePage),
  ForgetPwdPage: () => code().then((m) => m.ForgetPwdPage),
  LoginCNPage: () => login().then((m) => m.LoginCNPage),
  LoginPage: () => login().then((m) => m.LoginPage),
  LoginQYVEPage: () => login().then((m) => m.LoginQYVEPage),
  LoginSGPage: () => login().then((m) => m.LoginSGPage),
  RegisterPage: () => code().then((m) => m.RegisterPage),
  RegisterQYVEPage: () => code().then((m) => m.RegisterQYVEPage),
};
