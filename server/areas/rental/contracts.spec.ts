/*
 * Tests the life of quotations and contracts through the same actions that the client calls, on
 * demo data opened anew for each test. Joyce drafts and submits, Grace decides the approval steps,
 * and Hafiz serves as operator, engineer and the user without rights. The two draft helpers build
 * on each other: a contract draft is a quotation that was submitted, approved and transferred.
 * Their functions read the store on each call, so a test sees the state after its latest action.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { AlbumImg } from '@app/erp/entity/album-img';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { taxes } from '@server/areas/settings/tables';
import { Call } from '@server/channel/call';
import { users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { getDocument } from '@server/documents/access';
import { activities, albumImgs, audits, transfAddrs } from '@server/documents/tables';
import { openDemo } from '@server/testing/demo';
import { draftServiceOrder, postStep } from '@server/testing/devices';
import { PHOTO } from '@server/testing/uploads';
import { contractPaper } from './agreement-paper';
import { deviceLineOf } from './service-lines';
import {
  Contract,
  ContractLine,
  contractLines,
  contracts,
  devices,
  Quota,
  quotaLines,
  rentalQuotas,
} from './tables';

const { COMMON_CREATING, COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_FINISH } =
  StatusParam;
const NO_RIGHT = 'You do not have the right to do this';

let joyce: DemoUser, grace: DemoUser, hafiz: DemoUser;
beforeEach(() => {
  [joyce, grace, hafiz] = openDemo().users('joyce', 'grace', 'hafiz');
});

/**
 * Picks the newest step, so a test must decide one before it submits another document.
 */
const lastStep = () => joyce.latest(audits);
/**
 * The action name is completed here: "approveRentalQuota" calls audit/approveRentalQuotaAudit.
 */
const decide = (action: string) =>
  grace.do(`audit/${action}Audit`, { audit: { auditId: lastStep().auditId } });

/** A draft for Little Acorn School. */
function draftQuota(machines = ['Colour', 'Mono']) {
  const { store } = joyce;
  const { entId: toId } = store.first(members, { fullName: 'Little Acorn School' })!;
  const { rentalQuotaId } = joyce.do('rental/createRentalQuota', {}) as Quota;
  const { taxId } = store.first(taxes, { type: TypeParam.TAX_T_SALES })!;
  // One line comes to 2 × 100.5 = 201, so the two default machines make 402 before tax. Only black
  // pages get a rate, which leaves the colour pages off the paper.
  for (const prodName of machines) {
    const rates = { qtyProd: 2, mnyRent: 100.5, qtyBlack: 1500, mnyOverBlack: 0.008, taxId };
    joyce.do('rental/createRentalQuotaItm', {
      rentalQuotaItm: { rentalQuotaId, prodName, ...rates },
    });
  }
  // Reads afresh each time; a record kept from before an action would hide its effect.
  return {
    read: () => store.get(rentalQuotas, rentalQuotaId)!,
    // Values in head come last, so a test can override the valid customer or operator with a wrong
    // one.
    post: (action: 'save' | 'done', head = {}) =>
      joyce.do(`rental/${action}RentalQuotaAllData`, {
        rentalQuota: { rentalQuotaId, toId, operator: hafiz.user, ...head },
        contactAddr: { contact: 'Priya', country: 'SG', stName: 'Siglap Drive', level: '02' },
      }),
    transfer: () =>
      joyce.do('rental/transferRentalQuotaAsContract', {
        rentalQuota: { rentalQuotaId },
      }) as Contract,
  };
}

