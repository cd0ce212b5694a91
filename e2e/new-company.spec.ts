import { it } from 'node:test';
import type { Page } from 'playwright-core';
import { checkBooks } from '@server/testing/books';
import { App } from './app';
import { openRecords } from './records';
import { stepsOn, tap } from './steps';

const COMPANY = 'Amber Works';
const OWNER = 'ann@amber.example';
const PASSWORD = 'long enough';
const CUSTOMER = 'Harbour Hotel';
const PRODUCT = 'Grinder';
const BARCODE = '4711';

const app = await App.start();

it('takes a company from its registration to its first sale, delivery, invoice and receipt', async () => {
  const owner = await register('Trading');
  const { front, press, enter, openTab, choose, expectScreen, openNotice } = stepsOn(owner);
  await openTab('Setting');
  await enter('Module Setup', 'module-cust', 'Order and Payment Approvals');
  await tap(front.getByRole('switch', { name: 'Order and Payment Approvals' }));
  await owner.getByText('Update successfully').waitFor();
  await press('Back');
  await addProduct(owner);
  await enter('Staff Setup', 'staff-mgt', COMPANY);
  await hire(owner, 'Sales');
  await enter('Sales Lim', 'staff-detail', 'Approvers');
  await enter('Approvers', 'staff-approver-create', 'Sales Approver');
  await choose('Sales Approver', COMPANY);
  await press('Back');
  await expectScreen('staff-detail', 'Approvers');
  await press('Back');
  for (const role of ['Warehouse', 'Accounts']) await hire(owner, role);
  await press('Close');

  const storekeeper = await app.signIn('warehouse', PASSWORD);
  await addStock(storekeeper);
  const seller = await app.signIn('sales', PASSWORD);
  await sell(seller);

  await openNotice(CUSTOMER);
  await expectScreen('order-detail', 'Pending Audit');
  await press('Approve');
  await owner.locator('document-audit form-note').waitFor();
  await press('Approve');
  await expectScreen('order-detail', 'Approved');
  // The rest isn't hers to do.
  await seller.locator('ion-tab-bar ion-badge').getByText('0').waitFor({ state: 'attached' });

  await deliver(storekeeper);
  await bill(await app.signIn('accounts', PASSWORD));
  checkBooks(openRecords(app, OWNER).store);
});

/** Registers a company as a stranger does, and signs its owner in. */
async function register(edition: string): Promise<Page> {
  const page = await app.phone();
  await tap(page.getByRole('button', { name: 'Sign Up' }));
  const { press, choose, fill, answer, expectScreen } = stepsOn(page);
  await expectScreen('register-page', 'Verify Code');
  await choose('Type', edition);
  await fill({ 'Company Name': COMPANY, Email: OWNER });
  const sent = page.waitForResponse(/VerifyCode/);
  await press('Get');
  await sent;
  await fill({ 'Verify Code': /\d{6}/.exec(app.latestMessageTo(OWNER))![0] });
  await press('Sign Up');
  await page.getByText('Your company is registered').waitFor();
  const [, password] = /password is (\S+)/.exec(app.latestMessageTo(OWNER))!;
  await answer('OK');
  await press('Close');
  return app.signInOn(page, OWNER, password);
}

/** Hires somebody who is called like their role. */
async function hire(page: Page, role: string): Promise<void> {
  const { press, fill, choose, expectScreen } = stepsOn(page);
  await press('Add');
  await expectScreen('staff-create', 'Base Info.');
  await choose('Role', role);
  await fill({
    Code: role,
    UserName: role.toLowerCase(),
    FirstName: role,
    LastName: 'Lim',
    Password: PASSWORD,
    'Comfirm Password': PASSWORD,
    Mobile: '91234567',
  });
  await press('Save');
  await expectScreen('staff-mgt', `${role} Lim`);
}

async function addProduct(page: Page): Promise<void> {
  const { press, enter, fill, expectScreen, expectClosed } = stepsOn(page);
  await enter('Product Setup', 'prod-mgt', 'No Data');
  await press('Add');
  await expectScreen('prod-create', 'For Inventory');
  const names = { SKU: 'G-1', Name: PRODUCT, Barcode: BARCODE };
  await fill({ ...names, 'Sales Price': '50', Cost: '20' });
  await press('Save');
  await expectScreen('prod-mgt', PRODUCT);
  await press('Close');
  await expectClosed('prod-mgt');
}

async function addStock(page: Page): Promise<void> {
  const { front, press, enter, fill, choose, answer, expectScreen } = stepsOn(page);
  await enter('Warehouse Invt.', 'invt-mgt-for-wh', PRODUCT);
  await tap(front.getByText(PRODUCT).first());
  await press('Actions');
  await answer('Manual add');
  await fill({ 'Qty.': '5', 'Ref.': 'Opening stock', 'Batch Number': 'B-1' });
  await fill({ 'Expired Date': '2041-05-31' });
  await choose('Storage Area', 'Main Area');
  await choose('Storage Space', 'Shelf 1');
  await press('Add');
  await expectScreen('invt-detail-for-wh', '5');
  await press('Close');
  await expectScreen('invt-mgt-for-wh', PRODUCT);
  await press('Back');
}

async function sell(page: Page): Promise<void> {
  const { press, enter, fill, pick, scanItem, expectScreen, expectClosed } = stepsOn(page);
  await enter('Customer', 'rel-for-cust', 'No Data');
  await press('Add');
  await expectScreen('cust-create', 'Payment Info');
  await fill({ UserName: 'harbour', FirstName: CUSTOMER, Email: 'buy@harbour.example' });
  await press('Done');
  await expectScreen('rel-for-cust', CUSTOMER);
  await press('Back');
  await expectClosed('rel-for-cust');
  await press('Create');
  await tap(page.locator('biz-action-popover').getByText('Sale', { exact: true }));
  await tap(page.locator('sale form-pick'));
  await pick(CUSTOMER);
  await scanItem(BARCODE, PRODUCT);
  await fill({ 'Qty.': '2' });
  await press('Done');
  await expectScreen('sale', PRODUCT);
  await press('Submit');
  await page.getByText('Submitted').waitFor();
}

async function deliver(page: Page): Promise<void> {
  const { front, press, answer, openTab, expectScreen } = stepsOn(page);
  await openTab('Message');
  await tap(front.getByText('things to do'));
  await tap(page.locator('activity-todo').getByText(CUSTOMER));
  await expectScreen('order-detail', 'Create DO');
  await press('Create DO');
  await expectScreen('do-with-inv', 'Pending Delivery Qty.: 2');
  await press('Done');
  await expectScreen('order-detail', 'Picking');
  await press('Picking');
  await answer('Main Warehouse');
  await expectScreen('do-picking', 'Picking Qty.: 2');
  await press('Done');
  await expectScreen('order-detail', 'DO-');
  await press('Delivery');
  await expectScreen('order-detail', 'Delivered');
}

async function bill(page: Page): Promise<void> {
  const { front, press, enter, expectScreen } = stepsOn(page);
  await enter('Sales', 'order-list', CUSTOMER);
  await tap(front.getByText(CUSTOMER));
  await press('Create Invoice');
  await expectScreen('inv-with-do', PRODUCT);
  await press('Done');
  await expectScreen('order-detail', 'Pending Receiving Invoices');
  await press('Payment Receiving');
  await expectScreen('inv-payment', 'Deposit Account');
  await press('Done');
  await expectScreen('order-detail', 'Payment Received');
}
