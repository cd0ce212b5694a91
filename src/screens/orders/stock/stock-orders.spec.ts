/*
 * Drives the transfer, build and decompose screens against the demo server's tables. The tests
 * open a screen as mei, call its methods as a user's taps would, and then check the dialogs, the
 * shown text or the stored rows. Orders come from the screens themselves, from actions sent with
 * `mei.do`, or ready-made from `submitStockOrder`. Dialogs and navigation are mocks, so a picker
 * returns what the test tells it to.
 */
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { choicesFor } from '@screens/shared/list/row-options';
import { orderLines, orders } from '@server/areas/orders/tables';
import { prods } from '@server/areas/products/tables';
import { submitStockOrder } from '@server/areas/stock/demo-orders';
import { demoUsers, open, openNamed } from '@testing/open';
import { OrderItmEditForBuild } from './order-itm-edit-for-build';
import { OrderItmEditForTransfer } from './order-itm-edit-for-transfer';
import { StockOrderList } from './stock-order-list';
import { TransferOrderDetail } from './transfer-order-detail';
import { TransferOrderMgt } from './transfer-order-mgt';
import { TransferToRel } from './transfer-to-rel';

const [mei, siti] = demoUsers('mei', 'siti');
const HAMPER = 'Afternoon Tea Hamper';
const hamper = mei.store.first(prods, { name: HAMPER })!;

/**
 * Maps the text of each action offered for an order to the function that runs it, in the order
 * offered. The row is looked up again on each call, so the result follows the order's present
 * state and must not be kept across a change.
 */
function optionsOf(list: StockOrderList, id: number) {
  const row = list.rows!.find(({ prodTransId }) => prodTransId === id)!;
  return Object.fromEntries(choicesFor(row, list.options).map(({ text, run }) => [text, run]));
}

it('writes a transfer, keeping what was typed during a visit to a line, and delivers it', async () => {
  const start = await open(TransferOrderMgt, { as: 'mei' });
  await start.screen.gotoNewOrder();
  // The draft already exists on the server at this point, and its id is known only from the
  // parameters of the push that opens the form.
  const [, params] = start.navigation.push.mock.lastCall!;
  const { prodTransId } = params as { prodTransId: number };

  const form = await open(TransferToRel, { as: 'mei', params });
  const { order } = form.screen.record!;
  Object.assign(order, { custRef: 'GIFT-1', rmk: 'Keep dry' });
  form.navigation.modal.mockResolvedValue({ entId: siti.owner, name: 'Kopi Corner' });
  await form.screen.gotoSelectPartner(order);
  await form.screen.submitAndClose();
  expect(form.dialogs.alertError).toHaveBeenCalledWith('Please add an item');
  mei.do('trans/createProdTransItmForTransfer', {
    prodTrans: { prodTransId },
    prodTransItm: { prodId: hamper.prodId, qty: 2 },
  });
  // The line was added behind the form's back, so the form is entered again by hand to read it.
  // The reference and remark typed earlier must survive that, which the detail page proves at the
  // end.
  form.screen.ionViewWillEnter();
  await form.waitForReplies();
  expect(form.text()).toContain(`${HAMPER} 2`);
  await form.screen.submitAndClose();

  const { screen } = await open(TransferOrderMgt, { as: 'mei' });
  expect(Object.keys(optionsOf(screen, prodTransId))).toEqual(['Edit', 'Delivered', 'Cancel']);
  await optionsOf(screen, prodTransId)['Delivered']!();
  // Delivery finishes the order, so the same row goes from three choices to one.
  expect(Object.keys(optionsOf(screen, prodTransId))).toEqual(['Cancel']);

  const detail = await open(TransferOrderDetail, { as: 'mei', params: { prodTransId } });
  expect(detail.text()).toMatch(/Kopi Corner GIFT-1 .* Finished .*Hamper 2 .* Keep dry/);
});

it.each([
  ['Transfer', OrderItmEditForTransfer],
  ['Build', OrderItmEditForBuild],
])('keeps the quantity of a %s line when the picker is left', async (kind, editor) => {
  // The kind completes the action's name: 'Build' gives trans/createBuildProdTrans.
  const prodTrans = mei.do(`trans/create${kind}ProdTrans`, {}) as ProdTrans;
  const { screen, navigation, dialogs } = await open<InstanceType<typeof editor>>(editor, {
    as: 'mei',
    params: { prodTrans, prodTransItmId: 0 },
  });
  const line = screen.record!;
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenCalledWith('Please select a product');
  // Only the first visit to the picker returns a product. The second gets the mock's default, as
  // when the user leaves without choosing.
  navigation.modal.mockResolvedValueOnce(hamper);
  await screen.gotoSelectProd(line);
  expect(line.qty).toBe(1);
  // 7 differs from the 1 that choosing a product sets, so a second visit that reset the quantity
  // would be noticed.
  line.qty = 7;
  await screen.gotoSelectProd(line);
  await screen.saveAndClose();
  const { prodTransId } = prodTrans;
  // Matching against an array also fixes its length: the refused first save must have left no line
  // behind.
  expect(mei.store.find(orderLines, { prodTransId })).toMatchObject([{ prodName: HAMPER, qty: 7 }]);
});

it('changes a stored line, and keeps a stored order on Cancel', async () => {
  const prodTransId = submitStockOrder(mei, 'Decompose', { [HAMPER]: 1 });
  const prodTrans = mei.store.get(orders, prodTransId)!;
  const { prodTransItmId } = mei.store.first(orderLines, { prodTransId })!;
  const line = await open(OrderItmEditForBuild, {
    as: 'mei',
    params: { prodTrans, prodTransItmId },
  });
  line.screen.record!.qty = 3;
  await line.screen.saveAndClose();

  const form = await openNamed('ProdDecompose', { as: 'mei', params: { prodTransId } });
  expect(form.text()).toContain(`${HAMPER} 3`);
  await form.screen.cancel();
  expect(form.navigation.close).toHaveBeenCalled();
  expect(mei.store.get(orders, prodTransId)!.stat).toBe(prodTrans.stat);
});

it('names the part that a build lacks, and lets the order be cancelled and deleted', async () => {
  // 9000 hampers need more parts than are in stock, so processing is refused and the order stays
  // open for the next steps.
  const id = submitStockOrder(mei, 'Build', { [HAMPER]: 9000 });
  const { screen, dialogs } = await openNamed('ProdBuildMgt', { as: 'mei' });
  await optionsOf(screen, id)['Process']!();
  expect(dialogs.alertError).toHaveBeenCalledWith(expect.stringContaining('Gift Box, Large'));
  // An action that is not offered would be undefined and throw here, so these calls also prove
  // that Cancel, and after it Delete, can be chosen.
  await optionsOf(screen, id)['Cancel']!();
  await optionsOf(screen, id)['Delete']!();
  expect(screen.rows!.map(({ prodTransId }) => prodTransId)).not.toContain(id);
});