/** A draft with two colour copiers set up under its first machine line. */
function draftContract() {
  const { store } = joyce;
  const quota = draftQuota();
  // The order matters: a transfer is refused until the quotation is approved, and it can't be
  // approved before it is submitted.
  quota.post('done');
  decide('approveRentalQuota');
  const { rentalContractId } = quota.transfer();
  const lines = () => store.find(contractLines, { rentalContractId });
  const { prodId } = store.first(prods, { name: 'Colour Copier A3' })!;
  // The first line is the machine "Colour", copied from the quotation.
  const rentalContractItmIdParId = lines()[0].rentalContractItmId;
  joyce.do('rental/createRentalContractItmProd', {
    rentalContractItm: { rentalContractItmIdParId, prodId, qtyProd: 2 },
  });
  // Two machines were copied, so the product just added is the third line.
  const { rentalContractItmId } = lines()[2];
  return {
    quota,
    rentalContractId,
    lines,
    read: () => store.get(contracts, rentalContractId)!,
    post: (action: 'save' | 'done', head = {}) =>
      joyce.do(`rental/${action}RentalContractAllData`, {
        rentalContract: { rentalContractId, ...head },
      }),
    // The device hangs on the product line unless the test passes another line id, which overrides
    // it.
    install: (action: 'create' | 'update', device: object, contactAddr = {}) =>
      joyce.do(`rental/${action}RentalContractInstallItm`, {
        rentalContractInstallItm: { rentalContractId, rentalContractItmId, ...device },
        contactAddr,
      }),
    remove: () =>
      joyce.do('rental/deleteRentalContractListByStat', { rentalContractIdList: rentalContractId }),
  };
}

it('confirms a quotation once it is approved, and opens it again for a change', () => {
  const quota = draftQuota();
  const state = () => [quota.read().stat, quota.read().statAudit];
  // Saving moves the document's own status on from "creating", but leaves the approval status
  // there until it is submitted.
  quota.post('save');
  // The list has no badge for this approval state.
  expect(state()).toEqual([COMMON_CREATE, COMMON_CREATING]);
  quota.post('done', { auditor: grace.user });
  // The step carries the document's reference in custRef, which is how the approver recognises it.
  expect(lastStep()).toMatchObject({ custRef: quota.read().ref, auditor: grace.user });
  decide('rejectRentalQuota');
  expect(state()).toEqual([COMMON_CREATE, COMMON_UNACTIVE]);
  const todos = joyce.do('activity/getNotificationActivityList', {}) as { Activity: Activity[] };
  // The rejection has to reach the person who drafted the quotation.
  expect(todos.Activity.map(({ ref }) => ref)).toContain(quota.read().ref);
  expect(quota.transfer).toThrow('This has to be approved first');
  quota.post('done');
  decide('approveRentalQuota');
  expect(state()).toEqual([COMMON_ACTIVE, COMMON_ACTIVE]);
  // Any saved change withdraws the approval of a quotation, and both states fall back. A contract
  // behaves differently and stays active.
  quota.post('save', { mnyDeposit: 1 });
  expect(state()).toEqual([COMMON_CREATE, COMMON_CREATING]);
});

it('refuses to submit a quotation that is incomplete or names an auditor without the right', () => {
  const quota = draftQuota();
  // Each case spoils a single field of an otherwise valid form, so the refusal can only come from
  // that field. The second case names the drafter's own company as customer.
  for (const [head, refusal] of [
    [{ toId: 0 }, 'Please select the customer'],
    [{ toId: joyce.owner }, 'Please select the customer'],
    [{ custRef: ' ' }, 'Please enter the reference'],
    [{ billCycle: 0 }, 'Please enter from 1 to'],
    [{ expireDate: '2020-01-01' }, 'The end date is before the start date'],
    [{ auditor: hafiz.user }, 'The auditor does not have the right'],
  ] as const) {
    expect(() => quota.post('done', head)).toThrow(refusal);
  }
  expect(() => draftQuota([]).post('done')).toThrow('Please add an item');
  // A blank name is refused when the line is created, so this draft never gets as far as
  // submission.
  expect(() => draftQuota([' '])).toThrow('Please enter the name');
  const rentalQuota = { rentalQuotaId: quota.read().rentalQuotaId };
  // Both the head and the lines are tried, because the list of lines has to check the rights of
  // its document too.
  expect(() => hafiz.do('rental/getRentalQuotaByAttr', { rentalQuota })).toThrow(NO_RIGHT);
  expect(() => hafiz.do('rental/getRentalQuotaItmList', { rentalQuotaItm: rentalQuota })).toThrow(
    NO_RIGHT,
  );
});

