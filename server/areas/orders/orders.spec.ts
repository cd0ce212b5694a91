/*
 * Runs orders through their life by calling the server's actions as demo users of several
 * companies: begun, filled with lines, submitted, approved or rejected, passed on to a supplier,
 * cancelled. Requests go through `user.do`, so rights and refusals take part in them, while
 * `user.store` is used to look up or arrange records directly. Most tests start from `beginOrder`
 * or from `submitted`, which leaves an order waiting for mei's decision. The order of calls within
 * a test matters, since each step builds on the state that the last one left.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Audit } from '@app/crm/entity/audit';
import { Activity } from '@app/erp/entity/activity';
import { Favorite } from '@app/erp/entity/favorite';
import { orderTotals } from '@app/oms/entity/order-totals';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { usualAddress } from '@server/areas/partners/addresses';
import { addrs, contacts, members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { warehouses } from '@server/areas/stock/tables';
import { DemoUser } from '@server/demo/demo-user';
import { albumImgs, albums, rmks, transfAddrs } from '@server/documents/tables';
import { draftDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { beginOrder, submitOrder } from '@server/testing/orders';
import { addPartner } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { PHOTO } from '@server/testing/uploads';
import { orderLines, orders } from './tables';

const { TRANS_PO, TRANS_CONFRIM, COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;
const { PRODTRANS_T_S, PRODTRANS_T_P, PRODTRANS_T_P_REL, PRODTRANS_T_Q } = TypeParam;
const { AMOUNT_T_IN_TAX, AMOUNT_T_EX_TAX, AUDITREL_T_SALES } = TypeParam;
const { TRANSFADDR_T_TRANS_SHIPPING } = TypeParam;

const [mei, arun, wei, chen, siti, raj] = openDemo().users(
  'mei',
  'arun',
  'wei',
  'chen',
  'siti',
  'raj',
);
/**
 * Looked up once while the file loads, so a missing demo customer fails the whole file and not a
 * single test.
 */
const customer = arun.store.first(members, { fullName: 'Harbour Café' })!.entId;

function addLine(user: DemoUser, prodTransId: number, name: string, line: Partial<ProdTransItm>) {
  const prod = user.store.first(prods, { name })!;
  // `line` is spread last, so a test can replace the product's own price or tax, or add a list
  // price as `price1`.
  const prodTransItm = { prodId: prod.prodId, taxId: prod.salesTaxId, price: prod.price, ...line };
  return user.do('trans/createProdTransItmForSale', { prodTrans: { prodTransId }, prodTransItm });
}

/**
 * Asking by id leads through `readDocument` and `orderAsSeen`, so this gives the order as that
 * user may see it, or throws, which tests of access rely on.
 */
const read = (user: DemoUser, prodTransId: number) =>
  user.do('trans/getProdTransByAttr', { prodTrans: { prodTransId } }) as ProdTrans;

/** An order of arun's with one line, which mei has to approve. */
function submitted(): { id: number; auditId: number } {
  const id = beginOrder(arun, { transType: PRODTRANS_T_S, toId: customer });
  addLine(arun, id, 'Jasmine Tea, 500 g', { qty: 20 });
  arun.do('trans/doneProdTransAllData', { prodTrans: { prodTransId: id } });
  // Submitting returns no audit id here, so it is found as mei's open request for this order. The
  // lookup must follow `doneProdTransAllData`, which brings the request about.
  const asked = { custId: id, type: AUDITREL_T_SALES, auditor: mei.user, stat: COMMON_CREATE };
  const { auditId } = mei.do('audit/getTransAuditByAttr', { audit: asked }) as Audit;
  return { id, auditId: auditId! };
}

