/*
 * Follows goods through building, decomposing and a transfer between two companies, and a product
 * ID through its registration. The steps are taken on the screen, while the stock before and after
 * is read straight from the records of the two users. The receipt by the second company comes
 * after the loop, since it takes in what the loop's last round has sent. At the end the quantities
 * and the books of both sides are checked.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { StatusParam } from '@app/core/entity/status-param';
import { deliveries } from '@server/areas/deliveries/tables';
import { prods } from '@server/areas/products/tables';
import { stockOf } from '@server/areas/stock/picks';
import { prodCodes } from '@server/areas/stock/tables';
import { DemoUser } from '@server/demo/demo-user';
import { checkBooks } from '@server/testing/books';
import { App } from './app';
import { openRecords } from './records';
import { stepsOn, tap, typeInto } from './steps';

const app = await App.start();
/**
 * Mei sends the goods and Siti receives them.
 */
const [mei, siti] = ['mei', 'siti'].map((name) => openRecords(app, name));
const HAMPER = 'Afternoon Tea Hamper';

/**
 * The product is looked up by name in Mei's store for both users, so the two stocks are counted
 * under the same product ID. A name that isn't there throws.
 */
function inStock({ store }: DemoUser, name: string): number {
  return stockOf(store, mei.store.first(prods, { name })!.prodId);
}

/** The related company receives what was sent to it last. */
async function takeIn(goods: string): Promise<void> {
  // Starting from nothing makes certain that the 2 counted at the end come from this receipt.
  assert.equal(inStock(siti, goods), 0);
  const page = await app.signIn('siti');
  const { front, enter, openSegment, expectScreen } = stepsOn(page);
  // The reference finds the delivery in the list of receipts, and the sender's name must show in
  // its detail.
  const { custRef, frName } = siti.latest(deliveries);
  await enter('Receipts', 'do-mgt', custRef);
  await tap(front.getByText(custRef));
  await openSegment('Detail');
  await expectScreen('do-detail', frName, goods);
  await openSegment('Todo');
  await tap(front.getByText('Delivery', { exact: true }));
  await front.getByText('Received').waitFor();
}

it('builds seven hampers, decomposes one and transfers two to a related company', async () => {
  // Read before any order is made, since the check at the end counts from here.
  const [hampers, boxes] = [HAMPER, 'Gift Box, Large'].map((name) => inStock(mei, name));
  const page = await app.signIn('mei');
  const { front, press, chooseOption, expectScreen, pick, expectClosed } = stepsOn(page);

  // The order of the rounds matters: hampers are built before one is taken apart and two are sent,
  // and the transfer is last, so that it is the latest delivery when the other company looks.
  for (const [tile, form, qty, option, status] of [
    ['Build', 'process-order-page', '7', 'Process', 'Processed'],
    ['Decompose', 'process-order-page', '1', 'Process', 'Processed'],
    ['Transfer Order', 'transfer-to-rel', '2', 'Delivered', 'Finished'],
  ]) {
    await tap(page.getByText(tile, { exact: true }));
    await press('Add');
    if (form === 'transfer-to-rel') {
      await tap(front.getByText('Customer'));
      await tap(page.locator('partner-selector').getByText('Kopi Corner'));
    }
    await press('Add Item');
    await tap(front.getByText('Product', { exact: true }));
    await pick(HAMPER);
    await typeInto(front.getByLabel('Qty.'), qty);
    // The first Done closes the line, which must then show in the form. The second closes the form
    // itself.
    await press('Done');
    await expectScreen(form, HAMPER);
    await press('Done');
    await expectClosed(form);

    const order = front.locator('row-options').first();
    // The new order is expected at the top of the list. Seeing it at Confirm first shows that the
    // later status comes from the chosen option.
    await order.getByText('Confirm').waitFor();
    await chooseOption(order, option);
    await order.getByText(status).waitFor();
    await press('Back');
  }
  await takeIn(HAMPER);

  // Hampers: 7 built, 1 decomposed and 2 sent leave 4 more. Gift boxes: 7 used and 1 given back
  // leave 6 fewer. The other company had none and now has 2.
  assert.deepEqual(
    [inStock(mei, HAMPER), inStock(mei, 'Gift Box, Large'), inStock(siti, HAMPER)],
    [hampers + 4, boxes - 6, 2],
  );
  for (const { store } of [mei, siti]) checkBooks(store);
});

it('registers a product ID by scan, and finds that in its log', async () => {
  // The code must not be registered yet, so one is taken whose status is still that of a new
  // record.
  const { code } = mei.store.first(prodCodes, { stat: StatusParam.COMMON_CREATE })!;
  const page = await app.signIn('mei');
  const { front, press, expectScreen, openTab, scan } = stepsOn(page);
  await openTab('Setting');
  await tap(page.getByText('Register Product ID'));
  await expectScreen('prod-code-register', 'Auto Register');
  await scan('Scan', code);
  await page.locator('ion-toast').getByText('Registered').waitFor();
  await press('Back');

  await tap(front.getByText('Product ID', { exact: true }));
  await tap(front.getByText(code));
  await expectScreen('prod-code-pool-detail', 'Mei Tan', 'Pending Audit');
});
