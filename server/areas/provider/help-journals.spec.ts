/*
 * Plays through the journals that the help tells users to write, and checks that the profit and
 * the balance sheet come out right. One company gets old debts, buys, counts its stock, returns
 * goods, sells, takes goods back and buys an asset. After each event that the books would show
 * wrongly by themselves, a journal corrects it. The steps share one store and build on each other,
 * so a changed amount moves the totals at the end.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Asset } from '@app/fms/entity/asset';
import { Account } from '@server/areas/ledger/account';
import { credit, debit, Line } from '@server/areas/ledger/book';
import { writeJournal } from '@server/areas/ledger/demo';
import { taxes } from '@server/areas/settings/tables';
import { funcs } from '@server/channel/tables';
import { checkBooks } from '@server/testing/books';
import { registerCompany } from '@server/testing/company';
import { submitDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { addPartner, bill, payInvoice } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { statementsOf } from '@server/testing/statements';

const { BANK, SHARE_CAPITAL, SALES_OF_GOODS, COST_OF_GOODS } = Account;
const { GOODS_NOT_BILLED, STOCK_DIFFERENCES, TAX_PAYABLE } = Account;
const { PRODTRANS_T_P, PRODTRANS_T_S, TAX_T_PURCHASE, TAX_T_SALES } = TypeParam;

it('shows the profit that was made, and no other, if its journals are written as the help says', () => {
  const demo = openDemo();
  registerCompany(demo.store, 'ann');
  const [ann] = demo.users('ann');
  const { store } = ann;
  // Stock is changed per product below, with the product's id as invtId, so the warehouse function
  // is taken away first.
  store.delete(funcs, { roleId: 0, val: FuncParam.WAREHOUSE });
  const partner = addPartner(ann);
  const { prodId } = addProduct(ann, { name: 'Kettle', invt: SystemParam.RS_YES, cost: 10 });
  const gst = (type: number) => store.first(taxes, { type, rate: 9 })!.taxId;
  const move = (orderId: number) => {
    const { prodTransfId } = submitDelivery(ann, orderId);
    ann.do('transf/delyProdTransfList', { prodTransfIdList: prodTransfId });
  };
  const change = (how: 'add' | 'decrease', qty: number) =>
    ann.do(`invt/${how}InvtQty`, { invtItm: { invtId: prodId, qty }, invtLog: { text1: 'Count' } });
  const book = (...lines: Line[]) =>
    ann.do('mny/approveCertificateList', { certificateIdList: writeJournal(ann, {}, lines) });

  // What was there before: 500 to get from a customer, and 300 to pay to a supplier.
  bill(ann, { toId: partner }, 500);
  // The bill counts 500 as a sale of today, though it was earned before. Moving it to the capital
  // keeps it out of the profit.
  book(debit(SALES_OF_GOODS, 500), credit(SHARE_CAPITAL, 500));
  bill(ann, { frId: partner }, 300);
  book(debit(SHARE_CAPITAL, 300), credit(COST_OF_GOODS, 300));

  // 10 are bought before the other 40 are counted. 2 go back before they are billed, and 1 afterwards.
  const purchase = submitOrder(ann, { transType: PRODTRANS_T_P, frId: partner }, [
    { prodId, qty: 10, price: 10, taxId: gst(TAX_T_PURCHASE) },
  ]);
  move(purchase);
  change('add', 40);
  // The count adds 40 at a cost of 10, which the books take for a gain of 400.
  book(debit(STOCK_DIFFERENCES, 400), credit(SHARE_CAPITAL, 400));
  change('decrease', 2);
  // The delivery left 100 waiting for a bill. Taking off 20 for the 2 that went back leaves 80,
  // just what the invoice for 8 clears.
  book(debit(GOODS_NOT_BILLED, 20), credit(STOCK_DIFFERENCES, 20));
  payInvoice(ann, submitInvoice(ann, purchase, [8]), { mny: 87.2 });
  change('decrease', 1);
  // The supplier gives back 10 and the 9% tax on it, so the loss that the decrease booked is made
  // good.
  book(debit(BANK, 10.9), credit(STOCK_DIFFERENCES, 10), credit(TAX_PAYABLE, 0.9));

  // 5 are sold at 20 in place of 18, and 1 comes back before they are paid.
  const sale = submitOrder(ann, { transType: PRODTRANS_T_S, toId: partner }, [
    { prodId, qty: 5, price: 20, taxId: gst(TAX_T_SALES) },
  ]);
  move(sale);
  payInvoice(ann, submitInvoice(ann, sale), { mny: 30.52 });
  // 5 times 2 off the price is 10, with 0.90 tax. This and the 19.62 below add up to the 30.52
  // entered as paid, so together they leave the bank as it was.
  book(debit(SALES_OF_GOODS, 10), debit(TAX_PAYABLE, 0.9), credit(BANK, 10.9));
  change('add', 1);
  book(debit(SALES_OF_GOODS, 18), debit(TAX_PAYABLE, 1.62), credit(BANK, 19.62));

  // An asset is bought for 1,090, of which 90 are tax.
  const { prodId: equipment } = addProduct(ann, { name: 'Equipment', invt: SystemParam.RS_NO });
  const bought = submitOrder(ann, { transType: PRODTRANS_T_P, frId: partner }, [
    { prodId: equipment, qty: 1, price: 1000, taxId: gst(TAX_T_PURCHASE) },
  ]);
  payInvoice(ann, submitInvoice(ann, bought), { mny: 1090 });
  const oven = { name: 'Oven', catgyName: 'Kitchen', model: 'E6', kind: SystemParam.RS_NO };
  const { assetId } = ann.do('asset/gotoCreateAsset', {}) as Asset;
  ann.do('asset/doneAsset', { asset: { ...oven, assetId, mnySrc: 1000, buyDate: today() } });
  // The order has put 1,000 into the cost of goods, and the asset has taken another 1,000 from the
  // bank. This undoes both, so the oven is paid for once and stands under the fixed assets alone.
  book(debit(BANK, 1000), credit(COST_OF_GOODS, 1000));

  // 4 were sold at 18 and cost 10 each. The customer still owes them, and the 500 from before.
  const { income, balance } = statementsOf(ann, today());
  // Sales are 100 - 10 - 18 = 72. The cost is 50 for the 5 delivered, less 10 for the one that
  // came back, so 72 - 40 = 32.
  expect(income['Net Profit']).toBe(32);
  // The customer owes 500 + 109 - 30.52 = 578.48. The bank has paid 87.20 and 1,090 and got back
  // 10.90, and the capital is 500 - 300 + 400.
  expect(balance).toMatchObject({
    'Accounts receivable': 578.48,
    'Bank account': -1166.3,
    'Fixed assets': 1000,
    'Share capital': 600,
    'Tax payable': -89.82,
  });
  expect(balance).not.toHaveProperty('Goods not yet billed');
  checkBooks(store);
});
