/*
 * Runs the forms for quotations, contracts and service orders against a test server and checks
 * what ends up in its store. The helpers first bring a document to the state a test needs by
 * posting the same steps that users would take. One group changes a submitted document and leaves
 * the form, another loses an answer and sends again, and the last test holds back an address
 * during a submission. Since the store is shared by the tests, they make their own documents or
 * pick different contracts.
 */
import { Type } from '@angular/core';
import { By } from '@angular/platform-browser';
import { FIRST_TRY_STORED } from '@app/core/entity/result';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { ListSection } from '@screens/base/list/list-section';
import { orders } from '@server/areas/orders/tables';
import { contacts, members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { contracts, Quota, rentalQuotas, serviceOrders } from '@server/areas/rental/tables';
import { findAddress } from '@server/documents/addresses';
import { audits } from '@server/documents/tables';
import { dayAfter } from '@server/store/days';
import { draftServiceOrder, installDevice, postStep } from '@server/testing/devices';
import { breakServer } from '@testing/faults';
import { demoUsers, open, OpenedScreen } from '@testing/open';
import { ContractDevices } from './contract/contract-devices';
import { RentalContractCreate } from './contract/rental-contract-create';
import { QuotaLines } from './quotation/quota-lines';
import { RentalQuotaCreate } from './quotation/rental-quota-create';
import { RentalServiceCreate } from './service/rental-service-create';
import { ServiceParts } from './service/service-parts';

/**
 * What either user posts can be read from this one store, so the tests look there for the
 * engineer's steps as well.
 */
const [joyce, hafiz] = demoUsers('joyce', 'hafiz');
const { store } = joyce;

/**
 * Differs from today, so a test can tell a visit day that was kept from one that was set anew.
 */
const YESTERDAY = dayAfter(today(), -1);
const customer = (fullName: string) => store.first(members, { fullName })!.entId;

/** A submitted quotation for so many machines. */
function submittedQuota(machines: string[]) {
  const toId = customer('Little Acorn School');
  const { rentalQuotaId } = joyce.do('rental/createRentalQuota', {
    rentalQuota: { toId },
  }) as Quota;
  // Each line refers to the quotation by id, so the quotation has to be created first.
  for (const prodName of machines) {
    const rentalQuotaItm = { rentalQuotaId, prodName, qtyProd: 1 };
    joyce.do('rental/createRentalQuotaItm', { rentalQuotaItm });
  }
  // Comes after the lines, because a quotation without any is refused.
  joyce.do('rental/doneRentalQuotaAllData', { rentalQuota: { rentalQuotaId } });
  // Read again at the end, so the result shows the submitted state and not the draft that create
  // returned.
  return store.get(rentalQuotas, rentalQuotaId)!;
}

/**
 * A function and not a value, so each call installs a device and drafts an order of its own.
 */
const draftedOrder = () => draftServiceOrder(joyce, installDevice(joyce));

/** A service order that the engineer has taken on. */
function acceptedOrder() {
  const order = draftedOrder();
  // The order matters: one user assigns the engineer, and only then can the engineer accept.
  postStep(joyce, 'assigning', order, { engineer: hafiz.user });
  postStep(hafiz, 'assigned', order);
  return order;
}

/** The same after a visit without a reading, with one part. */
function submittedOrder() {
  const order = acceptedOrder();
  const { prodId } = store.first(prods, { name: 'Black Toner' })!;
  // This part is the row that a test deletes later on.
  const rentalServiceItm = { rentalServiceId: order.rentalServiceId, prodId, qtyProd: 1 };
  hafiz.do('rental/createRentalServiceItmProd', { rentalServiceItm });
  postStep(hafiz, 'submit', order, { serviceDate: YESTERDAY });
  return order;
}

/** Deletes the first row of a list in a form. Lists store their changes at once. */
async function deleteRow<T extends object>(
  { fixture, waitForReplies }: OpenedScreen<unknown>,
  list: Type<ListSection<T>>,
) {
  // Finds the list by its class within the open form, as the form itself offers no access to it.
  const section = fixture.debugElement.query(By.directive(list))
    .componentInstance as ListSection<T>;
  // The list must have loaded and hold at least one row.
  await section.remove(section.loader.value![0]);
  await waitForReplies();
}

// The documents here have been submitted before. Deleting a row changes them on the server at
// once, so leaving the form has to bring them back into a submitted state, although nobody presses
// submit.
describe('after a change, leaving', () => {
  it('submits a quotation again as it is stored', async () => {
    // Two machines, so that one is left after the deletion and the quotation can still be
    // submitted.
    const currRentalQuota = submittedQuota(['Mono', 'Colour']);
    const form = await open(RentalQuotaCreate, { as: 'joyce', params: { currRentalQuota } });
    // Typed but never saved. The empty remark expected below shows that leaving submits what is
    // stored, not what stands in the form.
    form.screen.record!.agreement.rmk = 'Typed';
    await deleteRow(form, QuotaLines);
    await form.screen.cancel();
    const stored = store.get(rentalQuotas, currRentalQuota.rentalQuotaId);
    expect(stored).toMatchObject({ statAudit: Stat.COMMON_CREATE, rmk: '' });
    expect(form.navigation.close).toHaveBeenCalledOnce();
  });

  it('leaves a quotation that can no longer be submitted as a draft, and tells so', async () => {
    // The only machine goes, so the new submission is refused and the quotation remains a draft.
    const currRentalQuota = submittedQuota(['Mono']);
    const form = await open(RentalQuotaCreate, { as: 'joyce', params: { currRentalQuota } });
    await deleteRow(form, QuotaLines);
    await form.screen.back();
    expect(form.dialogs.alert).toHaveBeenCalledWith('Please add an item', 'This is a draft now');
  });

  it('asks for the approval of a contract, which stays in force', async () => {
    const currRentalContract = store.first(contracts, { toName: 'Tanjong Law Chambers' })!;
    const form = await open(RentalContractCreate, { as: 'joyce', params: { currRentalContract } });
    await deleteRow(form, ContractDevices);
    await form.screen.back();
    // The two states are separate: stat keeps the contract active while statAudit shows that an
    // approval has been asked for.
    expect(store.get(contracts, currRentalContract.rentalContractId)).toMatchObject({
      stat: Stat.RENTALCONTRACT_ACTIVCE,
      statAudit: Stat.COMMON_CREATE,
    });
  });

  it('submits a service order again, as the same visit', async () => {
    const currRentalService = submittedOrder();
    const form = await open(RentalServiceCreate, { as: 'hafiz', params: { currRentalService } });
    await deleteRow(form, ServiceParts);
    await form.screen.back();
    // The day of the visit is still yesterday, so the second submission did not replace it with
    // today.
    expect(store.get(serviceOrders, currRentalService.rentalServiceId)).toMatchObject({
      stat: Stat.RENTALSERVICE_SUBMITTED,
      serviceDate: YESTERDAY,
    });
  });
});

describe('an answer that got lost', () => {
  /**
   * Presses a button without hearing the answer, changes the remark, and presses it again. What was only
   * submitted still takes the later remark.
   */
  async function sendTwice(
    { posted, navigation, dialogs }: OpenedScreen<unknown>,
    action: string,
    document: { rmk: string },
    press: () => Promise<void>,
    kept: string,
  ) {
    document.rmk = 'First';
    // Only the answer is lost: the server does carry out the request. The fault has to be in place
    // before the first press.
    const repair = await breakServer('unheard', new RegExp(action));
    await press();
    // Without an answer the form cannot know that it succeeded, so it must stay open for another
    // try.
    expect(navigation.close).not.toHaveBeenCalled();
    repair();
    document.rmk = 'Second';
    await press();
    expect(posted(`rental/${action}`)).toHaveLength(2);
    // If the first try is final, as with 'assigning', the remark stays 'First' and the user is
    // told so in a single alert. With 'submit' the later remark is taken, and no alert is
    // expected. The brackets are doubled because mock.calls holds a list of arguments for each
    // call.
    const told = kept === 'First' ? [[FIRST_TRY_STORED]] : [];
    expect(dialogs.alert.mock.calls).toEqual(told);
    expect(navigation.close).toHaveBeenCalledOnce();
  }

  // Each row names the step, who takes it, how its order is prepared, the state it ends in and the
  // remark that is kept. The preparing functions are only passed here and run inside the test.
  it.each([
    ['assigning', 'joyce', draftedOrder, Stat.RENTALSERVICE_ASSIGNING, 'First'],
    ['submit', 'hafiz', acceptedOrder, Stat.RENTALSERVICE_SUBMITTED, 'Second'],
    ['done', 'joyce', submittedOrder, Stat.RENTALSERVICE_DONE, 'First'],
  ] as const)('ends the step "%s" of a service order well', async (step, as, begin, stat, rmk) => {
    const currRentalService = begin();
    const form = await open(RentalServiceCreate, { as, params: { currRentalService } });
    const { screen } = form;
    const draft = screen.record!;
    const steps = {
      assigning: () => screen.assigningRentalServiceAllData(draft),
      submit: () => screen.submitAndClose(),
      done: () => screen.showDoneCurrRentalServiceConfirm(),
    };
    // Counted after the order is prepared and before the first press, so the difference below is
    // due to the step alone.
    const sales = store.count(orders);
    draft.engineer = { userId: hafiz.user };
    // For the step 'done' this looks for doneRentalServiceAllData, both to lose the answer and to
    // count the posts.
    await sendTwice(form, `${step}RentalServiceAllData`, draft.order, steps[step], rmk);
    const { rentalServiceId } = currRentalService;
    expect(store.get(serviceOrders, rentalServiceId)).toMatchObject({ stat, rmk });
    // Completing the order creates one sales order. Had the second press repeated the work, the
    // difference would be 2.
    expect(store.count(orders) - sales).toBe(step === 'done' ? 1 : 0);
  });

  it('asks once for the approval of a contract', async () => {
    const currRentalContract = store.first(contracts, { toName: 'Seabright Logistics' })!;
    // Renamed because the audits refer to their document by custId.
    const { rentalContractId: custId } = currRentalContract;
    const form = await open(RentalContractCreate, { as: 'joyce', params: { currRentalContract } });
    const { screen } = form;
    const { agreement } = screen.record!;
    const submit = () => screen.submitAndClose();
    await sendTwice(form, 'doneRentalContractAllData', agreement, submit, 'Second');
    expect(store.get(contracts, custId)).toMatchObject({ rmk: 'Second' });
    const type = TypeParam.AUDITREL_T_RENTAL_CONTRACT;
    // Two posts must leave a single approval waiting, while the remark of the second has still
    // been taken over.
    expect(store.count(audits, { custId, type, stat: Stat.COMMON_CREATE })).toBe(1);
  });
});

it('submits a quotation only once the address of the contact who was chosen has come', async () => {
  const currRentalQuota = submittedQuota(['Mono']);
  const { screen, navigation, posted } = await open(RentalQuotaCreate, {
    as: 'joyce',
    params: { currRentalQuota },
  });
  // Stands in for the dialog in which the user picks a contact.
  navigation.modal.mockResolvedValue(store.first(contacts, { name: 'Priya Nathan' }));
  // Holds back the reply with the address until answer is called.
  const answer = await breakServer('slow', /getAddrById/);
  const aMoment = () => new Promise((resolve) => setTimeout(resolve, 200));
  // Not awaited, because it cannot finish while the address is held back. The submission below is
  // kept as a promise for the same reason.
  void screen.gotoSelectCustomerContact(screen.record!);
  await aMoment();
  const sent = screen.submitAndClose();
  await aMoment();
  // The pause before this gives a premature submission time to show up. An empty list means that
  // the form is still waiting for the address.
  expect(posted('rental/doneRentalQuotaAllData')).toEqual([]);
  answer();
  await sent;
  const type = TypeParam.TRANSFADDR_T_RENTAL_QUOTA_CONTACT;
  const site = findAddress(store, { type, owner: currRentalQuota.rentalQuotaId });
  // The name comes from the chosen contact and the country from its address, so finding both shows
  // that nothing was stored half filled.
  expect(site).toMatchObject({ contact: 'Priya Nathan', country: 'SG' });
});
