/*
 * Plays service orders through the server's actions as three demo users and checks what is left in
 * the store: statuses, tasks, enquiries, readings and the devices that are due. All tests share
 * one store, so most install a device of their own and look only at its id. The helpers bring an
 * order to a given point, and the tests go on from there.
 */
import { extractText } from 'unpdf';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { FileAnswer } from '@server/channel/action';
import { findAddress } from '@server/documents/addresses';
import { activities, noticeTasks } from '@server/documents/tables';
import { dayAfter } from '@server/store/days';
import { openDemo } from '@server/testing/demo';
import { draftServiceOrder, installDevice, postStep } from '@server/testing/devices';
import { receiveEnquiry } from './enquiries';
import { deviceLineOf, partsOf } from './service-lines';
import { devices, enquiries, ServiceOrder, serviceOrders } from './tables';

/**
 * Their rights differ, and the tests build on it: grace can be an engineer and can close orders,
 * joyce can assign and close but not be an engineer, and hafiz is an engineer who can't close.
 */
const [grace, joyce, hafiz] = openDemo().users('grace', 'joyce', 'hafiz');
const { store } = joyce;
const toner = store.first(prods, { name: 'Black Toner' })!;

/**
 * The actions change the store, not the order object a test holds, so the current state has to be
 * read anew.
 */
const stored = ({ rentalServiceId }: ServiceOrder) => store.get(serviceOrders, rentalServiceId)!;

/**
 * The default runs on each call, so every order gets a new device unless an id is passed to put
 * several orders on one. The order returned is still the draft as created.
 */
function accepted(deviceId = installDevice(joyce)): ServiceOrder {
  const order = draftServiceOrder(joyce, deviceId);
  postStep(joyce, 'assigning', order, { engineer: hafiz.user });
  postStep(hafiz, 'assigned', order);
  return order;
}

function read(order: ServiceOrder, daysAgo: number, qtyBlack: number) {
  // A negative daysAgo gives a day in the future: -2 posts the day after tomorrow.
  postStep(hafiz, 'submit', order, { serviceDate: dayAfter(today(), -daysAgo) }, { qtyBlack });
}

function listed(list: 'WithContact' | 'ForPendingReading', rentalContractInstallItm = {}) {
  const action = `rental/getOwnerRentalContractInstallItmList${list}`;
  const reply = joyce.do(action, { rentalContractInstallItm });
  return (reply as Record<string, RentalContractInstallItm[]>)['RentalContractInstallItm'];
}

/**
 * Looks for the one id in the whole list, since devices of other tests may be due as well.
 */
const isDue = (id: number) =>
  listed('ForPendingReading').some((device) => device.rentalContractInstallItmId === id);

/**
 * The notice of an order carries the order's id in custId.
 */
const noticeOf = ({ rentalServiceId: custId }: ServiceOrder) =>
  store.first(activities, { type: TypeParam.ACTIVITY_T_RENTAL_SERVICE, custId })!;

function todoUsers(order: ServiceOrder): number[] {
  return store
    .find(noticeTasks, { activityId: noticeOf(order).activityId })
    .map(({ userId }) => userId);
}

