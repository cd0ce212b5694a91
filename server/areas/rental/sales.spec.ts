/*
 * Plays whole rental flows as three demo users, through named actions, and checks what ends up in
 * the store and on the accounts. The first group closes a service order with parts and follows the
 * resulting sale through delivery, invoice, payment and cancellation. The second approves a
 * contract and follows its deliveries, down to the message that names where the devices go. The
 * users work on the same data, so what grace decides is read back through joyce's store. In the
 * second group, changes to a contract reach its deliveries after they are submitted and approved,
 * which is why most steps come in that order.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { pickAndDeliver, pickGoods } from '@server/areas/deliveries/demo';
import { deliveries, Delivery, deliveryLines } from '@server/areas/deliveries/tables';
import { Account } from '@server/areas/ledger/account';
import { orders } from '@server/areas/orders/tables';
import { prods } from '@server/areas/products/tables';
import { funcs, users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { activities, noticeTasks } from '@server/documents/tables';
import { Except } from '@server/store/store';
import { checkBooks, watchBalances } from '@server/testing/books';
import { submitDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { closeServiceOrder, postStep } from '@server/testing/devices';
import { draftInvoice, submitInvoice } from '@server/testing/invoices';
import { payInvoice } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { deliveredQty } from './machines';
import { contractLines, contracts, devices, serviceOrders } from './tables';

/**
 * Short names for the states of a delivery, so that the expected lists below read as pairs of
 * state and goods.
 */
const { PRODTRANSF_CONFIRM: WAITING, PRODTRANSF_CANCEL: CANCELLED } = StatusParam;
const { PRODTRANSF_DLV: DELIVERED, TRANS_DLV, MNY_FINISH, COMMON_CREATE } = StatusParam;
const { RENTALSERVICE_SUBMITTED, RENTALSERVICE_DONE } = StatusParam;
const FINAL = 'This can no longer be changed';

let joyce: DemoUser, grace: DemoUser, hafiz: DemoUser;
// A new demo for each test, so the changes of stock, rights and contracts made in one test don't
// reach the next.
beforeEach(() => {
  [joyce, grace, hafiz] = openDemo().users('joyce', 'grace', 'hafiz');
});