it('begins an order with the tax inside its prices only in a company that does so', () => {
  const typeOf = (user: DemoUser, transType: number) =>
    read(user, beginOrder(user, { transType })).amtType;
  // The two users differ in their company's setting, not in the request: both send nothing but the
  // type.
  expect(typeOf(mei, PRODTRANS_T_S)).toBe(AMOUNT_T_EX_TAX);
  expect(typeOf(raj, PRODTRANS_T_S)).toBe(AMOUNT_T_IN_TAX);
  // The form of an order to a related company can't say so.
  expect(typeOf(raj, PRODTRANS_T_P_REL)).toBe(AMOUNT_T_EX_TAX);
});

// The totals include 9 % tax. Several lines: 370 + 86.4 + 127.5 = 583.9, with tax 636.45, and
// divided by 1.282 that is 496.45 dollars. The cheap goods show why unit prices need more than two
// decimals: 0.05 with tax is 0.0545, and cut to 0.05 again it would make 10000 pieces worth 500
// instead of 545.
it.each([
  ['cheap goods', [{ qty: 10000, price: 0.05 }], 545, 425.12],
  ['a discount of 5 %', [{ qty: 1, price1: 1.35, price: 1.2825 }], 1.4, 1.09],
  [
    'several lines',
    [
      { qty: 20, price: 18.5 },
      { qty: 3, price1: 32, price: 28.8 },
      { qty: 150, price: 0.85 },
    ],
    636.45,
    496.45,
  ],
])('keeps the worth of %s in every tax mode and currency', (_, lines, total, inDollars) => {
  const id = beginOrder(arun, { transType: PRODTRANS_T_S, toId: customer });
  for (const line of lines) addLine(arun, id, 'Jasmine Tea, 500 g', line);
  // Performs one change, then checks that the lines as listed still add up to the order's stored
  // total, and hands that total back for comparison with the expected one.
  const change = (action: string, prodTrans: Partial<ProdTrans>) => {
    arun.do(`trans/${action}`, { prodTrans: { prodTransId: id, ...prodTrans } });
    const { mnySale, amtType } = read(arun, id);
    const { ProdTransItm: changed } = arun.do('trans/getProdTransItmList', {
      prodTransItm: { prodTransId: id },
    }) as { ProdTransItm: ProdTransItm[] };
    expect(orderTotals(changed, amtType).total).toBe(mnySale);
    changed.forEach(({ price, price1 }, index) => {
      // A line without `price1` is compared with its own price, so its ratio must stay 1. The
      // discounted line must keep 1.2825 / 1.35 = 0.95, whatever tax mode or currency both prices
      // are in.
      const { price: agreed, price1: listed = agreed } = lines[index] as ProdTransItm;
      expect(price / price1).toBeCloseTo(agreed / listed, 4);
    });
    return mnySale;
  };
  // The four changes run as a circle: tax into the prices, into dollars, tax out again, back to
  // SGD. Each starts from the result of the one before, so a rounding error would carry on to the
  // last total.
  expect(change('updateProdTransAmtType', { amtType: AMOUNT_T_IN_TAX })).toBe(total);
  expect(change('updateProdTransCurr', { curr: 'USD', toCurrRate: 1.282 })).toBe(inDollars);
  expect(change('updateProdTransAmtType', { amtType: AMOUNT_T_EX_TAX })).toBe(inDollars);
  expect(change('updateProdTransCurr', { curr: 'SGD' })).toBe(total);
});