it('takes an enquiry through a service order to its close, telling whose turn it is', () => {
  const { enquiryId } = receiveEnquiry(store, installDevice(joyce), 'Paper jams');
  // Makes a new order from the enquiry on each call, which works only while the enquiry has no
  // order.
  const asService = () =>
    joyce.do('rental/createRentalServiceByRentalServiceEnquiry', {
      rentalServiceEnquiry: { enquiryId },
    }) as ServiceOrder;
  // The first order is created and deleted in one go, to show that the enquiry is then free for
  // another.
  joyce.do('rental/deleteRentalServiceListByStat', {
    rentalServiceIdList: asService().rentalServiceId,
  });
  expect(store.get(enquiries, enquiryId)).toMatchObject({ stat: 10, rentalServiceCustRef: '' });

  const order = asService();
  const { rentalServiceId } = order;
  // The enquiry is taken by the order just made, so a second one is refused.
  expect(asService).toThrow('This can no longer be changed');
  expect(order).toMatchObject({ stat: 5, toName: 'Little Acorn School', kindDesc: 'Paper jams' });
  const site = { type: TypeParam.TRANSFADDR_T_RENTAL_SERVICE_CONTACT, owner: rentalServiceId };
  expect(findAddress(store, site)).toMatchObject({ contact: 'Ann Lim', levl: '07' });

  postStep(joyce, 'assigning', order, { engineer: grace.user });
  postStep(grace, 'reject', order);
  // After the rejection the task returns to joyce, who had assigned the order.
  expect([stored(order).stat, todoUsers(order)]).toEqual([25, [joyce.user]]);
  // A rejected order can be assigned again directly, and the task moves on to the new engineer.
  postStep(joyce, 'assigning', order, { engineer: hafiz.user });
  expect([stored(order).stat, todoUsers(order)]).toEqual([15, [hafiz.user]]);
  expect(store.get(enquiries, enquiryId)).toMatchObject({
    stat: 20,
    rentalServiceCustRef: order.custRef,
    engineerName: 'Hafiz Osman',
  });

  postStep(hafiz, 'assigned', order);
  // The posted amount of 1 is wrong on purpose: the server has to work out 100.01 from 3 at
  // 33.335.
  const part = { rentalServiceId, prodId: toner.prodId, qtyProd: 3, price: 33.335, mny: 1 };
  hafiz.do('rental/createRentalServiceItmProd', { rentalServiceItm: part });
  // The installed device has a name already, so Other is ignored, while its empty serial number
  // takes S1.
  postStep(hafiz, 'submit', order, {}, { prodName: 'Other', prodSerialNum: 'S1', qtyBlack: 900 });
  expect(partsOf(store, rentalServiceId)).toMatchObject([{ prodName: 'Black Toner', mny: 100.01 }]);
  expect(deviceLineOf(store, rentalServiceId)).toMatchObject({
    prodName: 'Copier & Fax',
    prodSerialNum: 'S1',
    qtyBlack: 900,
  });
  // Once submitted, the order waits for its close, so the task goes to both users who can do that.
  expect([stored(order).stat, todoUsers(order)]).toEqual([28, [grace.user, joyce.user]]);
  expect(noticeOf(order)).toMatchObject({ curr: 'SGD', mny1: 100.01 });

  postStep(joyce, 'done', order);
  expect([stored(order).stat, todoUsers(order)]).toEqual([35, []]);
  // A function, because the enquiry is checked twice: after the close, and after the sale is
  // cancelled.
  const isDone = () => store.get(enquiries, enquiryId)?.stat === Stat.COMMON_FINISH;
  expect(isDone()).toBe(true);
  expect(() => hafiz.do('rental/createRentalServiceItmProd', { rentalServiceItm: part })).toThrow(
    'This can no longer be changed',
  );
  // The close left the id of its sale on the order. Cancelling that sale opens the order again:
  // the tasks return and the enquiry is no longer finished.
  joyce.do('rental/cancelRentalSalesList', { prodTransIdList: stored(order).prodTransId });
  expect([todoUsers(order), isDone()]).toEqual([[grace.user, joyce.user], false]);
});

it('refuses the steps that are out of turn, or that belong to somebody else', () => {
  const order = draftServiceOrder(joyce, installDevice(joyce));
  // The order is still a draft, so it is the missing right to create orders that keeps hafiz from
  // choosing the engineer.
  expect(() => postStep(hafiz, 'save', order, { engineer: grace.user })).toThrow('by "Assign"');
  // Returns a function, so that expect can make the call itself and catch the refusal.
  const drop = (action: string) => () =>
    joyce.do(`rental/${action}`, { rentalServiceIdList: order.rentalServiceId });
  expect(() => postStep(joyce, 'assigning', order)).toThrow('select an engineer');
  // An active user is not enough: joyce lacks the engineer's right.
  expect(() => postStep(joyce, 'assigning', order, { engineer: joyce.user })).toThrow(
    'select an engineer',
  );
  postStep(joyce, 'assigning', order, { engineer: hafiz.user });
  // Posting herself as engineer doesn't help grace, since the stored order names hafiz.
  expect(() => postStep(grace, 'assigned', order, { engineer: grace.user })).toThrow(
    'Only the assigned',
  );
  expect(() => postStep(hafiz, 'submit', order)).toThrow('accepted first');
  expect(drop('deleteRentalServiceListByStat')).toThrow('no longer');
  postStep(hafiz, 'assigned', order);
  expect(() => postStep(hafiz, 'reject', order)).toThrow('decided already');
  expect(() => postStep(hafiz, 'save', order, { engineer: grace.user })).toThrow('by "Assign"');
  // The right of an engineer lets grace call the action, but the order has to be hers too.
  expect(() => postStep(grace, 'submit', order)).toThrow('Only the assigned');
  expect(() => postStep(joyce, 'done', order)).toThrow('submit the service order first');
  postStep(hafiz, 'submit', order);
  expect(() => postStep(hafiz, 'done', order)).toThrow('right');
  // Even the same engineer can't be assigned again once the order is submitted.
  expect(() => postStep(joyce, 'assigning', order, { engineer: hafiz.user })).toThrow('submitted');
  expect(drop('disableRentalServiceList')).toThrow('no longer');
});

