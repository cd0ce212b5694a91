import type { Page } from 'playwright-core';
import { App } from './app';
import { stepsOn, tap } from './steps';

/** Of everybody whom a company hires. */
export const PASSWORD = 'long enough';

interface Company {
  name: string;
  /** The mail address or mobile number with which its owner registers, and signs in. */
  owner: string;
}

/** Registers a company as a stranger does, and signs its owner in. */
export async function register(app: App, edition: string, company: Company): Promise<Page> {
  const { name, owner } = company;
  const { dictionary } = app;
  const page = await app.phone();
  await tap(page.getByRole('button', { name: dictionary['Sign Up'] ?? 'Sign Up' }));
  const { press, choose, fill, answer, expectScreen, expectClosed } = stepsOn(page, dictionary);
  await expectScreen('register-page', 'Verify Code');
  await choose('Type', edition);
  await fill({ 'Company Name': name, [owner.includes('@') ? 'Email' : 'Mobile']: owner });
  const sent = page.waitForResponse(/VerifyCode/);
  await press('Get');
  await sent;
  await fill({ 'Verify Code': /\d{6}/.exec(app.latestMessageTo(owner))![0] });
  await press('Sign Up');
  await page.locator('ion-alert').waitFor();
  const password = app.latestMessageTo(owner).split(' ').at(-1);
  await answer('OK');
  await expectClosed('ion-alert');
  await press('Close');
  return app.signInOn(page, owner, password);
}

/** Hires somebody who is called like their role. */
export async function hire(
  { dictionary }: App,
  page: Page,
  role: string,
  userName = role.toLowerCase(),
): Promise<void> {
  const { press, fill, choose, expectScreen } = stepsOn(page, dictionary);
  await press('Add');
  await expectScreen('staff-create', 'Base Info.');
  await choose('Role', role);
  await fill({
    Code: role,
    UserName: userName,
    FirstName: role,
    LastName: 'Lim',
    Password: PASSWORD,
    'Confirm Password': PASSWORD,
    Mobile: '91234567',
  });
  await press('Save');
  await expectScreen('staff-mgt', `${role} Lim`);
}
