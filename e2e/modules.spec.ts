import assert from 'node:assert/strict';
import { it } from 'node:test';
import { App } from './app';
import { stepsOn, tap } from './steps';

const app = await App.start();

it('closes a module, whose tiles are gone at once, and brings them back', async () => {
  const page = await app.signIn('mei');
  const { front, press, enter, expectScreen, openTab, expectClosed } = stepsOn(page);
  const count = (text: string) => front.getByText(text, { exact: true }).count();

  /** Flips the switch, and counts the entries about pay in the settings and in the menu. */
  async function flipPayroll(): Promise<number[]> {
    await openTab('Setting');
    await expectScreen('setting-page', 'Module Setup');
    await enter('Module Setup', 'module-cust', 'Payroll');
    const rights = page.waitForResponse(/getRoleFuncListByValList/);
    await tap(front.getByRole('switch', { name: 'Payroll' }));
    await rights;
    await press('Back');
    await expectClosed('module-cust');
    const inSettings = await count('Pay Item Setting');
    await openTab('Business');
    await expectScreen('business-page', 'Leaves');
    return [inSettings, await count('Payroll'), await count('Funds')];
  }

  // The pay items are the types of other expenses too.
  assert.deepEqual(await flipPayroll(), [1, 0, 0]);
  assert.deepEqual(await flipPayroll(), [1, 1, 1]);
});
