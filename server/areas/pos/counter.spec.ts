import { StatusParam as Stat } from '@app/core/entity/status-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { vouchers } from './tables';

const [siti] = openDemo().users('siti');
const { store } = siti;
const { entId: toId, memId } = store.first(members, { cust: 1 })!;

/** An order of 100.00, with its points redeemed. */
function order() {
  const { prodTransId = 0 } = siti.do('trans/createDefaultProdTrans', {
    prodTrans: { transType: Type.PRODTRANS_T_S_POS, toId },
  }) as ProdTrans;
  const prodTrans = { prodTransId, amtType: Type.AMOUNT_T_IN_TAX, redm: 1 };
  siti.do('trans/updateProdTransAmtType', { prodTrans });
  const { prodId } = store.first(prods, { name: 'Laksa' })!;
  const prodTransItm = { prodId, qty: 2, price: 50 };
  siti.do('trans/createProdTransItmForSale', { prodTrans, prodTransItm });
  return {
    prodTrans,
    useVoucher: (ref: string) =>
      siti.do('mny/checkVoucherAsUsed', { voucher: { ref, num1: prodTransId } }),
    pay: (mny: number, payType: number = Type.PRODTRANS_PT_CASH) =>
      siti.do('trans/paySaleProdTransForPOSByCash', {
        prodTrans: { ...prodTrans, payType },
        mnyTrans: { mny },
      }),
  };
}

it("gives a scanned line its product's tax", () => {
  const { prodTrans } = order();
  const { prodId, price, salesTaxId } = store.first(prods, { name: 'Laksa' })!;
  const prodTransItm = { prodId, qty: 1, price, price1: 0, taxId: 0 };
  expect(siti.do('trans/createProdTransItmForSale', { prodTrans, prodTransItm })).toMatchObject({
    price: 9.7,
    price1: 9.7,
    taxId: salesTaxId,
  });
});

it('takes discount, voucher and points off a held order, each once', () => {
  store.update(members, memId, { pointTot: 20, disc: 10 });
  store.insert(vouchers, { ref: 'FIVE', type: 1, mny: 5 });
  const [first, second] = [order(), order()];
  siti.do('trans/keepProdTrans', { prodTrans: first.prodTrans });
  first.useVoucher('FIVE');
  expect(() => second.useVoucher('FIVE')).toThrow('It had been used');
  expect(siti.do('transf/calculatePaymentAmt', { prodTrans: second.prodTrans })).toMatchObject({
    mnySale: 70,
  });

  expect(() => first.pay(65, Type.PRODTRANS_PT_ALIPAY)).toThrow();
  first.pay(65);
  expect(store.get(orders, first.prodTrans.prodTransId)).toMatchObject({
    stat: Stat.TRANS_DLV,
    statMny: Stat.MNY_FINISH,
  });
  expect(() => first.pay(65)).toThrow('no longer');
  expect(() => second.pay(70)).toThrow('amount due');
  second.pay(90);
  checkBooks(store);
});
