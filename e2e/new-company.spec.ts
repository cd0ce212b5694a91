/*
 * Brings two new companies from an empty start to their first takings, entirely through the
 * screens. In the trading company the owner sets things up and hires staff, and then each role
 * does its own part of one sale on its own page. In the restaurant a cashier and a cook work on
 * the same orders in turn. Both walks end with a check of the ledger in the company's records,
 * which tests what the screens don't show.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Page } from 'playwright-core';
import { checkBooks } from '@server/testing/books';
import { App } from './app';
import { hire, PASSWORD, register } from './company';
import { openRecords } from './records';
import { stepsOn, tap } from './steps';

const TRADER = { name: 'Amber Works', owner: 'ann@amber.example' };
const RESTAURANT = { name: 'Jade Kitchen', owner: 'joy@jade.example' };
/**
 * The keys are the labels of the form's fields, as `addProduct` passes them to `fill` unchanged.
 * The prices go into the sums at the end of the lunch.
 */
const DISHES = [
  { SKU: 'L-1', Name: 'Laksa', Barcode: '100', 'Sales Price': '8.9' },
  { SKU: 'K-1', Name: 'Kopi', Barcode: '200', 'Sales Price': '2' },
];
const CUSTOMER = 'Harbour Hotel';
const PRODUCT = 'Grinder';
const BARCODE = '4711';

const app = await App.start({ transitions: false });

it('takes a company from its registration to its first sale, delivery, invoice and receipt', async () => {
  const owner = await register(app, 'Trading', TRADER);
  const { front, press, enter, openTab, choose, expectScreen, openNotice } = stepsOn(owner);
  await openTab('Setting');
  await enter('Module Setup', 'module-cust', 'Order and Payment Approvals');
  // The rest of the walk counts on approvals: the order has to stop at 'Pending Audit' until the
  // owner approves it.
  await tap(front.getByRole('switch', { name: 'Order and Payment Approvals' }));
  await owner.getByText('Update successfully').waitFor();
  await press('Back');
  const names = { SKU: 'G-1', Name: PRODUCT, Barcode: BARCODE };
  await addProduct(owner, { ...names, 'Sales Price': '50', Cost: '20' });
  await enter('Staff Setup', 'staff-mgt', TRADER.name);
  // The seller is hired first and apart from the others, because she needs an approver before she
  // sells.
  await hire(app, owner, 'Sales');
  await enter('Sales Lim', 'staff-detail', 'Approvers');
  await enter('Approvers', 'staff-approver-create', 'Sales Approver');
  // Makes the owner the seller's approver, which is why the notice of the sale is opened on the
  // owner's page below.
  await choose('Sales Approver', TRADER.name);
  await press('Back');
  await expectScreen('staff-detail', 'Approvers');
  await press('Back');
  // One after the other, since both hires use the same page.
  for (const role of ['Warehouse', 'Accounts']) await hire(app, owner, role);
  await press('Close');

  const storekeeper = await app.signIn('warehouse', PASSWORD);
  // Stock has to be there before the delivery: five pieces come in, of which two are sold and
  // picked.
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
  // Opens the records by the owner's name, which leads to this company's store.
  checkBooks(openRecords(app, TRADER.owner).store);
});

it('takes a restaurant from its registration to its first lunch', async () => {
  const owner = await register(app, 'Shop and Restaurant', RESTAURANT);
  await stepsOn(owner).openTab('Setting');
  // Dishes are sold without stock, so no warehouse step comes before the first order.
  for (const dish of DISHES) await addProduct(owner, dish, { isStocked: false });
  await stepsOn(owner).enter('Staff Setup', 'staff-mgt', RESTAURANT.name);
  for (const role of ['Cashier', 'Cook']) await hire(app, owner, role);

  const cashier = await app.signIn('cashier', PASSWORD);
  const till = stepsOn(cashier);
  await till.enter('POS', 'pos-home', 'New Order');
  await seat(cashier, '1');
  // Table 1 picks its dish from the product list and sets the quantity, while the other tables
  // scan a barcode. That covers both ways of adding an item.
  await till.press('Add Item');
  await till.enter('Product', 'prod-selector', 'Laksa');
  await till.enter('Laksa', 'order-itm-edit', 'Laksa');
  await till.fill({ 'Qty.': '2' });
  await till.press('Done');
  await till.front.getByText('X 2').waitFor();
  await till.press('Hold');
  for (const table of ['2', '3', '4', '5', '6']) {
    await seat(cashier, table);
    await scanDish(cashier, '100', 'Laksa');
    // The last ones pay before they eat.
    if (table === '6') await till.download('Cash 8.90');
    else await till.press('Hold');
  }

  const kitchen = stepsOn(await app.signIn('cook', PASSWORD));
  await kitchen.enter('Kitchen Jobs', 'kichen-jobs', 'Table 6');
  for (const table of ['1', '2', '3', '4', '5', '6']) {
    const job = kitchen.row(`Table ${table}`);
    await kitchen.chooseOption(job, 'Done');
    // A finished job has to leave the list before the next is looked for, so table 6, which has
    // already paid, is cooked for like the rest.
    await job.waitFor({ state: 'detached' });
  }
  await kitchen.press('Close');

  // Table 1 orders again after its first dishes are done.
  await openTable(cashier, '1');
  await scanDish(cashier, '200', 'Kopi');
  await till.press('Hold');
  await kitchen.enter('Kitchen Jobs', 'kichen-jobs', 'Kopi');
  // Only the Kopi may come to the kitchen; the Laksa, already done, must not return with it.
  // `count()` doesn't wait, so the line above first makes sure that the list has loaded.
  assert.equal(await kitchen.row('Table').count(), 1);

  // Table 1 pays two Laksa and a Kopi, 2 × 8.90 + 2.00 = 19.80, and the others one Laksa each.
  // Table 6 is missing because it has paid already.
  for (const [table, amount] of Object.entries({ 1: 19.8, 2: 8.9, 3: 8.9, 4: 8.9, 5: 8.9 })) {
    await openTable(cashier, table);
    await till.download(`Cash ${amount.toFixed(2)}`);
  }
  await till.press('Today Sales');
  // The day's cash includes table 6: 19.80 + 4 × 8.90 + 8.90 = 64.30.
  await till.expectScreen('pos-today-sales', 'Cash(64.30)');
  checkBooks(openRecords(app, RESTAURANT.owner).store);
});

