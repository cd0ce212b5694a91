import { it } from 'node:test';
import { App } from './app';
import { stepsOn } from './steps';

const app = await App.start();

it('writes a journal line by line, keeping its typed head, adds a photo and approves it', async () => {
  const page = await app.signIn('mei');
  const { front, press, choose, chooseOption, uploadPhoto, expectScreen, openTab, expectClosed } =
    stepsOn(page);
  await openTab('Business');
  await page.getByText('Journal', { exact: true }).click();
  await expectScreen('journal-mgt', 'JV-000001');
  await press('Add');
  await expectScreen('journal-create', 'Memo');
  await front.getByLabel('Sequence').fill('RENT-1');
  await choose('Currency', 'USD');

  for (const account of ['Rent', 'Foreign currency account']) {
    await press('Add');
    await expectScreen('journal-entity-edit', 'Chart of Account');
    if (account === 'Rent') await front.getByRole('switch', { name: 'Debit' }).click();
    await front.getByText('Chart of Account').click();
    await page.locator('chart-of-account-selector').getByText(account, { exact: true }).click();
    await expectClosed('chart-of-account-selector');
    await front.getByLabel('Amount').fill('1250.5');
    await press('Done');
    await expectScreen('journal-create', account);
  }
  await uploadPhoto();
  await press('Done');

  await expectScreen('journal-mgt', 'RENT-1');
  const row = front.locator('row-options', { hasText: 'RENT-1' });
  await chooseOption(row, 'Approve');
  await row.getByText('Approved').click();
  await expectScreen('journal-detail', 'RENT-1', '1 USD = 1.282 SGD', 'Debit: 1,250.50');
  await front.locator('photo-grid img').waitFor();
});
