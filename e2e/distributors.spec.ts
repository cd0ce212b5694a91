/*
 * Three tests follow one supplier relationship from request to order to withdrawal, with raj on
 * the buying side and mei on the supplying side. They share one app and its data and must run in
 * the order written: the order needs the approval of the first test, and the last test looks for
 * the 403.30 that the second one ordered. Each step on one side is checked on the other side's
 * screens.
 */
import { it } from 'node:test';
import { App } from './app';
import { stepsOn, tap } from './steps';

const app = await App.start();

async function openTile(userName: string, tab: string, tile: string) {
  const page = await app.signIn(userName);
  const steps = stepsOn(page);
  await steps.openTab(tab);
  await steps.press(tile);
  return { page, ...steps };
}

it('asks a company to supply it, and is approved', async () => {
  const raj = await openTile('raj', 'Setting', 'Distribute Supplier Setting');
  await raj.expectScreen('distribute-supplier-setting', 'No Data');
  await raj.press('Add');
  await raj.expectScreen('distribute-supplier-public-request', 'Lion City Trading');
  await raj.press('Lion City Trading');
  await raj.answer('Yes');
  await raj.expectScreen('distribute-supplier-setting', 'Lion City Trading', 'Pending');

  const mei = await openTile('mei', 'Setting', 'Distributor Request');
  await mei.expectScreen('distributor-request', 'Pocket Parts');
  const request = mei.row('Pocket Parts');
  await mei.chooseOption(request, 'Approved');
  // The badge is sought inside the request's own row, so another request that is already approved
  // cannot satisfy the wait.
  await request.locator('status-badge').getByText('Approved').waitFor();
});

it("orders from the supplier's catalogue, and shows in its list with that amount", async () => {
  const raj = await openTile('raj', 'Business', 'Distributes');
  await raj.press('Add');
  await tap(raj.page.locator('rel-purchase form-pick'));
  await tap(raj.page.getByText('Lion City Trading'));
  await raj.scanItem('2900000000018', 'Jasmine Tea, 500 g');
  await raj.fill({ 'Qty.': '20' });
  await raj.press('Done');
  await raj.expectScreen('rel-purchase', '403.30');
  await raj.press('Submit');
  await raj.page.getByText('Submitted').waitFor();

  const mei = await openTile('mei', 'Business', 'Distributor');
  const row = mei.front.locator('ion-item', { hasText: 'Pocket Parts' });
  // This is the total raj has just submitted, now seen from the supplier's side as not yet
  // invoiced. The balance in the detail therefore still reads SGD 0.00.
  await row.getByText('Pending Invoice 403.30').waitFor();
  await mei.enter('Pocket Parts', 'distributor-detail', 'SGD 0.00');
  await mei.openSegment('Assigned Products');
  await mei.expectScreen('distributor-detail', 'Arabica Beans, 1 kg');
});

it('sees nothing more of the supplier once its grant is disabled', async () => {
  const raj = await openTile('raj', 'Business', 'Distributor Supplier');
  await raj.expectScreen('rel-for-distributor-supplier', 'Lion City Trading', '403.30');

  const mei = await openTile('mei', 'Setting', 'Distributor Setting');
  await mei.expectScreen('distributor-setting', 'Pocket Parts');
  const grant = mei.row('Pocket Parts');
  await mei.chooseOption(grant, 'Disable');
  await grant.getByText('Rejected').waitFor();

  // Raj's list was opened before the grant was disabled, so its row can still be entered. The
  // products behind it are then empty, and the row itself is gone after Back.
  await raj.enter('Lion City Trading', 'distributor-supplier-detail', 'Balance');
  await raj.openSegment('Assigned Products');
  await raj.expectScreen('distributor-supplier-detail', 'No Data');
  await raj.press('Back');
  await raj.expectScreen('rel-for-distributor-supplier', 'No Data');
});