it('returns to the agreed prices with their tax mode and currency, until a price is changed', () => {
  const { id: prodTransId } = submitted();
  const { prodTransItmId } = arun.store.first(orderLines, { prodTransId })!;
  const setPrice = (price: number) =>
    arun.do('trans/updateProdTransItmAllData', { prodTransItm: { prodTransItmId, price } });
  const priceIn = (curr: string, amtType: number) => {
    // The rate of 7 is sent along with SGD too, where it must have no effect on the price.
    const prodTrans = { prodTransId, curr, amtType, toCurrRate: 7 };
    arun.do('trans/saveProdTransAllData', { prodTrans });
    return arun.store.get(orderLines, prodTransItmId)!.price;
  };
  setPrice(4.995);
  // 4.995 × 1.09 = 5.44455, and divided by 7 that is 0.777793. Going back from this rounded figure
  // would give 0.777793 × 7 / 1.09, slightly more than 4.995, so the exact result shows that the
  // agreed price was kept.
  expect(priceIn('SGD', AMOUNT_T_IN_TAX)).toBe(5.44455);
  expect(priceIn('USD', AMOUNT_T_IN_TAX)).toBe(0.777793);
  expect(priceIn('SGD', AMOUNT_T_EX_TAX)).toBe(4.995);
  // A new price replaces the agreed one, so the later conversions must lead back to 10 and no
  // longer to 4.995.
  setPrice(10);
  expect(priceIn('USD', AMOUNT_T_EX_TAX)).toBe(1.428571);
  // This is 1.428571 × 1.09, taken from the rounded dollar price; 10.9 / 7 would round to
  // 1.557143. Back in SGD the agreed 10 counts again and gives 10.9, where 1.557142 × 7 would
  // leave 10.899994.
  expect(priceIn('USD', AMOUNT_T_IN_TAX)).toBe(1.557142);
  expect(priceIn('SGD', AMOUNT_T_IN_TAX)).toBe(10.9);
});

it('takes no new line of a product that is off sale, or is sold by its sub prices alone', () => {
  const id = beginOrder(mei, { transType: PRODTRANS_T_S, toId: customer });
  const product = addProduct(mei, { name: 'Winter Blend' });
  addLine(mei, id, 'Winter Blend', { qty: 1 });
  // The line is added before the product goes off sale, since the test needs an order that already
  // holds it.
  mei.do('prod/disableProdAttrList', { prodAttrIdList: product.prodAttrId });
  const line = mei.latest(orderLines);
  const change = (prodTransItm: Partial<ProdTransItm>) =>
    mei.do('trans/updateProdTransItmAllData', { prodTransItm: { ...line, ...prodTransItm } });
  // A line that was there before may still change its quantity; what is refused is a new line of
  // the same product.
  change({ qty: 2 });
  expect(() => addLine(mei, id, 'Winter Blend', { qty: 1 })).toThrow('no longer in use');
  const { prodId } = mei.store.first(prods, { name: 'Masala Chai Blend' })!;
  expect(() => change({ prodId })).toThrow('one of the prices');
  // The order can still be submitted with the disabled product in it, and neither refused call has
  // left a trace in its lines.
  mei.do('trans/doneProdTransAllData', { prodTrans: { prodTransId: id } });
  expect(mei.store.find(orderLines, { prodTransId: id })).toMatchObject([{ qty: 2 }]);
});

it('keeps what a form leaves out, and everything when it refuses', () => {
  const { id, auditId } = submitted();
  mei.do('audit/rejectProdTransAudit', { audit: { auditId } });
  // `mnySale` and `stat` are sent with made-up values to show that a form can't set them. The
  // total stays at 20 × 18.5 plus 9 % tax = 403.3.
  const form = { prodTransId: id, rmk: 'Ring twice', mnySale: 1, stat: 90 };
  arun.do('trans/saveProdTransAllData', { prodTrans: form, transRmk: { rmk1: 'Pays late' } });
  const saved = read(arun, id);
  expect(saved).toMatchObject({ rmk: 'Ring twice', toId: customer, mnySale: 403.3, stat: 20 });

  // The missing customer must stop the whole request: neither the new `rmk` of the order nor the
  // emptied memo, which is a record of its own, may be written.
  const nobody = { prodTransId: id, rmk: 'Changed', toId: 0 };
  expect(() =>
    arun.do('trans/saveProdTransAllData', { prodTrans: nobody, transRmk: { rmk1: '' } }),
  ).toThrow('Please select the customer');
  expect(read(arun, id)).toEqual(saved);
  const memo = { rmk: { owner: id, type: TypeParam.RMK_T_TRANS } };
  expect(arun.do('rmk/getRmkByAttr', memo)).toMatchObject({ rmk1: 'Pays late' });
});