/** Begins an order at a table. */
async function seat(page: Page, table: string): Promise<void> {
  // Leaves the new order open on the screen. The caller adds the dishes and then has to hold or
  // pay it before another table can be seated.
  const { press } = stepsOn(page);
  await press('New Order');
  await press('Select');
  await press(table);
  await press('Done');
}

async function openTable(page: Page, table: string): Promise<void> {
  const { press, row } = stepsOn(page);
  await press('Hold Order');
  // Finds held orders only, so the table must have been put on hold before. The colon belongs to
  // the till's label; the kitchen's rows do without it.
  await tap(row(`Table: ${table}`));
}

async function scanDish(page: Page, barcode: string, dish: string): Promise<void> {
  const { front, scan } = stepsOn(page);
  await scan('Scan Item', barcode);
  // Makes sure that the dish is on the order before the caller holds or pays it.
  await front.getByText(dish).waitFor();
}

/**
 * Starts where the 'Product Setup' entry is and returns there, so calls can follow one another.
 * The third argument matters only for goods without stock.
 */
async function addProduct(
  page: Page,
  product: Record<string, string>,
  { isStocked } = { isStocked: true },
): Promise<void> {
  const { front, press, enter, fill, expectScreen, expectClosed } = stepsOn(page);
  await enter('Product Setup', 'prod-mgt', 'Product');
  await press('Add');
  await expectScreen('prod-create', 'For Inventory');
  await fill(product);
  // The tap flips the switch, so this relies on a new product starting out with inventory on.
  if (!isStocked) await tap(front.getByRole('switch', { name: 'Inventory' }));
  await press('Save');
  await expectScreen('prod-mgt', product['Name']);
  await press('Close');
  // Waits until the list is really gone; otherwise the next step could act on a screen that is
  // still closing.
  await expectClosed('prod-mgt');
}

async function addStock(page: Page): Promise<void> {
  const { front, press, enter, fill, answer, expectScreen } = stepsOn(page);
  // The product must exist already, as the list is recognised by its name.
  await enter('Warehouse Invt.', 'invt-mgt-for-wh', PRODUCT);
  await tap(front.getByText(PRODUCT).first());
  await press('Actions');
  await answer('Manual add');
  await fill({ 'Qty.': '5', 'Ref.': 'Opening stock', 'Batch Number': 'B-1' });
  await fill({ 'Expired Date': '2041-05-31' });
  await press('Add');
  await expectScreen('invt-detail-for-wh', '5');
  await press('Close');
  await expectScreen('invt-mgt-for-wh', PRODUCT);
  await press('Back');
}

async function sell(page: Page): Promise<void> {
  const { press, enter, fill, pick, scanItem, expectScreen, expectClosed } = stepsOn(page);
  // 'No Data' holds only for a company without customers, so this can run once per company. The
  // customer made here is the one that the later steps look for.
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
  // Finds the product by its barcode, which must be the one given to `addProduct`.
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
  // The storekeeper gets to the order through the list of open tasks, so this also shows that the
  // approval has passed the work on to the warehouse.
  await tap(page.locator('activity-todo').getByText(CUSTOMER));
  await expectScreen('order-detail', 'Create DO');
  await press('Create DO');
  // The 2 is the quantity that `sell` has typed, here and at the picking.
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
  // No amount is typed: the one that the form proposes pays the invoice in full, which the status
  // then confirms.
  await press('Done');
  await expectScreen('order-detail', 'Payment Received');
}
