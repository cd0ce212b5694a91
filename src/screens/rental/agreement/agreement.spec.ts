/*
 * Plays the rental screens against a demo server: a test takes its record from the store or makes
 * one with `joyce.do`, opens a screen with the parameters that navigation would pass, and calls
 * the methods behind its buttons. What comes of it is checked in the store, in the posted
 * parameters or in the rendered text. The user and the store are made once for the file, and
 * opened screens save into that same store, so a record can be looked up after a screen has
 * changed it. Popups are not opened; a test queues what `navigation.modal` is to answer.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { contacts, members } from '@server/areas/partners/tables';
import {
  contractLines,
  contracts,
  devices,
  Quota,
  rentalQuotas,
} from '@server/areas/rental/tables';
import { audits } from '@server/documents/tables';
import { demoUsers, open } from '@testing/open';
import { RentalContractCreate } from '../contract/rental-contract-create';
import { RentalContractDetail } from '../contract/rental-contract-detail';
import { RentalContractInstallItmEdit } from '../contract/rental-contract-install-itm-edit';
import { RentalContractItmEdit } from '../contract/rental-contract-itm-edit';
import { RentalContractMgt } from '../contract/rental-contract-mgt';
import { RentalQuotaCreate } from '../quotation/rental-quota-create';
import { RentalQuotaItmEdit } from '../quotation/rental-quota-itm-edit';
import { RentalAudit } from './rental-audit';

const [joyce] = demoUsers('joyce');
const { store } = joyce;
/**
 * Makes a new quotation at each call, so a test that submits or deletes its draft leaves those of
 * other tests alone.
 */
const draft = () => joyce.do('rental/createRentalQuota', {}) as Quota;
/**
 * Looked up at each call, so a test starts from the contract as it is stored at that moment.
 */
const inForce = () => store.first(contracts, { toName: 'Tanjong Law Chambers' })!;

it('writes a quotation with a machine and a site contact, and has it approved', async () => {
  const currRentalQuota = draft();
  const { rentalQuotaId } = currRentalQuota;
  const line = await open(RentalQuotaItmEdit, { as: 'joyce', params: { currRentalQuota } });
  // The price of 0.008 is looked for further down in the text of the quotation form, where its
  // three decimals must have survived.
  Object.assign(line.screen.record!, { prodName: 'Mono', qtyProd: 2, mnyOverBlack: 0.008 });
  await line.screen.saveAndClose();

  const form = await open(RentalQuotaCreate, { as: 'joyce', params: { currRentalQuota } });
  const { screen, navigation, dialogs } = form;
  // A queued answer serves a single call of `modal`, so it has to be queued before the pick that
  // uses it up.
  navigation.modal.mockResolvedValueOnce(store.first(members, { fullName: 'Seabright Logistics' }));
  await screen.gotoSelectCustomer(screen.record!);
  // This contact has nothing but a name, so the pick must end in the alert.
  navigation.modal.mockResolvedValueOnce({ name: 'Nomad' });
  await screen.gotoSelectCustomerContact(screen.record!);
  expect(dialogs.alert).toHaveBeenCalledWith('This contact has no address');
  navigation.modal.mockResolvedValueOnce(store.first(contacts, { name: 'Marcus Teo' }));
  // Not awaited yet, so that the form can be rendered in the middle of the pick.
  const picked = screen.gotoSelectCustomerContact(screen.record!);
  // A timer fires after the promise callbacks that are already waiting, so the popup's answer can
  // reach the screen before the next line renders it.
  await new Promise((resolve) => setTimeout(resolve));
  // The name is shown while the address is on its way.
  form.fixture.detectChanges();
  await picked;
  await form.waitForReplies();
  expect(form.text()).toMatch(/Marcus Teo.*Region 30 Changi South Lane.*0\.008/);
  await screen.submitAndClose();
  // `toMatchObject` also compares the length of the array, so there must be exactly one such post.
  // The test picks no operator: the form fills in the linked one, or else the user who made the
  // document, here joyce.
  expect(form.posted('rental/doneRentalQuotaAllData')).toMatchObject([
    {
      'rentalQuota.operator': String(joyce.user),
      'contactAddr.contact': 'Marcus Teo',
      'contactAddr.level': '04',
    },
  ]);

  // The highest id belongs to the step that the submission has just added. The quotation must be
  // active once grace has approved that step.
  const { auditId } = store.first(audits, {}, 'auditId DESC')!;
  const params = { auditId, action: SystemParam.RS_YES };
  await (await open(RentalAudit, { as: 'grace', params })).screen.saveAndClose();
  expect(store.get(rentalQuotas, rentalQuotaId)?.stat).toBe(StatusParam.COMMON_ACTIVE);
});