it('is approved once, by the one who was asked or whoever that one handed it to', () => {
  const { id, auditId } = submitted();
  const decide = (user: DemoUser, decision: string) =>
    user.do(`audit/${decision}ProdTransAudit`, { audit: { auditId, rmk: 'Fine' } });
  const assign = (to: DemoUser) =>
    mei.do('staff/assignAudit', { audit: { auditId, auditor: to.user } });

  // Before the request is handed over, wei is refused although he can decide it afterwards. It
  // depends on who is asked, not on the user's rights alone.
  expect(() => decide(wei, 'approve')).toThrow('You do not have the right to do this');
  // chen belongs to another company, so the request can't go to him.
  expect(() => assign(chen)).toThrow('Please select a user');
  assign(wei);
  // Handing the request on takes it away from mei, and her refused attempt leaves the order as
  // undecided as it was.
  expect(() => decide(mei, 'approve')).toThrow('You do not have the right to do this');
  expect(read(arun, id)).toMatchObject({ stat: TRANS_CONFRIM, statAudit: COMMON_CREATE });

  decide(wei, 'approve');
  // Approval moves `statAudit` and not `stat`, which is `TRANS_CONFRIM` before and after. Code
  // that asks whether an order has been sent must therefore look at both, as `isSent` does.
  expect(read(arun, id)).toMatchObject({ stat: TRANS_CONFRIM, statAudit: COMMON_ACTIVE });
  const told = arun.do('activity/getApprovedAuditNotificationActivityList', {}) as {
    Activity: Activity[];
  };
  expect(told.Activity.map(({ custId }) => custId)).toContain(id);
  expect(() => decide(wei, 'reject')).toThrow('This has been decided already');
  expect(() => addLine(arun, id, 'Arabica Beans, 1 kg', { qty: 1 })).toThrow('no longer');
});

it('stays with its approver when a line is saved as it was', () => {
  const { id } = submitted();
  const line = arun.store.first(orderLines, { prodTransId: id })!;
  const save = (qty: number) => {
    arun.do('trans/updateProdTransItmAllData', { prodTransItm: { ...line, qty } });
    return read(arun, id).stat;
  };
  // The array is evaluated from left to right, so the unchanged quantity is saved first. The real
  // change to 19 then takes the order back to `TRANS_PO`.
  expect([save(20), save(19)]).toEqual([TRANS_CONFRIM, TRANS_PO]);
});

it("stays with its approver when its form saves the customer's usual address, as it offers that", () => {
  const { id } = submitted();
  const transBillAddr = usualAddress(arun.store, customer, TypeParam.CONTACT_K_DEFAULT_BILL);
  // Guards the test itself: with an empty usual address the save below would change nothing anyway
  // and prove nothing.
  expect(transBillAddr.contact).toBeTruthy();
  const prodTrans = { prodTransId: id };
  arun.do('trans/saveProdTransAllData', { prodTrans, transBillAddr });
  expect(read(arun, id).stat).toBe(TRANS_CONFRIM);
  // One different field is enough to make the address a change to the order, which then has to be
  // submitted anew.
  const edited = { ...transBillAddr, contact: 'Ravi Menon' };
  arun.do('trans/saveProdTransAllData', { prodTrans, transBillAddr: edited });
  expect(read(arun, id).stat).toBe(TRANS_PO);
});