it('submits no quotation without a machine, and leaves no contract without one', () => {
  const quota = draftQuota(['Mono']);
  quota.post('done');
  const { rentalQuotaId } = quota.read();
  const rentalQuotaItmIdList = joyce.store.first(quotaLines, { rentalQuotaId })!.rentalQuotaItmId;
  // A quotation may lose its last line, and submission catches it. A contract refuses the deletion
  // itself, as its form can't add another machine.
  joyce.do('rental/deleteRentalQuotaItmList', { rentalQuotaItmIdList });
  expect(() => quota.post('done')).toThrow('Please add an item');
  const [first, second] = draftContract().lines();
  const remove = ({ rentalContractItmId: rentalContractItmIdList }: ContractLine) =>
    joyce.do('rental/deleteRentalContractItmList', { rentalContractItmIdList });
  // The first machine takes its product along, so the second is then the only line left.
  remove(first);
  expect(() => remove(second)).toThrow('The last machine');
});

it('asks the set approver when it is submitted again, although the step was assigned', () => {
  const { store } = joyce;
  const { roleId, roleList } = store.get(users, joyce.user)!;
  // Gives Hafiz the roles of Joyce, so that the step can be assigned to him.
  store.update(users, hafiz.user, { roleId, roleList });
  const quota = draftQuota();
  quota.post('done', { auditor: grace.user });
  // Only the step moves to Hafiz; the approver that is set stays Grace.
  grace.do('staff/assignAudit', { audit: { auditId: lastStep().auditId, auditor: hafiz.user } });
  const { rentalQuotaId } = quota.read();
  joyce.do('rental/createRentalQuotaItm', {
    rentalQuotaItm: { rentalQuotaId, prodName: 'Plotter', qtyProd: 1 },
  });
  // No auditor is named this time, so the new step has to find the set approver and must not
  // follow the earlier assignment.
  quota.post('done');
  expect(lastStep()).toMatchObject({ auditor: grace.user, stat: COMMON_CREATE });
});

it('makes one contract of a quotation, and another only if the first is deleted', () => {
  const { quota, rentalContractId, read, lines, remove } = draftContract();
  // Customer and operator come over from the quotation, while the start date is the day of the
  // transfer.
  expect(read()).toMatchObject({
    toName: 'Little Acorn School',
    operator: hafiz.user,
    startDate: today(),
    stat: COMMON_CREATING,
  });
  expect(read().custRef).toMatch(/^CT-/);
  // The second line shows that rates below a cent survive the copy and that a copied line is a
  // machine, with parent id 0.
  expect(lines()[1]).toMatchObject({
    prodName: 'Mono',
    mnyOverBlack: 0.008,
    rentalContractItmIdParId: 0,
  });
  // The contact was posted with the quotation and must be found again under the contract's own
  // type and id.
  const transfAddr = {
    transfId: rentalContractId,
    transfType: TypeParam.TRANSFADDR_T_RENTAL_CONTRACT_CONTACT,
  };
  expect(joyce.do('transf/getTransfAddrByAttr', { transfAddr })).toMatchObject({
    contact: 'Priya',
    levl: '02',
  });
  // A finished quotation can neither be transferred nor saved again.
  expect(quota.read().stat).toBe(COMMON_FINISH);
  expect(quota.transfer).toThrow('has become a contract already');
  expect(() => quota.post('save')).toThrow('This can no longer be changed');
  remove();
  // Deleting the contract frees the quotation, and the next transfer makes a new record instead of
  // reviving the old one.
  expect(quota.transfer().rentalContractId).not.toBe(rentalContractId);
});

