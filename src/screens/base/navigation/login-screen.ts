import { SystemParam } from '@app/core/entity/system-param';
import { Navigation } from './navigation';

/** The sign-in screen of this build. */
export function loginScreen() {
  if (SystemParam.APP_TYPE === 250) return 'LoginQYVEPage';
  if (SystemParam.APP_LOC === 'CN') return 'LoginCNPage';
  if (SystemParam.APP_LOC === 'SG') return 'LoginSGPage';
  return 'LoginPage';
}

/** Whether the sign-in screen lies over the others. */
let isShown = false;

/**
 * After the end of the session: puts the sign-in screen over all others. The same user finds them as
 * they were.
 */
export async function gotoLoginPage(navigation: Navigation): Promise<void> {
  SystemParam.APP_TOKEN = '';
  // After a sign-out it lies below all others, and a late refusal may still arrive.
  if (isShown || navigation.rootScreen === loginScreen()) return;
  isShown = true;
  try {
    await navigation.modal(loginScreen(), { autologin: false, sessionEnded: true });
  } finally {
    isShown = false;
  }
}

/** After a sign-out: closes everything, and shows the sign-in screen without signing in by itself. */
export function afterLogout(navigation: Navigation): Promise<void> {
  SystemParam.APP_TOKEN = '';
  return navigation.restart(loginScreen(), { autologin: false });
}