it('is cancelled by the office once it is assigned, so that its enquiry waits again', () => {
  const { enquiryId } = receiveEnquiry(store, installDevice(joyce), 'Paper jams');
  const rentalServiceEnquiry = { enquiryId };
  const order = joyce.do('rental/createRentalServiceByRentalServiceEnquiry', {
    rentalServiceEnquiry,
  }) as ServiceOrder;
  // Passed to expect without arguments, it runs as joyce.
  const cancel = (user = joyce) =>
    user.do('rental/disableRentalServiceList', { rentalServiceIdList: order.rentalServiceId });
  // A draft can't be cancelled. It has to be assigned first.
  expect(cancel).toThrow('no longer');
  postStep(joyce, 'assigning', order, { engineer: hafiz.user });
  postStep(hafiz, 'assigned', order);
  expect(() => cancel(hafiz)).toThrow('right');
  cancel();
  expect([stored(order).stat, todoUsers(order)]).toEqual([Stat.RENTALSERVICE_CANCEL, []]);
  const waiting = { stat: Stat.COMMON_CREATE, rentalServiceCustRef: '', engineerName: '' };
  expect(store.get(enquiries, enquiryId)).toMatchObject(waiting);
  // The order was accepted before, so this shows that the cancelling is what stops the engineer
  // now.
  expect(() => postStep(hafiz, 'submit', order)).toThrow('This service order was cancelled');
});

it('needs a customer for an order without contract, and keeps that of a contract', () => {
  const { entId: toId } = store.first(members, { fullName: 'Seabright Logistics' })!;
  const free = joyce.do('rental/createRentalServiceWithoutContract', {}) as ServiceOrder;
  // Nothing is posted and nothing is stored, so there is no customer to fall back on.
  expect(() => postStep(joyce, 'save', free)).toThrow('Please select the customer');
  postStep(joyce, 'save', free, { toId });
  expect(stored(free)).toMatchObject({ stat: 10, toName: 'Seabright Logistics' });

  const bound = draftServiceOrder(joyce, installDevice(joyce));
  // The other customer is posted but has no effect, as the order belongs to a contract.
  postStep(joyce, 'save', bound, { toId });
  expect(stored(bound).toId).toBe(bound.toId);
});

it('counts a reading once it is submitted, also a lower one after a mistyped one', () => {
  const id = installDevice(joyce);
  const lastRead = () => listed('WithContact', { rentalContractInstallItmId: id })[0].lastReadDate;
  // Three accepted orders on one device, so that their readings compete for its last read date.
  const [first, second, repair] = [accepted(id), accepted(id), accepted(id)];
  read(first, 40, 1000);
  // Saved but not submitted, so 1500 doesn't count yet. The repair below is submitted, but with a
  // meter of 0, which is no reading. So the date stays at 40 days ago.
  postStep(hafiz, 'save', second, {}, { qtyBlack: 1500 });
  read(repair, 0, 0);
  expect(lastRead()).toBe(dayAfter(today(), -40));

  expect(() => read(second, -2, 1500)).toThrow('future');
  // A visit without a reading can't lie in the future either.
  expect(() => read(repair, -2, 0)).toThrow('future');
  expect(stored(second).stat).toBe(Stat.RENTALSERVICE_ASSIGNED);
  // The engineer submits the first order again with a mistyped 10,000. The later 1500 is lower and
  // still has to count, which moves the last read date to 2 days ago.
  read(first, 40, 10_000);
  postStep(joyce, 'done', first);
  read(second, 2, 1500);
  expect(isDue(id)).toBe(false);
  expect(listed('WithContact', { rentalContractInstallItmId: id })).toMatchObject([
    {
      rentalContractCustRef: 'RC-TEST',
      contactName: 'Ann Lim',
      lastReadDate: dayAfter(today(), -2),
    },
  ]);
});