it('takes over the memo and the photos of its quotation', () => {
  const { RMK_T_RENTAL_CONTRACT, ALBUM_T_RENTAL_QUOTA_ATTACHMENT } = TypeParam;
  const quota = draftQuota();
  const { rentalQuotaId } = quota.read();
  const rmk = { type: TypeParam.RMK_T_RENTAL_QUOTA, owner: rentalQuotaId, rmk1: 'Lift to floor 3' };
  joyce.do('rmk/createRmk', { rmk });
  const album = { albumType: ALBUM_T_RENTAL_QUOTA_ATTACHMENT, albumOwner: rentalQuotaId };
  joyce.do('file/uploadProdTransAttachmentPhoto', album, PHOTO);
  quota.post('done');
  decide('approveRentalQuota');
  const { rentalContractId: owner } = quota.transfer();
  const ofContract = { rmk: { type: RMK_T_RENTAL_CONTRACT, owner } };
  expect(joyce.do('rmk/getRmkByAttr', ofContract)).toMatchObject({ rmk1: 'Lift to floor 3' });

  // After the transfer there are two image records, the quotation's and the contract's. Deleting
  // the second must leave the picture of the first readable.
  const [original, copy] = joyce.store.find(albumImgs, {});
  joyce.do('content/deleteAlbumImgList', { albumImgIdList: copy.albumImgId });
  // Takes the parameters out of the image's address and calls the action with them, as a browser
  // would by loading it. It returns a function so that toThrow can run it.
  const opens =
    ({ imgUrl }: AlbumImg) =>
    () =>
      joyce.do('file/image', Object.fromEntries(new URLSearchParams(imgUrl.split('?')[1])));
  expect(opens(copy)).toThrow('The file was not found');
  expect(opens(original)()).toMatchObject({ type: 'image/gif' });
});

it('installs no more than the contract has, and deletes a line with its products and devices', () => {
  const { rentalContractId, lines, install } = draftContract();
  // The lines are the two machines and then the product; the second machine isn't needed here.
  const [machine, , product] = lines();
  const site = { company: 'Library', contact: 'Priya', country: 'SG', levl: '03', unitNo: '1' };
  // Uses up the full quantity of 2, so one more would make 3 and is refused.
  install('create', { qtyProd: 2 }, site);
  expect(() => install('create', { qtyProd: 1 })).toThrow('More than the');
  // The same limit from the other side: the line can't shrink to 1 while 2 are installed.
  expect(() =>
    joyce.do('rental/updateRentalContractItmProd', {
      rentalContractItm: { ...product, qtyProd: 1 },
    }),
  ).toThrow('More than the');
  // Devices are installed from products, so a machine line is no valid choice.
  expect(() =>
    install('create', { qtyProd: 1, rentalContractItmId: machine.rentalContractItmId }),
  ).toThrow('Please select a product');

  const { rentalContractInstallItmId } = joyce.store.first(devices, { rentalContractId })!;
  // Empty contact fields don't wipe out what is stored. The address still shows level 03, the
  // device's own, and not 02 from the contract's contact.
  install('update', { rentalContractInstallItmId, qtyProd: 1 }, { contact: '', levl: '' });
  const listed = () =>
    joyce.do('rental/getRentalContractInstallItmListWithContact', {
      rentalContractInstallItm: { rentalContractId },
    });
  expect(listed()).toMatchObject({
    RentalContractInstallItm: [
      {
        prodName: 'Colour Copier A3',
        qtyProd: 1,
        contactName: 'Priya',
        contactAddrVal: 'Library, 03-1',
      },
    ],
  });

  // Deleting the machine removes its product and the device under that, though only the machine's
  // id is sent.
  joyce.do('rental/deleteRentalContractItmList', {
    rentalContractItmIdList: machine.rentalContractItmId,
  });
  expect(lines().map(({ prodName }) => prodName)).toEqual(['Mono']);
  expect(listed()).toEqual({ RentalContractInstallItm: [] });
});

