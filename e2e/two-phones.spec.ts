/*
 * Walks two sessions of one account through the app against a server started for this file. The
 * first enters a customer, a product and a project, the second then sells that product to that
 * customer, and a third looks for the project. The three names are shared constants, so that what
 * is searched for is what was entered.
 */
import { it } from 'node:test';
import { App } from './app';
import { stepsOn, tap } from './steps';

const CUSTOMER = 'Newton Bikes';
const PRODUCT = 'Chain Guard';
const PROJECT = 'Spring Fair';

const app = await App.start();

it('finds what a colleague has just entered, which the copy on the phone lacks', async () => {
  // Both sign in before anything is entered. If the second signed in later, its copy could already
  // hold the new records and the test would prove nothing.
  const [colleague, page] = await Promise.all([app.signIn('raj'), app.signIn('raj')]);
  const { press, enter, fill, openTab, expectScreen, expectClosed } = stepsOn(colleague);
  await enter('Customer', 'rel-for-cust', 'A');
  await press('Add');
  await expectScreen('cust-create', 'Payment Info');
  await fill({ UserName: 'newton', FirstName: CUSTOMER, Email: 'buy@newton.example' });
  await press('Done');
  await expectScreen('rel-for-cust', CUSTOMER);
  await press('Back');
  await expectClosed('rel-for-cust');
  await openTab('Setting');
  await enter('Product Setup', 'prod-mgt', 'Product');
  await press('Add');
  await expectScreen('prod-create', 'For Inventory');
  await fill({ SKU: 'C-77', Name: PRODUCT, Barcode: '7701', 'Sales Price': '12' });
  await press('Save');
  await expectScreen('prod-mgt', PRODUCT);
  await press('Close');
  await expectClosed('prod-mgt');
  await enter('Project Setup', 'prj-mgt', 'Project');
  await press('Add');
  await fill({ Name: PROJECT });
  await press('Save');
  await expectScreen('prj-mgt', PROJECT);

  const phone = stepsOn(page);
  await phone.press('Create');
  await tap(page.locator('biz-action-popover').getByText('Sale', { exact: true }));
  await tap(page.locator('sale form-pick'));
  await tap(phone.front.locator('ion-searchbar input'));
  await page.keyboard.type('newton');
  await phone.pick(CUSTOMER);
  // The code is the barcode given to the product above, not its SKU.
  await phone.scanItem('7701', PRODUCT);
  await phone.press('Done');
  await phone.expectScreen('sale', CUSTOMER, PRODUCT);

  // The next start of the app brings the short lists.
  const next = stepsOn(await app.signIn('raj'));
  await next.enter('Jobs', 'prj-job-mgt', 'Job');
  await next.press('Add');
  await next.choose('Project', PROJECT);
});
