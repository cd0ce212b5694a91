export { LoginCNPage } from './login-cn-page';
export { LoginPage } from './login-page';
export { LoginQYVEPage } from './login-qyve-page';
export { LoginSGPage } from './login-sg-page';