// The usual address alone doesn't count as a change to a submitted order, yet it must not get
// lost. These are two ways in which it still has to be stored: with a submission, and with a save
// that brings a real change.
it.each([
  ['is submitted with it', 'trans/doneProdTransAllData', undefined],
  ['is saved with it and something new', 'trans/saveProdTransAllData', 'Fragile'],
])('gets the usual address that its form shows if it %s', (_, action, rmk) => {
  const { id: transfId } = submitted();
  const transBillAddr = usualAddress(arun.store, customer, TypeParam.CONTACT_K_DEFAULT_BILL);
  arun.do(action, { prodTrans: { prodTransId: transfId, rmk }, transBillAddr });
  const transfType = TypeParam.TRANSFADDR_T_TRANS_BILL;
  // Read from the store and not through an action, so that an address which is merely offered
  // can't pass for a stored one.
  expect(arun.store.first(transfAddrs, { transfId, transfType })).toMatchObject({
    contact: transBillAddr.contact,
  });
});

it('asks again for an order that was rejected, and no more for one that was cancelled', () => {
  const { id, auditId } = submitted();
  mei.do('audit/rejectProdTransAudit', { audit: { auditId } });
  expect(read(arun, id).statAudit).toBe(COMMON_UNACTIVE);
  arun.do('trans/doneProdTransAllData', { prodTrans: { prodTransId: id } });
  expect(read(arun, id).statAudit).toBe(COMMON_CREATE);
  arun.do('trans/cancelProdTransList', { prodTransIdList: id });
  // No auditor is named here, so an open request to anybody for this order would be found.
  const asked = { custId: id, type: AUDITREL_T_SALES, stat: COMMON_CREATE };
  expect(() => mei.do('audit/getTransAuditByAttr', { audit: asked })).toThrow('was not found');
});

it('is written only by those who may, and stays closed to other companies', () => {
  expect(() => beginOrder(arun, { transType: PRODTRANS_T_P })).toThrow('You do not have the right');
  const purchase = beginOrder(mei, { transType: PRODTRANS_T_P, frId: customer });
  // The right is checked again on submission: arun can't finish a purchase that somebody else in
  // his company began.
  expect(() =>
    arun.do('trans/doneProdTransAllData', { prodTrans: { prodTransId: purchase } }),
  ).toThrow('You do not have the right');
  const { id, auditId } = submitted();
  mei.do('audit/approveProdTransAudit', { audit: { auditId } });
  // The order is approved by now, so it is the company and not the order's state that keeps raj
  // out. The answer is the same as for an order that doesn't exist.
  expect(() => read(raj, id)).toThrow('was not found');
  expect(() => raj.do('trans/getProdTransItmList', { prodTransItm: { prodTransId: id } })).toThrow(
    'was not found',
  );
});

