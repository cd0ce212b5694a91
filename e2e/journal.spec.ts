/*
 * A journal in US dollars is written with two lines, a photo and a typed number, then approved
 * from the list. The head is filled in before the lines are added, each on a screen of its own, so
 * finding RENT-1 in the list shows that the typed head outlived those visits.
 */
import { it } from 'node:test';
import { App } from './app';
import { stepsOn, tap, typeInto } from './steps';

const app = await App.start();

it('writes a journal line by line, keeping its typed head, adds a photo and approves it', async () => {
  const page = await app.signIn('mei');
  const { front, press, choose, chooseOption, uploadPhoto, expectScreen, openTab, expectClosed } =
    stepsOn(page);
  await openTab('Business');
  await tap(page.getByText('Journal', { exact: true }));
  await expectScreen('journal-mgt', 'JV-000001');
  await press('Add');
  await expectScreen('journal-create', 'Memo');
  await typeInto(front.getByLabel('Sequence'), 'RENT-1');
  await choose('Currency', 'USD');

  for (const account of ['Rent', 'Foreign currency account']) {
    await press('Add');
    await expectScreen('journal-entity-edit', 'Chart of Account');
    // Only the rent line is switched to debit. The two lines of 1,250.50 then stand on opposite
    // sides, and the detail shows that amount as its debit, not 2,501.00.
    if (account === 'Rent') await tap(front.getByRole('switch', { name: 'Debit' }));
    await tap(front.getByText('Chart of Account'));
    await tap(page.locator('chart-of-account-selector').getByText(account, { exact: true }));
    // The amount field lies on the screen beneath the selector, so typing waits until that has
    // closed.
    await expectClosed('chart-of-account-selector');
    await typeInto(front.getByLabel('Amount'), '1250.5');
    await press('Done');
    await expectScreen('journal-create', account);
  }
  await uploadPhoto();
  await press('Done');

  await expectScreen('journal-mgt', 'RENT-1');
  const row = front.locator('row-options', { hasText: 'RENT-1' });
  await chooseOption(row, 'Approve');
  await tap(row.getByText('Approved'));
  await expectScreen('journal-detail', 'RENT-1', '1 USD = 1.282 SGD', 'Debit: 1,250.50');
  await front.locator('photo-grid img').waitFor();
});