it('installs another machine in place of one whose product is replaced, which begins without a past', () => {
  const { rentalContractId, lines, install } = draftContract();
  install('create', { qtyProd: 1, prodBrand: 'Quillstone', prodModel: 'QC-450' });
  const device = () =>
    joyce.do('rental/getRentalContractInstallItmByAttr', {
      rentalContractInstallItm: joyce.store.first(devices, { rentalContractId }),
    });
  // Sets the contract active directly, since approval isn't what this test is about.
  joyce.store.update(contracts, rentalContractId, { stat: COMMON_ACTIVE });
  const { rentalContractInstallItmId } = joyce.store.first(devices, { rentalContractId })!;
  const visit = () => draftServiceOrder(joyce, rentalContractInstallItmId);
  const order = visit();
  // The steps have to run in this order: Joyce assigns the engineer, who accepts and then submits
  // what he found at the machine.
  postStep(joyce, 'assigning', order, { engineer: hafiz.user });
  postStep(hafiz, 'assigned', order);
  postStep(hafiz, 'submit', order, {}, { prodSerialNum: 'S1', prodCode: 'Q1' });
  expect(device()).toMatchObject({ prodSerialNum: 'S1', prodCode: 'Q1' });
  // A later visit starts with the serial number that the earlier one reported.
  expect(deviceLineOf(joyce.store, visit().rentalServiceId)).toMatchObject({ prodSerialNum: 'S1' });

  // Another product on the same line means another machine, so the device takes its name, brand
  // and model but loses the serial number.
  const { prodId } = joyce.store.first(prods, { name: 'Mono Copier A4' })!;
  const other = { prodId, prodBrand: 'Other', prodModel: 'QM-220' };
  joyce.do('rental/updateRentalContractItmProd', {
    rentalContractItm: { ...lines()[2], ...other },
  });
  expect(device()).toMatchObject({ ...other, prodName: 'Mono Copier A4', prodSerialNum: '' });
});

it('keeps an approved contract in force while a change waits for approval', () => {
  const { read, post, remove } = draftContract();
  expect(() => post('done', { endDate: '2020-01-01' })).toThrow('The end date is before');
  // The posted customer 0 has no effect: without a customer the submission would be refused, and
  // here it goes through.
  post('done', { toId: 0 });
  decide('approveRentalContract');
  post('save', { termDays: 7 });
  // Only the approval status falls back. The contract itself stays active, which is also why it
  // can't be deleted.
  expect(read()).toMatchObject({ stat: COMMON_ACTIVE, statAudit: COMMON_CREATING });
  expect(remove).toThrow('This can no longer be changed');
});