it('goes from one company to the next as far as they sell for each other', () => {
  // siti's company sells what mei's does, and mei's what chen's does.
  const prod = mei.store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
  // Naming chen's company as the product's source makes the second link of the chain; without it
  // mei would have nobody to pass the purchase on to.
  mei.store.update(prods, prod.prodId, { frId: chen.owner });
  const catalogue = siti.do('prod/getProdList', { prod: { frId: mei.owner, name: prod.name } });
  expect(catalogue).toMatchObject({ Prod: [{ prodId: prod.prodId }] });
  const id = beginOrder(siti, { transType: PRODTRANS_T_P_REL, frId: mei.owner });
  const line = { prodId: prod.prodId, qty: 5, price: 11.2 };
  const order = { prodTrans: { prodTransId: id } };
  siti.do('trans/createProdTransItmForPurchase', { ...order, prodTransItm: line });
  const { transDate: today } = read(siti, id);
  const listed = (user: DemoUser) => {
    // `frDate` limits the list to orders from this order's date on, which keeps older demo
    // purchases out of the exact comparisons below.
    const asked = { prodTrans: { transType: PRODTRANS_T_P_REL, frDate: today } };
    const { ProdTrans: rows } = user.do('trans/getProdTransList', asked) as {
      ProdTrans: ProdTrans[];
    };
    return rows.map(({ frName, toName, stat }) => [frName, toName, stat]);
  };
  // While it is unsent, the purchase isn't listed for its supplier. Submitting it is what lets it
  // appear in mei's list.
  expect(listed(mei)).toEqual([]);
  siti.do('trans/doneProdTransAllData', { ...order, transRmk: { rmk1: 'For the weekend' } });
  expect(listed(mei)).toEqual([['Lion City Trading', 'Kopi Corner', TRANS_CONFRIM]]);
  const memo = { rmk: { owner: id, type: TypeParam.RMK_T_TRANS } };
  expect(siti.do('rmk/getRmkByAttr', memo)).toMatchObject({ rmk1: 'For the weekend' });
  // Both sides can open the same purchase, but mei gets an empty memo where siti gets her text.
  // chen is no party to this order and is refused, though his company supplies the goods in the
  // end.
  expect(mei.do('rmk/getRmkByAttr', memo)).toMatchObject({ rmk1: '' });
  expect(() => chen.do('rmk/getRmkByAttr', memo)).toThrow('was not found');
  // A sale of siti's company to its own customer is the opposite case: mei reads the same memo
  // text there that was stored for siti.
  const meal = { prodId: addProduct(siti, { name: 'Brunch' }).prodId, qty: 1, price: 9 };
  const owner = submitOrder(siti, { transType: PRODTRANS_T_S, toId: addPartner(siti) }, [meal]);
  const sale = { rmk: { owner, type: TypeParam.RMK_T_TRANS } };
  siti.store.insert(rmks, { ...sale.rmk, rmk1: 'Regular guest' });
  expect(mei.do('rmk/getRmkByAttr', sale)).toMatchObject({ rmk1: 'Regular guest' });

  mei.do('trans/transferRelPurchaseListToRelPurchase', { prodTransIdList: id });
  expect(read(siti, id).stat).toBe(StatusParam.TRANS_TRANSFERRED);
  expect(mei.do('activity/getNotificationActivityList', {})).toMatchObject({
    Activity: expect.arrayContaining([
      expect.objectContaining({ custId: id, custStat1: StatusParam.TRANS_TRANSFERRED }),
    ]),
  });
  // chen sees one row, mei's purchase from him. The order between siti and mei, further down the
  // chain, stays hidden.
  expect(listed(chen)).toEqual([['上海春风贸易', 'Lion City Trading', TRANS_CONFRIM]]);
  // Buyer and supplier both draft their delivery on siti's order, under the same id, which is the
  // rule that `isPartyTo` expresses.
  for (const user of [mei, siti]) expect(draftDelivery(user, id)).toMatchObject({ transId: id });

  // It is free again when the purchase from chen comes to nothing, whatever siti's company is by then.
  const prodTransIdList = mei.store.first(orders, { parId: id })!.prodTransId;
  // The link between the companies is cut before the cancellation and restored after it, so
  // freeing siti's order must not depend on that link being active.
  mei.do('ent/disableRelComListForDistributor', { entIdList: siti.owner });
  mei.do('trans/cancelProdTransList', { prodTransIdList });
  mei.do('ent/enableRelComListForDistributor', { entIdList: siti.owner });
  expect(read(siti, id).stat).toBe(TRANS_CONFRIM);
});

