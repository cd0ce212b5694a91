/*
 * Tests the screen of a rental sale: the text and options in each state, the approval wait and the
 * printed paper. Most sales come from closing a service order, as they do in use, and are then put
 * into the wanted state in the store before the screen opens.
 */
import { TestBed } from '@angular/core/testing';
import { FileOpener } from '@app/core/device/file-opener';
import { success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { choicesFor } from '@screens/shared/list/row-options';
import { orders } from '@server/areas/orders/tables';
import { closeServiceOrder } from '@server/testing/devices';
import { beginSale } from '@server/testing/orders';
import { demoUsers, open } from '@testing/open';
import { RentalSalesDetail } from './rental-sales-detail';

const { TRANS_CONFRIM, TRANS_CANCEL, TRANS_DLV, MNY_FINISH, COMMON_CREATE } = StatusParam;
const PRINT = 'Print or Email';
const [joyce, hafiz, mei] = demoUsers('joyce', 'hafiz', 'mei');

function openSale(state: Partial<ProdTrans> = {}) {
  // One toner at 92.65, which is why the whole sale shows 92.65 as still to be invoiced.
  const { prodTransId } = closeServiceOrder(joyce, hafiz, [['Black Toner', 1, 92.65]])!;
  joyce.store.update(orders, prodTransId, state);
  return open(RentalSalesDetail, { as: 'joyce', params: { prodTransId } });
}

// Each row names the state, the fields that bring it about, the text to find and the exact options
// in their order. Printing is missing for the cancelled sale, and cancelling for the finished one.
it.each<[string, Partial<ProdTrans>, RegExp, string[]]>([
  ['a new sale', {}, /Todo DO Detail Pending Invoice: 92.65.*Create DO/, ['Cancel', PRINT]],
  ['a cancelled one', { stat: TRANS_CANCEL }, /Detail Date/, ['Delete']],
  [
    'a finished one',
    { stat: TRANS_DLV, statMny: MNY_FINISH },
    /Received DO Detail Date.*Location Class.*Black Toner.*Ann Lim/,
    [PRINT],
  ],
])('shows %s with what can be done with it', async (_, state, shown, offered) => {
  const { screen, text } = await openSale(state);
  expect(text()).toMatch(shown);
  expect(choicesFor(screen.record!, screen.options).map((one) => one.text)).toEqual(offered);
});

it('offers no invoice for a sale that waits for its approval', async () => {
  const prodTransId = beginSale(mei);
  // Confirmed and worth 100, so only the open approval can hold the invoice back.
  const waiting = { stat: TRANS_CONFRIM, statAudit: COMMON_CREATE, mnySale: 100 };
  mei.store.update(orders, prodTransId, waiting);
  const { text } = await open(RentalSalesDetail, { as: 'mei', params: { prodTransId } });
  expect(text()).toMatch(/Pending Audit.*Todo Detail Date/);
});

it('prints the paper of rental sales', async () => {
  const { screen } = await openSale();
  // Replaced by a stub, so no file is opened on the machine that runs the test.
  const opened = vi.spyOn(TestBed.inject(FileOpener), 'open').mockResolvedValue(success(true));
  // Printing is the last option, so an option added after it would break this call.
  await screen.options.at(-1)!.run(screen.record!);
  expect(opened).toHaveBeenCalledWith(
    expect.stringContaining(`type=${TypeParam.REPORT_T_RENTAL_SALES}&`),
    'rental_order_detail.pdf',
  );
});