it('counts as it was approved until its change is, and gets that back when it is rejected', () => {
  const { rentalContractId, read, post, lines, install } = draftContract();
  const rmk = { type: TypeParam.RMK_T_RENTAL_CONTRACT, owner: rentalContractId };
  install('create', { qtyProd: 1 }, { contact: 'Priya', levl: '03' });
  const { rentalContractInstallItmId } = joyce.store.first(devices, { rentalContractId })!;
  post('done');
  decide('approveRentalContract');
  // Gathers what a rejection has to put back: lines, devices, addresses, memo and a field of the
  // head.
  const content = () => [
    lines(),
    joyce.store.find(devices, { rentalContractId }),
    joyce.store.find(transfAddrs, {}),
    joyce.do('rmk/getRmkByAttr', { rmk }),
    read().termDays,
  ];
  const approved = content();
  const printed = () => {
    const contract = getDocument(joyce.store, contracts, rentalContractId);
    // The count of changes is taken before composing and compared afterwards, so a print that
    // writes to the store fails the test. The empty state means that the paper isn't marked as
    // unapproved.
    const { changes } = joyce.store;
    const { state, lines } = contract.kind.papers![0].compose(joyce.call(), contract);
    // The thread that prints can only read.
    expect([state, joyce.store.changes]).toEqual(['', changes]);
    // Quantity and rent are the second and third columns of the paper.
    return lines.map(([, qty, rent]) => [qty, rent]);
  };
  const [machine, removed] = lines();
  // Touches each kept part once: the memo, a device's contact, a line's rent, a whole line and the
  // head. One that isn't restored shows up in the comparison below.
  const change = () => {
    joyce.do('rmk/createRmk', { rmk: { ...rmk, rmk1: 'Cheaper' } });
    install('update', { rentalContractInstallItmId, qtyProd: 1 }, { contact: 'Hafiz', levl: '01' });
    const rentalContractItm = { ...machine, mnyRent: 1 };
    joyce.do('rental/updateRentalContractItm', { rentalContractItm });
    const rentalContractItmIdList = removed.rentalContractItmId;
    joyce.do('rental/deleteRentalContractItmList', { rentalContractItmIdList });
    post('save', { termDays: 7 });
  };
  const agreed = [
    [2, 100.5],
    [2, 100.5],
  ];
  change();
  // The record already holds the new term of 7 while the paper still shows the agreed rents.
  expect([read().statAudit, read().termDays, printed()]).toEqual([COMMON_CREATING, 7, agreed]);
  post('done');
  expect(printed()).toEqual(agreed);
  decide('rejectRentalContract');
  // The rejection stays visible in the approval status although the content is back to what was
  // approved.
  expect(read()).toMatchObject({ stat: COMMON_ACTIVE, statAudit: COMMON_UNACTIVE });
  expect([...content(), printed()]).toEqual([...approved, agreed]);

  // A second change after the rejection must still find the approved version. The approval status
  // stays rejected until the contract is submitted again.
  change();
  expect([read().statAudit, printed()]).toEqual([COMMON_UNACTIVE, agreed]);
  post('done');
  decide('approveRentalContract');
  // Once approved, the change is what prints: the removed line is gone and the other costs 1.
  expect(printed()).toEqual([[2, 1]]);
});

it('prints the rents with their tax, as the notices show them, and rates below a cent', () => {
  const { rentalContractId, quota, read, post } = draftContract();
  post('done');
  const { store, owner } = joyce;
  // Composing a paper reads only these parts of a call, so a cast object is enough here.
  const call = { store, owner, session: { lang: 'en' } } as Call;
  const { lines, totals } = contractPaper(call, getDocument(store, contracts, rentalContractId));
  // The rate keeps its three decimals, and the product follows directly on the next line, with no
  // line for colour pages between them.
  expect(lines[0][0]).toMatch(/1,500 .* 0\.008\n2 × Colour Copier A3$/);
  // Net 402, tax of 9% 36.18, total 438.18. The product under the machine adds nothing to the sum.
  expect(totals?.map(([, amount]) => amount)).toEqual([402, 36.18, 438.18]);
  // Quotation and contract each leave one notice, and both must show the total with tax.
  const notices = store.find(activities, { ref: [quota.read().ref, read().ref] });
  expect(notices.map(({ curr, mny1 }) => `${curr} ${mny1}`)).toEqual(['SGD 438.18', 'SGD 438.18']);
});

it.each([
  ['en', '1 Month'],
  ['zh_CN', '1 个月'],
])('prints a billing cycle as a length of time in %s', (lang, cycle) => {
  const { store, owner } = joyce;
  const contract = getDocument(store, contracts, draftContract().rentalContractId);
  const { facts } = contractPaper({ store, owner, session: { lang } } as Call, contract);
  // The draft has a billing cycle of 1, and its unit has to follow the language of the session.
  expect(facts.map(([, text]) => text)).toContain(cycle);
});
