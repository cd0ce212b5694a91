export { ForgetPwdByMobilePage } from './password/forget-pwd-by-mobile-page';
export { ForgetPwdPage } from './password/forget-pwd-page';
export { RegisterPage } from './register/register-page';
export { RegisterQYVEPage } from './register/register-qyve-page';
