export { LoginCNPage } from './login/login-cn-page';
export { LoginPage } from './login/login-page';
export { LoginQYVEPage } from './login/login-qyve-page';
export { LoginSGPage } from './login/login-sg-page';
export { ForgetPwdByMobilePage } from './password/forget-pwd-by-mobile-page';
export { ForgetPwdPage } from './password/forget-pwd-page';
export { RegisterPage } from './register/register-page';
export { RegisterQYVEPage } from './register/register-qyve-page';
