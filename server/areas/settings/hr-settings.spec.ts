/*
 * Drives the settings and payroll actions as one demo user and checks the refusals as well as the
 * rows that remain. The user and the store are opened once for the whole file, so what a test
 * changes stays for the tests after it. The refused creations start from a form in `ACCEPTED` and
 * spoil one slot. The other tests read a stored row first and post changes against it.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { PayItm } from '@app/crm/entity/pay-itm';
import { claims } from '@server/areas/claims/tables';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { payItms } from '@server/areas/payments/tables';
import { openDemo } from '@server/testing/demo';
import { SettingsList, systemInfos } from './tables';

const [mei] = openDemo().users('mei');
/**
 * Products of the ledger such as this account exist, yet a claim type or a pay item can't be
 * booked to it, which makes it a good wrong choice below.
 */
const receivable = findAccount(mei.store, Account.RECEIVABLE).stmtId;

/**
 * Apart from the fault that is put in, each form has to pass every check, or a test could meet
 * another refusal than the one it names.
 */
const ACCEPTED = {
  LeveType: { val1: 6, text1: 'Maternity', val2: 12, val3: 112 },
  ClaimType: { val1: 7, text1: 'Courses', val2: 2 },
  WorkSchedule: { text4: 'Early', text3: '6,', text1: '06:00', text2: '12:00', val1: 6, float1: 2 },
};

it.each([
  ['LeveType', { text1: ' ' }, 'Please enter the name'],
  ['LeveType', { val1: undefined }, 'Please select a type'],
  ['LeveType', { val1: 1 }, 'already has this type'],
  ['LeveType', { val2: 1.5 }, 'is not a whole number'],
  ['LeveType', { val3: -1 }, 'can not be negative'],
  ['ClaimType', { val2: 3 }, 'does not exist'],
  ['ClaimType', { ext3: receivable }, 'does not exist'],
  ['WorkSchedule', { text4: undefined }, 'Please enter the name'],
  ['WorkSchedule', { text2: '24:00' }, 'Please enter the start time and the end time'],
  ['WorkSchedule', { text2: '05:00' }, 'The end time must be after the start time'],
  ['WorkSchedule', { text3: '8,' }, 'does not exist'],
  ['WorkSchedule', { val1: 0 }, 'Please enter the work hours'],
  ['WorkSchedule', { float1: '' }, 'Please enter the overtime multiple'],
  ['WorkSchedule', { ext3: 'ten' }, 'is not a number'],
] as const)('refuses a %s with %o', (list, fault, sentence) => {
  // The fault is spread last so that it wins. An `undefined` in it also replaces the accepted
  // value, which is how a missing slot is posted.
  const systemInfo = { ...ACCEPTED[list], ...fault };
  // `toThrow` looks for part of the message, so 'already has this type' also matches a sentence
  // that begins with the name of the other type.
  expect(() => mei.do(`system/createCompany${list}`, { systemInfo })).toThrow(sentence);
});

it('checks an update by the list of its row, and keeps the slots that it leaves out', () => {
  const stored = mei.store.first(systemInfos, { list: 'workSchedule' })!;
  const update = (changes: object) =>
    mei.do('system/updateSystemInfo', {
      systemInfo: { systemInfoId: stored.systemInfoId, ...changes },
    });
  // Only the start is posted. It is refused because the stored end, 18:00, is merged in before the
  // check.
  expect(() => update({ text1: '19:00' })).toThrow('The end time must be after the start time');
  update({ text1: '08:30' });
  expect(mei.store.get(systemInfos, stored.systemInfoId)).toEqual({ ...stored, text1: '08:30' });
});

it('changes the kind of a leave type or claim type only until it is used', () => {
  const change = (list: SettingsList, from: number, to: number) => {
    const { systemInfoId, text1 } = mei.store.first(systemInfos, { list, val1: String(from) })!;
    mei.do('system/updateSystemInfo', { systemInfo: { systemInfoId, val1: to, text1 } });
  };
  const sentence = 'The type can no longer be changed';
  // The demo's records already use leave kind 1, but not kind 4, which may therefore become 9.
  expect(() => change('leaveType', 1, 9)).toThrow(sentence);
  change('leaveType', 4, 9);
  mei.store.insert(claims, { type: 1, stat: StatusParam.COMMON_CREATE });
  expect(() => change('claimType', 1, 8)).toThrow(sentence);
});

it('books a pay item only to an account that the form offers', () => {
  const { payItmId } = mei.store.first(payItms, { name: 'Bonus' })!;
  const payItm = { payItmId, name: 'Bonus', stmtId: receivable };
  expect(() => mei.do('payroll/updateCustPayItm', { payItm })).toThrow('does not exist');

  // This item keeps its own account and changes only its category, so the refusal shows that the
  // accounts on offer depend on the category.
  const paid = mei.store.first(payItms, { name: 'Wages and claims paid' });
  const asBonus = { ...paid, catgyType: TypeParam.PAYITM_T_ADDITION };
  expect(() => mei.do('payroll/updateCustPayItm', { payItm: asBonus })).toThrow('does not exist');
});

it('lets a company change its items of expense and income, but offers none for a salary', () => {
  const listed = (stat?: number) =>
    (mei.do('payroll/getCustPayItmList', { payItm: { stat } }) as { PayItm: PayItm[] }).PayItm;
  const before = listed();
  // Posting each item back unchanged must pass the account check and alter nothing.
  for (const payItm of before) mei.do('payroll/updateCustPayItm', { payItm });
  expect(listed()).toEqual(before);
  const rent = before.find(({ name }) => name === 'Rent')!;
  expect(listed(StatusParam.COMMON_ACTIVE)).not.toContainEqual(rent);

  const payItm = { ...rent, catgyType: TypeParam.PAYITM_T_INCOME };
  expect(() => mei.do('payroll/updateCustPayItm', { payItm })).toThrow('does not exist');
});
