import { TestBed } from '@angular/core/testing';
import { FileOpener } from '@app/core/device/file-opener';
import { success } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { RowOption } from '@screens/base/list/row-option';
import { choicesFor } from '@screens/shared/list/row-options';
import { contacts, members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { deviceLineOf, partsOf } from '@server/areas/rental/service-lines';
import { ServiceOrder, serviceOrders } from '@server/areas/rental/tables';
import { draftServiceOrder, installDevice, postStep } from '@server/testing/devices';
import { breakServer, tryAgain } from '@testing/faults';
import { demoUsers, open } from '@testing/open';
import { RentalServiceCreate } from './rental-service-create';
import { RentalServiceCreateWithoutContract } from './rental-service-create-without-contract';
import { RentalServiceDetail } from './rental-service-detail';
import { RentalServiceItmEdit } from './rental-service-itm-edit';
import { RentalServiceMgt } from './rental-service-mgt';

const [joyce, hafiz, grace] = demoUsers('joyce', 'hafiz', 'grace');
const { store } = joyce;

const newOrder = () => draftServiceOrder(joyce, installDevice(joyce));
const statOf = ({ rentalServiceId }: ServiceOrder) =>
  store.get(serviceOrders, rentalServiceId)?.stat;

function assigned(): ServiceOrder {
  const order = newOrder();
  postStep(joyce, 'assigning', order, { engineer: hafiz.user });
  return order;
}

it('posts the whole order, and the same again after a refusal', async () => {
  const currRentalService = newOrder();
  const { screen, text, posted, navigation, dialogs } = await open(RentalServiceCreate, {
    as: 'joyce',
    params: { currRentalService },
  });
  expect(text()).toMatch(/Save Assign Close Order$/);
  const draft = screen.record!;
  Object.assign(draft.order, { arriveDate: '2026-03-05T14:30', kind: 6 });
  draft.device.qtyBlack = 1200;
  draft.memo.rmk1 = 'Bring a ladder';
  await screen.assigningRentalServiceAllData(draft);
  expect(dialogs.alertError).toHaveBeenCalledWith('Please select an engineer');
  expect(draft.order.arriveDate).toBe('2026-03-05T14:30');

  navigation.modal.mockResolvedValue({ userId: hafiz.user, fullName: 'Hafiz Osman' });
  await screen.gotoSelectEngineer(draft);
  await screen.assigningRentalServiceAllData(draft);
  expect(posted('rental/assigningRentalServiceAllData')[1]).toMatchObject({
    'rentalService.arriveDate': '2026-03-05 14:30',
    'rentalService.leaveDate': '',
    'rentalService.operator': String(joyce.user),
    'rentalServiceDevice.prodName': 'Copier & Fax',
    'rentalServiceDevice.qtyBlack': '1200',
    'serviceRmk.rmk1': 'Bring a ladder',
    'contactAddr.level': '07',
  });
  expect([statOf(currRentalService), navigation.close.mock.calls.length]).toEqual([15, 1]);
});

it.each([
  ['joyce', true],
  ['hafiz', false],
])('lets %s choose another engineer: %s', async (as, isOffered) => {
  const params = { currRentalService: assigned() };
  const { fixture, text } = await open(RentalServiceCreate, { as, params });
  expect(text()).toMatch(/Engineer Hafiz Osman/);
  const page = fixture.nativeElement as HTMLElement;
  expect(page.querySelector('form-pick') !== null).toBe(isOffered);
});

it('keeps what the engineer has written since the office opened the form', async () => {
  const currRentalService = assigned();
  const { rentalServiceId } = currRentalService;
  const { screen } = await open(RentalServiceCreate, {
    as: 'joyce',
    params: { currRentalService },
  });
  const report = { arriveDate: '2026-03-05 14:30', afterDesc: 'Prints again' };
  postStep(hafiz, 'assigned', currRentalService);
  postStep(hafiz, 'submit', currRentalService, report, { qtyBlack: 900 });
  screen.record!.order.rmk = 'Thank you';
  screen.record!.device.prodSerialNum = 'S1';
  await screen.showDoneCurrRentalServiceConfirm();
  const closed = { ...report, rmk: 'Thank you', stat: 35 };
  expect(store.get(serviceOrders, rentalServiceId)).toMatchObject(closed);
  expect(deviceLineOf(store, rentalServiceId)).toMatchObject({
    qtyBlack: 900,
    prodSerialNum: 'S1',
  });
});

it('tells that an order was deleted while its form was open', async () => {
  const currRentalService = newOrder();
  const { screen, dialogs } = await open(RentalServiceCreate, {
    as: 'joyce',
    params: { currRentalService },
  });
  const { rentalServiceId: rentalServiceIdList } = currRentalService;
  joyce.do('rental/deleteRentalServiceListByStat', { rentalServiceIdList });
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenCalledWith('The service order was not found');
});

it.each([/getRmkByAttr/, /getTransfAddrByAttr/, /getRentalServiceItmList\./])(
  'posts nothing until %s has loaded',
  async (action) => {
    const repair = await breakServer('dead', action);
    const opened = await open(RentalServiceCreate, {
      as: 'joyce',
      params: { currRentalService: newOrder() },
    });
    await opened.screen.saveAndClose();
    expect(opened.posted('rental/saveRentalServiceAllData')).toEqual([]);
    repair();
    await tryAgain(opened);
    expect(opened.text()).toContain('Ann Lim');
  },
);

it('keeps the engineer whose name has not loaded', async () => {
  await breakServer('dead', /getStaffByAttr/);
  const { screen, posted } = await open(RentalServiceCreate, {
    as: 'joyce',
    params: { currRentalService: assigned() },
  });
  await screen.saveAndClose();
  expect(posted('rental/saveRentalServiceAllData')).toMatchObject([
    { 'rentalService.engineer': String(hafiz.user) },
  ]);
});

it.each([
  [true, 100],
  [false, 5],
])('cancels an order that is new: %s, leaving the status %i', async (isNew, stat) => {
  const currRentalService = newOrder();
  const { screen } = await open(RentalServiceCreate, {
    as: 'joyce',
    params: { currRentalService, isNew },
  });
  await screen.cancel();
  expect(statOf(currRentalService)).toBe(stat);
});

it('starts an order without contract from the list, and takes a customer and a contact', async () => {
  const list = await open(RentalServiceMgt, { as: 'joyce' });
  await list.screen.gotoCreateRentalService();
  const [name, params] = list.navigation.push.mock.calls[0];
  expect([name, params.isNew]).toEqual(['RentalServiceCreateWithoutContract', true]);

  const { screen, navigation, posted } = await open(RentalServiceCreateWithoutContract, {
    as: 'joyce',
    params,
  });
  const draft = screen.record!;
  const choose = (fullName: string) => {
    navigation.modal.mockResolvedValue(store.first(members, { fullName }));
    return screen.gotoSelectCustomer(draft);
  };
  await choose('Seabright Logistics');
  const contact = store.first(contacts, { owner: draft.site.toId })!;
  navigation.modal.mockResolvedValue(contact);
  await screen.gotoSelectCustomerContact(draft);
  await choose('Seabright Logistics');
  await screen.saveAndClose();
  expect(posted('rental/saveRentalServiceAllData')).toMatchObject([
    { 'contactAddr.contact': contact.name, 'contactAddr.country': 'SG' },
  ]);
  await choose('Little Acorn School');
  expect(draft.site.contact).toMatchObject({ contact: '', stName: '' });
});

it('adds a part at its price including tax', async () => {
  const currRentalService = assigned();
  const { screen, dialogs } = await open(RentalServiceItmEdit, {
    as: 'hafiz',
    params: { currRentalService },
  });
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenCalledWith('Please select a product');
  await screen.getProdDetailData(screen.record!, store.first(prods, { name: 'Black Toner' })!);
  await screen.saveAndClose();
  expect(partsOf(store, currRentalService.rentalServiceId)).toMatchObject([
    { prodName: 'Black Toner', qtyProd: 1, price: 92.65 },
  ]);
});

it('shows no meters for a device that has not loaded', async () => {
  await breakServer('dead', /getRentalServiceItmList\./);
  const params = { currRentalService: assigned() };
  const { text } = await open(RentalServiceDetail, { as: 'joyce', params });
  expect(text()).toContain('A4 B/W A4 Color A3 B/W A3 Color Service Time Node');
});

it('offers Accept and Reject only to the assigned engineer, and prints the order', async () => {
  const params = { currRentalService: assigned() };
  const other = await open(RentalServiceDetail, { as: 'grace', params });
  expect(other.text()).toMatch(/Ann Lim.*Hafiz Osman.*Copier & Fax.* Edit$/);

  const { screen, text, waitForReplies } = await open(RentalServiceDetail, { as: 'hafiz', params });
  expect(text()).toMatch(/Assigning.* Edit Accept Reject$/);
  await screen.acceptCurrRentalService(screen.record!);
  await waitForReplies();
  expect(text()).toMatch(/Assigned.* Edit$/);

  const choices = choicesFor(screen.record!, screen.options);
  expect(choices.map((choice) => choice.text)).toEqual(['Edit', 'Print or Email']);
  const opened = vi.spyOn(TestBed.inject(FileOpener), 'open').mockResolvedValue(success(true));
  await choices[1].run();
  const [address] = opened.mock.calls[0];
  expect(address).toContain(`type=${TypeParam.REPORT_T_RENTAL_SERVICE}`);
  expect(address).toContain(`rentalServiceId=${params.currRentalService.rentalServiceId}&`);
});

it('shows what has become of an order after an "Accept" without an answer, or a refused one', async () => {
  const currRentalService = assigned();
  const params = { currRentalService };
  const { screen, text, waitForReplies } = await open(RentalServiceDetail, { as: 'hafiz', params });
  const repair = await breakServer('unheard', /assignedRentalService/);
  await screen.acceptCurrRentalService(screen.record!);
  repair();
  await waitForReplies();
  expect(text()).toMatch(/Assigned.* Edit$/);

  postStep(joyce, 'assigning', currRentalService, { engineer: grace.user });
  await screen.rejectCurrRentalService(screen.record!);
  await waitForReplies();
  expect(text()).toMatch(/Assigning.*Grace/);
});

it("offers an engineer no colleague's order to edit", async () => {
  const currRentalService = newOrder();
  postStep(joyce, 'assigning', currRentalService, { engineer: grace.user });
  const detail = await open(RentalServiceDetail, { as: 'hafiz', params: { currRentalService } });
  const choices = choicesFor(detail.screen.record!, detail.screen.options);
  expect([...choices.map(({ text }) => text), detail.text()]).toEqual([
    'Print or Email',
    expect.not.stringContaining('Edit'),
  ]);
  const { screen } = await open(RentalServiceMgt, { as: 'hafiz' });
  const offered = (engineer: number) =>
    choicesFor({ ...currRentalService, engineer }, screen.options).map(({ text }) => text);
  expect([hafiz.user, grace.user].map(offered)).toEqual([['Edit'], []]);
});

it('lets the office cancel an order that an engineer has', async () => {
  const [fromList, fromDetail] = [assigned(), assigned()];
  const list = await open(RentalServiceMgt, { as: 'joyce' });
  const row = list.screen.rows!.find((one) => one.rentalServiceId === fromList.rentalServiceId)!;
  const cancelOf = <T extends object>(record: T, options: readonly RowOption<T>[]) =>
    choicesFor(record, options).find(({ text }) => text === 'Cancel');
  const cancel = cancelOf(row, list.screen.options)!;
  await cancel.run();
  expect([cancel.color, row.stat, statOf(fromList)]).toEqual(['danger', 30, 30]);

  const params = { currRentalService: fromDetail };
  const detail = await open(RentalServiceDetail, { as: 'joyce', params });
  await cancelOf(detail.screen.record!, detail.screen.options)!.run();
  expect([statOf(fromDetail), detail.navigation.close.mock.calls.length]).toEqual([30, 1]);
  await detail.screen.load();
  await detail.waitForReplies();
  expect(detail.text()).not.toMatch(/Edit$/);

  const engineer = await open(RentalServiceMgt, { as: 'hafiz' });
  expect(cancelOf({ ...row, stat: 15 }, engineer.screen.options)).toBeUndefined();
});