describe('the sale of a service order', () => {
  it('is for what the order says, and is delivered, invoiced and paid as any other', () => {
    const { store } = joyce;
    const { SALES_OF_GOODS, TAX_PAYABLE, COST_OF_GOODS, RECEIVABLE } = Account;
    const changes = watchBalances(
      joyce.store,
      SALES_OF_GOODS,
      TAX_PAYABLE,
      COST_OF_GOODS,
      RECEIVABLE,
    );
    // The sale exists here because the order has parts; the free roller is among them to show that
    // it is sold at 0 and still costs something.
    const sale = closeServiceOrder(joyce, hafiz, [
      ['Black Toner', 2, 92.65],
      ['Feed Roller', 1, 0],
    ])!;
    expect(sale).toMatchObject({ toName: 'Little Acorn School', curr: 'SGD', mnySale: 185.3 });
    // Closing the order makes the sale but books nothing yet. The accounts move with the delivery
    // and the invoice.
    expect(changes()).toEqual([0, 0, 0, 0]);

    pickAndDeliver(joyce, submitDelivery(joyce, sale.prodTransId));
    const invoice = submitInvoice(joyce, sale.prodTransId);
    // The price includes tax: 2 × 92.65 = 185.30, which is 170 of sales and 15.30 of tax. Credits
    // are negative. The cost is 46 for each toner and 11 for the free roller, 103 together. The
    // receivable is read before the payment, so it still holds the full 185.30.
    expect(changes()).toEqual([-170, -15.3, 2 * 46 + 11, 185.3]);
    payInvoice(joyce, invoice, { mny: 185.3, payType: sale.payType });
    const state = { stat: TRANS_DLV, statMny: MNY_FINISH };
    expect(store.get(orders, sale.prodTransId)).toMatchObject(state);
    checkBooks(store);
  });

  it('takes the parts out of stock, at what they cost, if all of them are free', () => {
    const { store } = joyce;
    const changes = watchBalances(store, Account.INVENTORY, Account.COST_OF_GOODS);
    // Without parts sellParts makes no sale, so there is nothing to return. This is why the other
    // calls assert a result with an exclamation mark.
    expect(closeServiceOrder(joyce, hafiz, [])).toBeUndefined();
    const { prodTransId, mnySale } = closeServiceOrder(joyce, hafiz, [['Black Toner', 2, 0]])!;
    pickAndDeliver(joyce, submitDelivery(joyce, prodTransId));
    const settled = { stat: TRANS_DLV, statMny: MNY_FINISH };
    // A sale of 0 counts as paid once it is delivered, with neither an invoice nor a payment.
    expect([mnySale, store.get(orders, prodTransId)]).toMatchObject([0, settled]);
    // The two toners leave the stock at 46 each, and the same 92 becomes cost, although nothing
    // was earned.
    expect(changes()).toEqual([-92, 92]);
    const prodTransf = { transId: prodTransId };
    expect(() => joyce.do('transf/getProdTransfListForInv', { prodTransf })).toThrow('No Data');
    checkBooks(store);
  });

  it('asks for no invoice of a delivery that has only its free parts', () => {
    const { prodTransId: transId } = closeServiceOrder(joyce, hafiz, [
      ['Black Toner', 2, 92.65],
      ['Feed Roller', 1, 0],
    ])!;
    // A function and not a result, since the same question is asked before and after the second
    // delivery.
    const offered = () => joyce.do('transf/getProdTransfListForInv', { prodTransf: { transId } });
    // The quantities follow the order's lines: no toner and one roller. This delivery is worth 0,
    // so it isn't offered for an invoice.
    pickAndDeliver(joyce, submitDelivery(joyce, transId, [0, 1]));
    expect(offered).toThrow('No Data');
    // Without quantities the delivery takes what is left, here the two toners. It alone is offered
    // afterwards, and the invoice comes to the whole 185.30.
    const delivery = submitDelivery(joyce, transId);
    pickAndDeliver(joyce, delivery);
    expect(offered()).toMatchObject({ ProdTransf: [{ prodTransfId: delivery.prodTransfId }] });
    expect(submitInvoice(joyce, transId).amt).toBe(185.3);
  });

  it('gives its service order back to be closed anew when it is cancelled', () => {
    const { store } = joyce;
    const { prodTransId } = closeServiceOrder(joyce, hafiz, [['Drum Unit', 1, 200]])!;
    // Read before the cancellation, because this row keeps the state it had then. The comparison
    // below needs the old state next to the new one.
    const order = store.first(serviceOrders, { prodTransId })!;
    joyce.do('trans/cancelProdTransList', { prodTransIdList: prodTransId });
    const reopened = store.get(serviceOrders, order.rentalServiceId)!;
    expect([order.stat, reopened.stat]).toEqual([RENTALSERVICE_DONE, RENTALSERVICE_SUBMITTED]);

    // Closes the reopened order a second time, which makes a new sale and puts its number on the
    // order.
    postStep(joyce, 'done', order);
    // The old sale is deleted after the new one exists, and must leave the order closed.
    // reopenServiceOrder looks an order up by its sale, and this order now carries the number of
    // the new one.
    joyce.do('trans/deleteProdTransListByStat', { prodTransIdList: prodTransId });
    const closed = store.get(serviceOrders, order.rentalServiceId)!;
    expect(closed.stat).toBe(RENTALSERVICE_DONE);
    expect(store.get(orders, closed.prodTransId)).toMatchObject({ stat: 20, mnySale: 200 });
  });

  it('is neither written nor changed by hand, and cancelled only until it is invoiced', () => {
    const { prodTransId, transType } = closeServiceOrder(joyce, hafiz, [['Drum Unit', 1, 200]])!;
    // Returns a function, so that expect can run it and catch the refusal; a call that should
    // succeed needs the second pair of brackets, as below.
    const cancel = (user: DemoUser) => () =>
      user.do('rental/cancelRentalSalesList', { prodTransIdList: prodTransId });
    expect(() => grace.do('trans/createDefaultProdTrans', { prodTrans: { transType } })).toThrow();
    expect(() => grace.do('trans/saveProdTransAllData', { prodTrans: { prodTransId } })).toThrow(
      FINAL,
    );
    expect(cancel(hafiz)).toThrow('You do not have the right to do this');

    const { invId } = submitInvoice(joyce, prodTransId);
    // The invoice blocks the cancellation even for a user who has the right. Once it is deleted
    // the same call goes through, and from then on the sale can't be invoiced.
    expect(cancel(joyce)).toThrow(FINAL);
    joyce.do('mny/deleteInvList', { invIdList: invId });
    cancel(joyce)();
    expect(() => draftInvoice(joyce, prodTransId)).toThrow();
    checkBooks(joyce.store);
  });
});