it.each([
  [true, StatusParam.COMMON_DELETE],
  [false, StatusParam.COMMON_CREATING],
])('deletes on Cancel only a draft of this visit (new: %s)', async (isNew, stat) => {
  const currRentalQuota = draft();
  const params = { currRentalQuota, isNew };
  await (await open(RentalQuotaCreate, { as: 'joyce', params })).screen.cancel();
  // The row stays in the store in both cases, and a deleted draft is told by its status.
  expect(store.get(rentalQuotas, currRentalQuota.rentalQuotaId)?.stat).toBe(stat);
});

it('lists a contract, and shows its products and devices given only its id', async () => {
  expect((await open(RentalContractMgt, { as: 'joyce' })).text()).toContain('Tanjong Law Chambers');
  // With nothing but the id passed in, the screen has to read the lines and devices itself.
  const params = { currRentalContract: { rentalContractId: inForce().rentalContractId } };
  const { text } = await open(RentalContractDetail, { as: 'joyce', params });
  // The order counts: the products come first, then the heading of the devices, then the address
  // and the contact with which a device row begins.
  expect(text()).toMatch(
    /Service Content.*QC-450.*installation details.*Maxwell Road.*Evelyn Quek/,
  );
});

it('sends the stored site contact with a device whose contact is not chosen again', async () => {
  const currRentalContract = inForce();
  const { rentalContractId } = currRentalContract;
  const currRentalContractInstallItm = store.first(devices, { rentalContractId });
  const params = { currRentalContract, currRentalContractInstallItm };
  const { screen, posted, dialogs } = await open(RentalContractInstallItmEdit, {
    as: 'joyce',
    params,
  });
  // Nothing is picked or typed before this, so the posted contact has to come from stored data.
  await screen.saveAndClose();
  expect(dialogs.alertError).not.toHaveBeenCalled();
  expect(posted('rental/updateRentalContractInstallItm')).toMatchObject([
    { 'contactAddr.contact': 'Evelyn Quek', 'contactAddr.levl': '12' },
  ]);
});

it('keeps what a colleague has saved since the form of a contract was opened', async () => {
  const currRentalContract = inForce();
  const { rentalContractId } = currRentalContract;
  const { screen } = await open(RentalContractCreate, {
    as: 'joyce',
    params: { currRentalContract },
  });
  // This must come after `open`, so that the form still holds the older values. It stores 14 days
  // and a deposit of 700; the form then saves 7 days, and the result must be 7 and 700. Posting
  // back all that the form had loaded would undo the deposit and the memo.
  joyce.do('rental/saveRentalContractAllData', {
    rentalContract: { rentalContractId, termDays: 14, mnyDeposit: 700 },
    quotaRmk: { rmk1: 'Pays late' },
  });
  screen.record!.agreement.termDays = 7;
  await screen.saveAndClose();
  expect(store.get(contracts, rentalContractId)).toMatchObject({ termDays: 7, mnyDeposit: 700 });
  const memo = { owner: rentalContractId, type: TypeParam.RMK_T_RENTAL_CONTRACT };
  expect(joyce.do('rmk/getRmkByAttr', { rmk: memo })).toMatchObject({ rmk1: 'Pays late' });
});

it.each([
  ['saveAndClose', 'Seabright Logistics'],
  ['submitAndClose', 'Seabright Logistics'],
  ['saveAndClose', 'Little Acorn School'],
] as const)('changes nothing by %s in the unchanged form of a contract', async (button, toName) => {
  const contract = store.first(contracts, { toName })!;
  const params = { currRentalContract: contract };
  const { screen } = await open(RentalContractCreate, { as: 'joyce', params });
  // The `as const` of the table keeps the button names literal, which lets them index the screen
  // with type checking.
  await screen[button]();
  // Compares the whole record, so a status that an idle Submit had changed would fail here too.
  expect(store.get(contracts, contract.rentalContractId)).toEqual(contract);
});

it("changes a contract's machine line, and keeps its other terms", async () => {
  const currRentalContract = inForce();
  const { rentalContractId } = currRentalContract;
  const machine = store.first(contractLines, { rentalContractId })!;
  const params = { currRentalContract, currRentalContractItm: machine };
  const { screen } = await open(RentalContractItmEdit, { as: 'joyce', params });
  screen.record!.qtyBlack = 4321;
  await screen.saveAndClose();
  const { mnyRent, mnyOverBlack, mnyOverColor, qtyColor, taxId } = machine;
  // Apart from the new 4321, the expected values are those of the line found before the edit, so a
  // term lost on the way through the form shows up.
  expect(store.get(contractLines, machine.rentalContractItmId)).toMatchObject({
    qtyBlack: 4321,
    mnyRent,
    mnyOverBlack,
    mnyOverColor,
    qtyColor,
    taxId,
  });
});