it('is passed on to the supplier by a manager, but not by somebody who may only sell', () => {
  const prod = mei.store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
  mei.store.update(prods, prod.prodId, { frId: chen.owner });
  const { id, auditId } = submitted();
  const transfer = (user: DemoUser) =>
    user.do('trans/transferSalesListToRelPurchase', { prodTransIdList: id });
  // mei has the right to transfer, so this refusal comes from the order, which still waits for
  // approval. Testing arun after the approval leaves the missing right as the reason for his.
  expect(() => transfer(mei)).toThrow('no longer');
  mei.do('audit/approveProdTransAudit', { audit: { auditId } });

  expect(() => transfer(arun)).toThrow('right');
  transfer(mei);
  expect(read(arun, id).stat).toBe(StatusParam.TRANS_TRANSFERRED);
  // The new purchase points to its sale through `parId`. Exactly one may exist, and it is already
  // `TRANS_CONFRIM` without a separate submission.
  const [purchase, ...others] = mei.store.find(orders, { parId: id });
  expect(others).toEqual([]);
  expect(purchase).toMatchObject({ frId: chen.owner, stat: TRANS_CONFRIM });
  expect(purchase.mnySale).toBeGreaterThan(0);
  const shipping = { transfId: purchase.prodTransId, transfType: TRANSFADDR_T_TRANS_SHIPPING };
  expect(mei.do('transf/getTransfAddrByAttr', { transfAddr: shipping })).toMatchObject({
    country: 'SG',
  });

  // The goods went to the customer from stock, so the purchase isn't needed after all.
  mei.store.update(orders, id, { stat: StatusParam.TRANS_DLV });
  // Cancelling such a purchase normally makes its source free again. Here the sale has moved on to
  // `TRANS_DLV`, set directly in the store above, and must not be thrown back to an earlier state.
  mei.do('trans/cancelProdTransList', { prodTransIdList: purchase.prodTransId });
  expect(read(arun, id).stat).toBe(StatusParam.TRANS_DLV);
});

it('keeps an address once there is something in it', () => {
  const id = beginOrder(mei, { transType: PRODTRANS_T_P });
  const shipping = {
    transfAddr: { transfId: id, transfType: TypeParam.TRANSFADDR_T_TRANS_SHIPPING },
  };
  const save = (transShippingAddr: Partial<TransfAddr>) =>
    mei.do('trans/saveProdTransAllData', { prodTrans: { prodTransId: id }, transShippingAddr });
  // The country alone doesn't count as content, nor do empty texts and a warehouse id of 0, so no
  // address is stored.
  save({ company: '', contact: '', country: 'SG', warehouseId: 0 });
  expect(() => mei.do('transf/getTransfAddrByAttr', shipping)).toThrow('was not found');
  const { warehouseId } = mei.store.first(warehouses, {})!;
  save({ contact: 'Siti Aminah', stName: 'Jalan Buroh', warehouseId });
  // The second save names the contact alone; street and warehouse must survive from the first.
  save({ contact: 'Ravi Menon' });
  const kept = mei.do('transf/getTransfAddrByAttr', shipping) as TransfAddr;
  expect(kept).toMatchObject({ contact: 'Ravi Menon', stName: 'Jalan Buroh', warehouseId });
  // The warehouse belongs to chen's company, so mei can't ship to it.
  expect(() => save({ warehouseId: chen.store.first(warehouses, {})!.warehouseId })).toThrow();
});

it("takes the next buyer's address for that of the former one, and keeps one that was edited", () => {
  const id = beginOrder(arun, { transType: PRODTRANS_T_S, toId: customer });
  const { name: contact, addrId } = arun.store.first(contacts, { owner: customer })!;
  const address = { ...arun.store.get(addrs, addrId), contact };
  // The billing address is saved exactly as the buyer's contact has it, while the shipping address
  // differs in `unitNo`. That difference decides below which of them gives way when the buyer
  // changes.
  arun.do('trans/saveProdTransAllData', {
    prodTrans: { prodTransId: id },
    transBillAddr: address,
    transShippingAddr: { ...address, unitNo: 'Back door' },
  });
  const { entId: toId } = arun.store.first(members, { fullName: 'Lim & Sons Trading' })!;
  arun.do('trans/updateProdTransToId', { prodTrans: { prodTransId: id, toId } });
  const addressOf = (transfType: number) =>
    arun.store.first(transfAddrs, { transfId: id, transfType });
  expect(addressOf(TypeParam.TRANSFADDR_T_TRANS_BILL)).toMatchObject({ stName: 'Pandan Loop' });
  expect(addressOf(TypeParam.TRANSFADDR_T_TRANS_SHIPPING)).toMatchObject({ unitNo: 'Back door' });
});

