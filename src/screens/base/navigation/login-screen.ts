import { SystemParam } from '@app/core/entity/system-param';
import { Navigation } from './navigation';

/** The sign-in screen of this build. */
export function loginScreen() {
  if (SystemParam.APP_TYPE === 250) return 'LoginQYVEPage';
  if (SystemParam.APP_LOC === 'CN') return 'LoginCNPage';
  if (SystemParam.APP_LOC === 'SG') return 'LoginSGPage';
  return 'LoginPage';
}

/** Forgets the session, and shows the sign-in screen without signing in again by itself. */
export function gotoLoginPage(navigation: Navigation): Promise<void> {
  SystemParam.APP_TOKEN = '';
  return navigation.restart(loginScreen(), { autologin: false });
}