it('is read on the day of the visit, not on that on which the office wrote the order', () => {
  const order = accepted();
  const { rentalServiceId } = order;
  const written = dayAfter(today(), -3);
  // Written straight to the store, to stand for the date the office gave the order three days ago.
  store.update(serviceOrders, rentalServiceId, { serviceDate: written });
  const dates = () => {
    const form = { rentalService: { rentalServiceId } };
    const opened = hafiz.do('rental/getRentalServiceByAttr', form) as ServiceOrder;
    const { RentalService } = hafiz.do('rental/getRentalServiceList', form) as {
      RentalService: ServiceOrder[];
    };
    return [opened, ...RentalService].map(({ serviceDate }) => serviceDate);
  };
  // Before the visit is reported, only the list shows the office's date. Afterwards both show the
  // day of the visit.
  expect(dates()).toEqual(['', written]);
  read(order, 1, 1000);
  const visited = dayAfter(today(), -1);
  expect(dates()).toEqual([visited, visited]);

  // A forgotten part opens the order again, but is no other visit.
  const part = { rentalServiceId, prodId: toner.prodId, qtyProd: 1, price: 5 };
  hafiz.do('rental/createRentalServiceItmProd', { rentalServiceItm: part });
  expect(stored(order).stat).toBe(Stat.RENTALSERVICE_ASSIGNED);
  expect(dates()).toEqual([visited, visited]);
});

it('lets only the engineer take back a submitted reading', () => {
  const order = accepted();
  read(order, 0, 1000);
  // Closing posts the form as well, so joyce would wipe the reading of 1000 with her 0.
  expect(() => postStep(joyce, 'done', order, {}, { qtyBlack: 0 })).toThrow('submitted a reading');
  // Correcting the reading to 1100 is allowed, and the order stays submitted, so the device is not
  // due.
  postStep(joyce, 'save', order, {}, { qtyBlack: 1100 });
  expect(isDue(order.rentalContractInstallItmId)).toBe(false);
  // The engineer may post 0, and the device is due again.
  read(order, 0, 0);
  expect(isDue(order.rentalContractInstallItmId)).toBe(true);
});

it('is changed by no engineer who was replaced, and closed only with the parts that were submitted', () => {
  const order = accepted();
  const addPart = () =>
    hafiz.do('rental/createRentalServiceItmProd', {
      rentalServiceItm: { ...toner, rentalServiceId: order.rentalServiceId, qtyProd: 1, price: 5 },
    });
  postStep(hafiz, 'submit', order);
  // Adding a part after submitting sets the order back to accepted, which is why the close is
  // refused next and why it can be handed to grace at all.
  addPart();
  expect(() => postStep(joyce, 'done', order)).toThrow('submit the service order first');

  postStep(joyce, 'assigning', order, { engineer: grace.user });
  expect(addPart).toThrow('Only the assigned engineer');
  expect(() => postStep(hafiz, 'save', order)).toThrow('Only the assigned engineer');
});

it('is not due while an engineer is on the way, unless that was a month ago', () => {
  const id = installDevice(joyce);
  const order = draftServiceOrder(joyce, id);
  // A draft sends nobody to the device, so it is still due.
  expect(isDue(id)).toBe(true);
  postStep(joyce, 'assigning', order, { engineer: hafiz.user });
  expect(isDue(id)).toBe(false);
  postStep(hafiz, 'assigned', order);
  expect(isDue(id)).toBe(false);
  // The date moves back 35 days while the order stays accepted, so the visit no longer holds the
  // device off the list.
  postStep(joyce, 'save', order, { serviceDate: dayAfter(today(), -35) });
  expect(isDue(id)).toBe(true);
});

