/*
 * Plays approvals through the built app, with real pages on a server of its own. In the first walk
 * a seller and an approver are signed in side by side, and what one of them does has to appear on
 * the other's page without a reload. The second walk uses one page and checks that a hasty second
 * tap doesn't decide. Both run on the data of the one app started here, so the first counts from
 * what it finds there.
 */
import { it } from 'node:test';
import { checkAccessibility } from './accessibility';
import { App } from './app';
import { countNotices } from './records';
import { stepsOn, tap } from './steps';

const app = await App.start();

it('brings an order to its approver at once, and the decision back to the seller', async () => {
  const [arun, mei] = await Promise.all([app.signIn('arun'), app.signIn('mei')]);
  const [seller, approver] = [stepsOn(arun), stepsOn(mei)];
  const badge = mei.locator('ion-tab-bar ion-badge');
  // Notices may be waiting before the walk begins, so the badge is later compared with this count
  // plus one, not with a fixed number.
  const waiting = countNotices(app, 'mei');
  await badge.getByText(String(waiting), { exact: true }).waitFor();

  await tap(arun.getByText('Sales', { exact: true }));
  const row = arun.locator('order-list ion-item', { hasText: 'Rejected' }).first();
  const reference = await row.getByText('SO-').textContent();
  await checkAccessibility(arun);
  await tap(row);
  const submitAgain = async (remark: string) => {
    await seller.press('Actions');
    await checkAccessibility(arun);
    await seller.answer('Edit');
    await seller.fill({ 'Your message': remark });
    await seller.press('Submit');
    // The form is gone only once the order is submitted. Without this wait, the approver's next
    // step could run ahead of it.
    await arun.getByRole('button', { name: 'Submit' }).waitFor({ state: 'detached' });
  };
  await submitAgain('Before 8 am');

  await badge.getByText(String(waiting + 1), { exact: true }).waitFor();
  await approver.openTab('Message');
  await checkAccessibility(mei);
  await tap(mei.getByText('things to audit'));
  await mei.locator('activity-audit').getByText(reference!).waitFor();
  await checkAccessibility(mei);
  await tap(mei.locator('activity-audit').getByText(reference!));

  // What she has before her is withdrawn, so she has to look again.
  await mei.getByRole('button', { name: 'Approve' }).waitFor();
  await checkAccessibility(mei);
  // Her screen already offers "Approve" for the earlier submission, so her press must end in the
  // alert and not in an approval.
  await submitAgain('After 8 am');
  await approver.press('Approve');
  await mei.locator('ion-alert').getByText('This has been changed in the meantime').waitFor();
  await approver.answer('OK');
  await mei.locator('document-audit').waitFor({ state: 'detached' });
  await approver.press('Approve');
  await mei.locator('document-audit form-note').waitFor();
  await checkAccessibility(mei);
  await tap(mei.locator('document-audit').getByText('Approve'));
  await mei.locator('order-detail approval-badge').getByText('Approved').waitFor();

  await seller.press('Back');
  await arun.locator('ion-item', { hasText: reference! }).getByText('Confirm').waitFor();
});

it('decides nothing by a second tap on the button that opens the popup', async () => {
  const page = await app.signIn('mei');
  const { front, press, openNotice, fill, expectClosed } = stepsOn(page);
  await openNotice('Leave');
  const approve = front.getByRole('button', { name: 'Approve' });
  await approve.waitFor();
  await page.locator('body:not(.busy)').waitFor();
  // The point is noted once, because a locator would look for the button again instead of hitting
  // whatever covers it by then.
  const { x, y } = (await approve.boundingBox())!;
  // The first tap opens the popup, and 700 ms later the second lands on the same point. Had that
  // one decided, there would be no "Remark" left to fill.
  for (const pause of [700, 0]) {
    await page.touchscreen.tap(x + 20, y + 20);
    await page.waitForTimeout(pause);
  }
  await fill({ Remark: 'Enjoy it' });
  await press('Approve');
  await expectClosed('leave-audit');
});
