export { MyAccount } from './my-account';
export { TopUp } from './top-up';
export { TopUpMgt } from './top-up-mgt';