it('makes one sale of a quotation, and another when that comes to nothing', () => {
  const id = beginOrder(mei, { transType: PRODTRANS_T_Q, toId: customer });
  addLine(mei, id, 'Jasmine Tea, 500 g', { qty: 20 });
  const quotation = { prodTrans: { prodTransId: id } };
  // Builds the key of the remark on an order's first line. It serves the quotation and the sale
  // alike, since the copied line has an id of its own.
  const remark = (prodTransId = 0) => {
    const { prodTransItmId: owner } = mei.store.first(orderLines, { prodTransId })!;
    return { owner, type: TypeParam.RMK_T_PT_PRODITM };
  };
  mei.do('rmk/createRmk', { rmk: { ...remark(id), rmk1: 'Loose' } });
  const albumType = TypeParam.ALBUM_T_TRANS_ATTACHMENT;
  mei.do('file/uploadProdTransAttachmentPhoto', { albumType, albumOwner: id }, PHOTO);
  const sell = () => mei.do('trans/transferAsSalesProdTransWithLimit', quotation) as ProdTrans;
  // The quotation hasn't been submitted yet, so it can't be sold. The same message returns further
  // down for another reason: a sale of it already exists.
  expect(sell).toThrow('no longer');
  mei.do('trans/doneProdTransAllData', quotation);
  const sale = sell();
  expect(sale).toMatchObject({ stat: TRANS_PO, toId: customer, mnySale: 403.3, termDays: 30 });
  const copied = mei.do('rmk/getRmkByAttr', { rmk: remark(sale.prodTransId) });
  expect(copied).toMatchObject({ rmk1: 'Loose' });
  // A missing album falls back to id 0, so the test then fails on the count of images and not on
  // reading a property of undefined.
  const { albumId = 0 } =
    mei.store.first(albums, { type: albumType, owner: sale.prodTransId }) ?? {};
  expect(mei.store.count(albumImgs, { albumId })).toBe(1);
  expect(sell).toThrow('no longer');
  mei.do('trans/deleteProdTransListByStat', { prodTransIdList: sale.prodTransId });
  // `sell()` runs first, as part of the argument, and succeeds because the earlier sale was
  // deleted. Its result is then submitted.
  mei.do('trans/doneProdTransAllData', { prodTrans: { prodTransId: sell().prodTransId } });
  expect(read(mei, id).stat).toBe(StatusParam.TRANS_QUOTATION_SOLD);
});

it('is bookmarked once for each user, and shown as it stands now', () => {
  const { id } = submitted();
  const favorite = { customer: id, type: TypeParam.FAVORITE_T_SALES, title: 'SO' };
  arun.do('favorite/createOrderFavorite', { favorite });
  // The same request is sent twice on purpose: the second must neither fail nor add another row.
  arun.do('favorite/createOrderFavorite', { favorite });
  arun.do('trans/cancelProdTransList', { prodTransIdList: id });
  const { Favorite: rows } = arun.do('favorite/getOrderFavoriteList', {}) as {
    Favorite: Favorite[];
  };
  // The order was cancelled after it was bookmarked, so a status copied at that time would show up
  // here as the wrong one.
  expect(rows.map(({ custStat1 }) => custStat1)).toEqual([StatusParam.TRANS_CANCEL]);
  expect(() => mei.do('favorite/getOrderFavoriteByAttr', { favorite })).toThrow('was not found');
});

// Each case spoils a single field, so a check that is missing for one of them can't hide behind
// the other.
it.each([{ amtType: 77 }, { payType: 77 }])('refuses the unknown code in %j', (code) => {
  const prodTrans = { prodTransId: beginOrder(arun, { transType: PRODTRANS_T_S }), ...code };
  expect(() => arun.do('trans/saveProdTransAllData', { prodTrans })).toThrow('does not exist');
});