describe('the delivery of a contract', () => {
  /** The demo's contract for one mono copier, which waits for its approval. */
  function waitingContract() {
    const { store } = joyce;
    // Picks the contract by its state, so the tests depend on the demo having one that waits for
    // its approval.
    const { rentalContractId, toId } = store.first(contracts, { statAudit: COMMON_CREATE })!;
    // The first line is the machine and the second the product under it. Added products hang under
    // the first, while changes of quantity and new devices start from the second.
    const [machine, product] = store.find(contractLines, { rentalContractId });
    // Searches by customer and type, not by contract. It runs anew on each call, so the states are
    // those after the latest step.
    const all = () => store.find(deliveries, { type: TypeParam.PRODTRANSF_T_RENTAL_DO, toId });
    const goodsOf = ({ prodTransfId }: Delivery) =>
      store.find(deliveryLines, { prodTransfId }).map(({ qty, prodName }) => `${qty} ${prodName}`);
    return {
      all,
      // The newest delivery, as the store lists them in the order in which they were made. Keep
      // the returned row if a later step makes another one.
      last: () => all().at(-1)!,
      deliveries: () => all().map((delivery) => [delivery.stat, ...goodsOf(delivery)]),
      isApproved: () =>
        store.get(contracts, rentalContractId)!.statAudit === StatusParam.COMMON_ACTIVE,
      /** How much of each installed device. */
      delivered: () =>
        store.find(devices, { rentalContractId }).map((one) => deliveredQty(store, one)),
      submit: () =>
        joyce.do('rental/doneRentalContractAllData', { rentalContract: { rentalContractId } }),
      decide: (decision: 'approve' | 'reject') =>
        grace.decide(`${decision}RentalContractAudit`, contracts, rentalContractId),
      // The fields given for the device win over those of the contract's product, which lets a
      // test install something else than a copier.
      install: (device: object, contactAddr: object) =>
        joyce.do('rental/createRentalContractInstallItm', {
          rentalContractInstallItm: { ...product, ...device },
          contactAddr,
        }),
      /** Gives a device another place, and so many machines. */
      move: (company: string, qtyProd = 1, at = 0) =>
        joyce.do('rental/updateRentalContractInstallItm', {
          rentalContractInstallItm: { ...store.find(devices, { rentalContractId })[at], qtyProd },
          contactAddr: { company },
        }),
      // Writes the quantity of the contract's line, not of a device. With another product id the
      // line turns into that product.
      setQty: (qtyProd: number, prodId = product.prodId) =>
        joyce.do('rental/updateRentalContractItmProd', {
          rentalContractItm: { ...product, qtyProd, prodId },
        }),
      addProduct: (name: string) =>
        joyce.do('rental/createRentalContractItmProd', {
          rentalContractItm: {
            rentalContractItmIdParId: machine.rentalContractItmId,
            prodId: store.first(prods, { name })!.prodId,
            qtyProd: 1,
          },
        }),
    };
  }

  it('is raised by an approver who has no other right', () => {
    const contract = waitingContract();
    const roleId = grace.store.get(users, grace.user)!.roleId;
    // Leaves grace's role with the right to approve contracts and takes its other rights away. The
    // approval must still be able to raise the delivery, although she couldn't make one herself.
    grace.store.delete(funcs, { roleId, val: new Except(FuncParam.RENTAL_CONTRACT_AUDIT) });
    contract.decide('approve');
    expect(contract.deliveries()).toEqual([[WAITING, '1 Mono Copier A4']]);
  });

  it('comes with the approval, leaves when it is picked, and is never invoiced', () => {
    const changes = watchBalances(
      joyce.store,
      Account.FIXED_ASSETS,
      Account.INVENTORY,
      Account.COST_OF_GOODS,
    );
    const contract = waitingContract();
    contract.decide('reject');
    // A rejected contract raises nothing, so it can be changed and submitted again without leaving
    // a delivery behind.
    expect(contract.deliveries()).toEqual([]);
    contract.setQty(2);
    contract.submit();
    contract.decide('approve');
    expect(contract.deliveries()).toEqual([[WAITING, '2 Mono Copier A4']]);
    const { transId } = contract.last();
    // The delivery has an order behind it, but that can't be cancelled as a sale would be.
    expect(() => joyce.do('trans/cancelProdTransList', { prodTransIdList: transId })).toThrow(
      FINAL,
    );

    const { activityId } = joyce.store.first(activities, { ref: contract.last().ref })!;
    const isTodo = () =>
      !!joyce.store.first(noticeTasks, { activityId, userId: joyce.user, task: 'todo' });
    // The notice is a task for joyce while the goods wait, and stops being one when they are
    // picked.
    expect(isTodo()).toBe(true);
    expect(contract.delivered()).toEqual([0]);
    pickGoods(joyce, contract.last());
    expect([contract.last().stat, isTodo()]).toEqual([DELIVERED, false]);
    // Two machines have left, but the contract has one installed device, and that counts 1.
    // Raising the line to 2 did not add to the device.
    expect(contract.delivered()).toEqual([1]);
    // The two copiers move from stock to fixed assets at 1100 each. They are still owned, so no
    // cost of goods arises.
    expect(changes()).toEqual([2200, -2200, 0]);
    expect(() => draftInvoice(joyce, transId)).toThrow();
    checkBooks(joyce.store);
  });

  it('is followed by one for what it left out, but not for what was cancelled', () => {
    const { store } = joyce;
    const changes = watchBalances(store, Account.FIXED_ASSETS);
    const contract = waitingContract();
    const approve = () => {
      contract.submit();
      contract.decide('approve');
      return contract.last();
    };
    contract.setQty(3);
    contract.addProduct('Stapling Finisher');
    const delivery = approve();
    contract.addProduct('Drum Unit');
    // The approval raises a second delivery for the drum unit alone, as the first one still covers
    // the rest. It is cancelled before the first one leaves.
    joyce.do('rental/cancelRentalDOList', { prodTransfIdList: approve().prodTransfId });

    const { prodTransfId } = delivery;
    for (const [at, line] of store.find(deliveryLines, { prodTransfId }).entries()) {
      // Cuts the first delivery to two of its three copiers and to none of its finishers. The
      // positions in the list follow the lines of the delivery.
      const prodTransfItm = { ...line, qty: [2, 0][at] };
      joyce.do('transf/updateProdTransfItmQty', { prodTransfItm });
    }
    joyce.do('transf/doneDOWithItms', { prodTransf: { prodTransfId } });
    pickGoods(joyce, delivery);
    // Picking raises a new delivery for the difference: 3 − 2 = 1 copier and 1 − 0 = 1 finisher.
    // The drum unit isn't in it, because its absence comes from a cancellation and not from a
    // smaller quantity.
    expect(contract.deliveries()).toEqual([
      [DELIVERED, '2 Mono Copier A4'],
      [CANCELLED, '1 Drum Unit'],
      [WAITING, '1 Mono Copier A4', '1 Stapling Finisher'],
    ]);
    // Two copiers at 1100 each. The finisher that was left out and the cancelled drum unit add
    // nothing.
    expect(changes()).toEqual([2200]);
    checkBooks(store);
  });

  it('leaves with a service that was added while "Inventory" was on, once that is switched off', () => {
    const prod = { name: 'Staff Training', invt: SystemParam.RS_YES };
    const { prodAttrId } = addProduct(grace, prod);
    const contract = waitingContract();
    contract.addProduct(prod.name);
    contract.submit();
    contract.decide('approve');
    // A product that counts as stock can't leave without any, and the message tells how to get on.
    // The refused pick leaves the delivery waiting, so the same one can be picked after the
    // switch.
    expect(() => pickGoods(joyce, contract.last())).toThrow('switch off "Inventory"');
    grace.do('prod/updateProd', { prod: { ...prod, prodAttrId, invt: SystemParam.RS_NO } });
    pickGoods(joyce, contract.last());
    expect(contract.deliveries()).toEqual([[DELIVERED, '1 Mono Copier A4', '1 Staff Training']]);
    checkBooks(joyce.store);
  });

  it('is made again after it was cancelled by submitting the contract, which stays approved', () => {
    const contract = waitingContract();
    contract.decide('approve');
    const cancelled = contract.last();
    contract.submit();
    // Submitting an unchanged contract makes no second delivery while the first one stands.
    expect(contract.deliveries()).toHaveLength(1);
    joyce.do('rental/cancelRentalDOList', { prodTransfIdList: cancelled.prodTransfId });
    // No approval follows here. Nothing in the contract has changed, so submitting is enough to
    // raise what the cancelled delivery no longer covers.
    contract.submit();
    expect(contract.deliveries()).toEqual([
      [CANCELLED, '1 Mono Copier A4'],
      [WAITING, '1 Mono Copier A4'],
    ]);
    expect(contract.isApproved()).toBe(true);
  });

  it('can be made smaller also where deliveries are approved, and stays submitted', () => {
    const { store } = joyce;
    const { ORD_AUDIT: val, WAREHOUSE } = FuncParam;
    // Copies an existing row of rights and changes its value, which turns on the approval of
    // deliveries for this test.
    store.insert(funcs, { ...store.first(funcs, { roleId: 0, val: WAREHOUSE }), val });
    const contract = waitingContract();
    contract.setQty(3);
    contract.submit();
    contract.decide('approve');
    const { prodTransfId, statAudit } = contract.last();
    // The delivery of an approved contract starts out approved. It must stay so when its quantity
    // is cut, or the pick below would be refused.
    expect(statAudit).toBe(StatusParam.COMMON_ACTIVE);
    const line = store.first(deliveryLines, { prodTransfId })!;
    joyce.do('transf/updateProdTransfItmQty', { prodTransfItm: { ...line, qty: 1 } });
    pickGoods(joyce, contract.last());
    expect(contract.deliveries()).toEqual([
      [DELIVERED, '1 Mono Copier A4'],
      [WAITING, '2 Mono Copier A4'],
    ]);
  });

  it('is not followed by one for a later addition that was cancelled', () => {
    const contract = waitingContract();
    // The steps run in order: the first round raises a delivery of 2, the second one of 3 − 2 = 1.
    // The addition is cancelled while the first still waits, so picking the first must not bring
    // it back.
    const [first, addition] = [2, 3].map((qty) => {
      contract.setQty(qty);
      contract.submit();
      contract.decide('approve');
      return contract.last();
    });
    joyce.do('rental/cancelRentalDOList', { prodTransfIdList: addition.prodTransfId });
    pickGoods(joyce, first);
    expect(contract.deliveries()).toEqual([
      [DELIVERED, '2 Mono Copier A4'],
      [CANCELLED, '1 Mono Copier A4'],
    ]);
  });

  it('follows the approved changes of the contract, and delivers nothing twice', () => {
    const contract = waitingContract();
    const approveQty = (qty: number) => {
      contract.setQty(qty);
      contract.submit();
      contract.decide('approve');
    };
    approveQty(3);
    // Raised to 4 but never submitted, then set back to 3. The delivery of 3 has to stay as it is.
    contract.setQty(4);
    approveQty(3);
    // A waiting delivery that has become too large is cancelled and replaced by a smaller one.
    approveQty(2);
    const replaced = [CANCELLED, '3 Mono Copier A4'];
    expect(contract.deliveries()).toEqual([replaced, [WAITING, '2 Mono Copier A4']]);

    pickGoods(joyce, contract.last());
    contract.addProduct('Stapling Finisher');
    // One of the two delivered copiers comes back, so this approval raises a delivery for the
    // finisher only.
    approveQty(1);
    // From 1 copier to 3 takes 2 more, not 1: the machine that came back is no longer with the
    // customer.
    approveQty(3);
    expect(contract.deliveries()).toEqual([
      replaced,
      [DELIVERED, '2 Mono Copier A4'],
      [WAITING, '1 Stapling Finisher'],
      [WAITING, '2 Mono Copier A4'],
    ]);
    // Whatever is submitted again, the machine that came back counts only once.
    contract.submit();
    expect(contract.deliveries()).toHaveLength(4);
    pickGoods(joyce, contract.last());
    expect(contract.delivered()).toEqual([1]);
    // Four copiers have left and one came back, which makes 3 at the customer. For 4, one more is
    // needed.
    approveQty(4);
    expect(contract.deliveries().at(-1)).toEqual([WAITING, '1 Mono Copier A4']);
    checkBooks(joyce.store);
  });

  describe('says where the devices go that it is for', () => {
    const TYPED = 'Ring 6555 0101 before';
    let contract: ReturnType<typeof waitingContract>;
    // Runs after the outer setup, which it needs, since the contract is read through joyce.
    beforeEach(() => (contract = waitingContract()));

    const approve = () => {
      contract.submit();
      contract.decide('approve');
    };
    // The contract's quantity grows before the device is added, by default to one more than there
    // are devices. Pass a total where the contract should hold machines that no device describes.
    const install = (company: string, total = contract.delivered().length + 1) => {
      contract.setQty(total);
      contract.install({ qtyProd: 1 }, { company, contact: 'Priya', country: 'SG', levl: '03' });
    };
    /** Adds a copier at another place, and has it approved. */
    const add = (company: string, total?: number) => {
      install(company, total);
      approve();
      return contract.last();
    };
    // Changes the quantity of the first line only, and leaves it alone if none is given. The
    // fields are saved last, together with the delivery.
    const edit = ({ prodTransfId }: Delivery, fields: Partial<Delivery>, qty?: number) => {
      const line = joyce.store.first(deliveryLines, { prodTransfId })!;
      if (qty) joyce.do('transf/updateProdTransfItmQty', { prodTransfItm: { ...line, qty } });
      joyce.do('transf/doneDOWithItms', { prodTransf: { prodTransfId, ...fields } });
    };
    const leave = (delivery: Delivery, fields: Partial<Delivery> = {}, qty?: number) => {
      edit(delivery, fields, qty);
      pickGoods(joyce, delivery);
    };
    const cancel = ({ prodTransfId }: Delivery) =>
      joyce.do('rental/cancelRentalDOList', { prodTransfIdList: prodTransfId });
    /** The places that each delivery names, unless it was cancelled. */
    const places = () =>
      contract
        .all()
        .filter(({ stat }) => stat !== CANCELLED)
        .map(({ rmk }) => rmk.match(/Siglap|Library|Office|Hall/g));

    it('when they leave one by one', () => {
      const delivery = add('Library');
      // One line for each device: the demo's own at Siglap first, then the one just added.
      const [first, library] = delivery.rmk.split('\n');
      expect(first).toMatch(/ · Priya Nathan$/);
      expect(library).toBe('1 × Mono Copier A4, Quillstone, QM-220 · Library, 03 · Priya');
      // This change isn't approved yet.
      contract.move('Office');
      leave(delivery, { rmk: `${delivery.rmk}\n${TYPED}` }, 1);
      // The delivery splits by its lines: one copier leaves with the first line, and the follow-up
      // gets the other. The typed note belongs to neither device, so both messages keep it. The
      // follow-up still says Library, as the move to Office has not been approved.
      expect(contract.all().map(({ rmk }) => rmk)).toEqual([
        `${first}\n${TYPED}`,
        `${library}\n${TYPED}`,
      ]);
    });

    it('when only those leave that its message still names', () => {
      install('Library');
      install('Office');
      const delivery = add('Hall');
      const [, library, , hall] = delivery.rmk.split('\n');
      // One copier leaves and the message names Hall alone, so Hall is served although it is the
      // last of the four devices. The text put before the line doesn't stop it from being
      // recognised.
      leave(delivery, { rmk: `9:00 ${hall}` }, 1);
      expect(places()).toEqual([['Hall'], ['Siglap', 'Library', 'Office']]);
      const rest = contract.last();
      edit(rest, { rmk: `${library}, Monday 9:00` }, 1);
      // Submitting in between must not put the places back that were taken out of the message by
      // hand.
      contract.submit();
      leave(rest);
      expect(places()).toEqual([['Hall'], ['Library'], ['Siglap', 'Office']]);
    });

    it('when somebody has written over what its message names', () => {
      install('Library');
      install('Office');
      // The message names no device, so the quantity decides: the first one, Siglap, leaves and
      // three remain. An empty message is treated alike, and Library is next.
      leave(add('Hall'), { rmk: TYPED }, 1);
      expect(places()).toEqual([['Siglap'], ['Library', 'Office', 'Hall']]);
      leave(contract.last(), { rmk: '' }, 1);
      expect(places()).toEqual([['Siglap'], ['Library'], ['Office', 'Hall']]);
    });

    it('when its message is written over, and no device describes one of them', () => {
      install('Library');
      // Three machines for two devices, so one has no place. When two leave under a message that
      // names nobody, that one counts as gone along with Siglap, and the last delivery is for
      // Library.
      contract.setQty(3);
      approve();
      leave(contract.last(), { rmk: TYPED }, 2);
      expect(places()).toEqual([['Siglap'], ['Library']]);
    });

    it('when another has brought the machine that no device describes', () => {
      const delivery = add('Library');
      contract.setQty(3);
      approve();
      // The third machine has no device and hence no place, which gives the null below. As it has
      // left already, the one that stays behind from the first delivery is Library's.
      leave(contract.last());
      leave(delivery, { rmk: TYPED }, 1);
      expect(places()).toEqual([['Siglap'], null, ['Library']]);
    });

    it('when no device describes the first machines', () => {
      contract.setQty(2);
      approve();
      leave(contract.last());
      // The total is given because two machines have left for a single device. The default would
      // be 2, and nothing would be left to deliver.
      add('Library', 3);
      expect(places()).toEqual([['Siglap'], ['Library']]);
    });

    it('and stays as somebody has written it, if nothing has changed', () => {
      const delivery = add('Library');
      const [siglap, library] = delivery.rmk.split('\n');
      // Turns the lines round, numbers one and puts notes between them. Approving another place
      // must not tidy this up.
      const rmk = `${library}\nMonday 9:00\n\n2. ${siglap}\nTuesday`;
      edit(delivery, { rmk });
      add('Hall');
      expect(contract.all()[0].rmk).toBe(rmk);
    });

    it('and can be changed also if it names many', () => {
      // Each device adds a line, so the message grows to 41 of them before the note is added.
      for (let qty = 2; qty <= 40; qty++) install(`Library, room ${qty}`, qty);
      const { rmk } = add('Hall', 41);
      edit(contract.last(), { rmk: `${rmk}\n${TYPED}` });
      expect(contract.last().rmk).toContain(TYPED);
    });

    it('when the contract changes before they leave', () => {
      contract.setQty(3);
      approve();
      const rmk = `${contract.last().rmk}, first floor\n${TYPED}`;
      edit(contract.last(), { rmk });
      contract.setQty(1);
      approve();
      const delivery = contract.last();
      // The delivery of 3 was replaced by one of 1, and the new one takes over the whole message
      // with what was typed at the end of a line and below it.
      expect(delivery.rmk).toBe(rmk);
      add('Library');
      contract.move('Office');
      approve();
      // The move changes the place in the waiting delivery and leaves the added one alone, while
      // the typed note stays.
      expect(places()).toEqual([['Office'], ['Library']]);
      expect(joyce.store.get(deliveries, delivery.prodTransfId)!.rmk).toContain(`\n${TYPED}`);
    });

    it('when a place gets a shorter name, or more of them', () => {
      // Looks like a line about devices, with a number and a multiplication sign, but is a note
      // and has to survive as written.
      const note = '3 × spare toner';
      contract.move('Level 12');
      const delivery = add('Library');
      const typed = `${delivery.rmk}, ring before\n${note}`;
      edit(delivery, { rmk: typed });
      // The new name is the beginning of the old one, so a search for the new name alone would
      // take the line as up to date.
      contract.move('Level 1');
      approve();
      const lines = contract.last().rmk.split('\n');
      expect(lines.join('\n')).toBe(typed.replace('Level 12', 'Level 1'));
      leave(contract.last());
      contract.setQty(4);
      contract.move('Level 1', 3);
      approve();
      // Of four copiers, three are for this place and one has left, so two go there. The first 1
      // in the line is its quantity, and replacing it gives the expected text; the notes of the
      // delivery that has left don't come along.
      expect(contract.last().rmk).toBe(lines[0].replace('1', '2'));
    });

    it('when a device becomes a machine of which another one came along with it', () => {
      contract.addProduct('Stapling Finisher');
      const finisher = joyce.store.first(contractLines, { prodName: 'Stapling Finisher' })!;
      contract.install(finisher, { company: 'Library' });
      approve();
      leave(contract.last());
      // Turns the copier's line into a second finisher. The finisher that left before was for
      // Library, so it must not count for Siglap, which still gets one.
      contract.setQty(1, finisher.prodId);
      approve();
      expect(places()).toEqual([['Siglap', 'Library'], ['Siglap']]);
    });

    it('when two deliveries to one place become one', () => {
      // The rounds give 1 and then 3 copiers at Hall, hence deliveries of 1 and 2, with a
      // different note on each.
      for (const [qty, note] of [', Monday', ', Tuesday'].entries()) {
        contract.setQty(2 * qty + 1);
        contract.move('Hall', 2 * qty + 1);
        approve();
        edit(contract.last(), { rmk: contract.last().rmk + note });
      }
      contract.move('Hall', 2);
      contract.setQty(2);
      approve();
      // Cut to 2, one delivery of 2 replaces both. Its single line carries the two notes in the
      // order of the deliveries.
      expect(contract.last().rmk).toMatch(/^2 × .* · Hall, Monday, Tuesday$/);
    });

    it('when a site gets more machines after another has moved twice', () => {
      leave(add('Library'));
      for (const company of ['Office', 'Hall']) {
        contract.move(company, 1, 1);
        approve();
      }
      contract.setQty(3);
      contract.move('Siglap', 2);
      approve();
      // Only the additional machine for Siglap is delivered. The second copier went out for
      // Library and is now at Hall, so its moves raise nothing, and the message of the delivery
      // that has left keeps the old place.
      expect(places()).toEqual([['Siglap', 'Library'], ['Siglap']]);
    });

    it('when another leaves first, or they are cancelled and made again', () => {
      const delivery = add('Library');
      leave(add('Office'));
      leave(delivery, {}, 1);
      expect(places()).toEqual([['Siglap'], ['Office'], ['Library']]);
      cancel(contract.last());
      // Cancelling leaves Library without its copier, so the new delivery is for Library and Hall.
      // One leaves, Library as the first, and Hall follows in a delivery of its own.
      leave(add('Hall'), {}, 1);
      expect(places()).toEqual([['Siglap'], ['Office'], ['Library'], ['Hall']]);
    });
  });
});