it("is due after its contract's end until it was read on the last day or later", () => {
  const id = installDevice(joyce, { endDate: dayAfter(today(), -3) });
  // The contract ended 3 days ago. A reading from the day before its end leaves the device due,
  // and one from the last day itself settles it.
  read(accepted(id), 4, 1000);
  expect(isDue(id)).toBe(true);
  read(accepted(id), 3, 1010);
  expect(isDue(id)).toBe(false);
});

// Each row changes the default contract in one point and says whether its unread device is due. A
// contract that ended yesterday still asks for a reading, one that ended 35 days ago doesn't.
it.each([
  [{}, true],
  [{ billCycle: 6 }, false],
  [{ startDate: dayAfter(today(), -20) }, false],
  [{ endDate: dayAfter(today(), -1) }, true],
  [{ endDate: dayAfter(today(), -35) }, false],
  [{ stat: Stat.RENTALCONTRACT_CREATE }, false],
])('takes an unread device under a contract with %j as due: %s', (terms, due) => {
  expect(isDue(installDevice(joyce, terms))).toBe(due);
});

it('lists and services devices as their contract was approved while a change of it waits', () => {
  const id = installDevice(joyce, { statAudit: Stat.COMMON_ACTIVE });
  const { rentalContractId, ...device } = store.get(devices, id)!;
  const inForce = () => listed('WithContact', { rentalContractId });
  // Taken before the change, so that the list can be compared as a whole afterwards.
  const before = inForce();
  const rentalContract = { rentalContractId, billCycle: 6, custRef: 'Other', startDate: today() };
  joyce.do('rental/saveRentalContractAllData', { rentalContract });
  joyce.do('rental/deleteRentalContractInstallItmList', { rentalContractInstallItmIdList: id });
  // Inserted straight into the store, as a device added by the change that still waits.
  const added = store.insert(devices, { ...device, rentalContractId }).rentalContractInstallItmId;
  expect(inForce()).toEqual(before);
  // The deleted device is still due and can be serviced, while the added one counts for neither
  // until the change is approved.
  expect([isDue(id), isDue(added)]).toEqual([true, false]);

  const order = draftServiceOrder(joyce, id);
  const site = {
    type: TypeParam.TRANSFADDR_T_RENTAL_SERVICE_CONTACT,
    owner: order.rentalServiceId,
  };
  expect(findAddress(store, site)).toMatchObject({ contact: 'Ann Lim' });
  expect(() => draftServiceOrder(joyce, added)).toThrow('approved first');
});

it('pages the devices by the start of their contracts, without drafts', () => {
  // Created out of order, so that the order of creation can't pass for that of the contracts.
  const ids = ['2001-03-01', '2001-01-01', '2001-02-01'].map((startDate) =>
    installDevice(joyce, { startDate }),
  );
  // Without the rule on drafts, this one would stand between March and February and come first on
  // the page.
  installDevice(joyce, { startDate: '2001-02-15', stat: Stat.COMMON_CREATING });
  const page = listed('WithContact', { toDate: '2001-12-31', index: 1, size: 2 });
  // The latest start comes first: March, February, January. An index of 1 skips one row, not one
  // page, which leaves February and January.
  expect(page.map((device) => device.rentalContractInstallItmId)).toEqual([ids[2], ids[1]]);
});

it('prints the device, its reading and the parts, but not the memo', async () => {
  const order = accepted();
  const { rentalServiceId } = order;
  const rentalService = { rentalServiceId };
  hafiz.do('rental/createRentalServiceItmProd', {
    rentalServiceItm: { rentalServiceId, prodId: toner.prodId, qtyProd: 2, price: 92.65 },
  });
  // The memo is saved with the form before the visit is submitted, so it exists when the paper is
  // printed.
  hafiz.do('rental/saveRentalServiceAllData', { rentalService, serviceRmk: { rmk1: 'Pays late' } });
  read(order, 0, 12345);
  const type = TypeParam.REPORT_T_RENTAL_SERVICE;
  const pdf = hafiz.do('rental/download', { type, rentalService }) as FileAnswer;
  const { text } = await extractText(new Uint8Array(await pdf.bytes), { mergePages: true });
  // The s flag lets the pattern run across line breaks, so it checks the order on the paper too.
  // The amount is 2 at 92.65, which makes 185.30.
  expect(text).toMatch(/Copier & Fax.*12,345.*Black Toner.*185\.30/s);
  expect(text).not.toContain('Pays late');
});
