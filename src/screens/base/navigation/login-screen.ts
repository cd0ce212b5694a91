import { SystemParam } from '@app/core/entity/system-param';

/** The sign-in screen of this build. */
export function loginScreen() {
  if (SystemParam.APP_TYPE === 250) return 'LoginQYVEPage';
  if (SystemParam.APP_LOC === 'CN') return 'LoginCNPage';
  if (SystemParam.APP_LOC === 'SG') return 'LoginSGPage';
  return 'LoginPage';
}
