/*
 * Drives other expenses and incomes through their actions in one demo company and checks the
 * status, the parties and the bookings that result. The users and the store are opened once for
 * all tests, so what one test stores is still there for the next. For this reason `booked` looks
 * at the entries of a single record, not at whole accounts.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { PayItm } from '@app/crm/entity/pay-itm';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { Account } from '@server/areas/ledger/account';
import { members } from '@server/areas/partners/tables';
import { audits } from '@server/documents/tables';
import { balancesOf, checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { writeOther } from '@server/testing/other-money';
import { addPartner } from '@server/testing/payments';
import { payItms, Payment, payments } from './tables';

const { BANK, RENT, INTEREST_RECEIVED, SUNDRY_EXPENSES } = Account;
const { MNY_CREATE, MNY_FINISH, COMMON_ACTIVE } = StatusParam;

const [mei, wei, arun] = openDemo().users('mei', 'wei', 'arun');
const { store, owner } = mei;
const supplier = store.first(members, { cust: SystemParam.RS_NO })!;

/**
 * Narrows the balances to this record's entries on its `crtDate`; an amount booked on another day
 * would not be found.
 */
function booked({ mnyTransId, crtDate: day }: Payment, ...accounts: Account[]): number[] {
  const entry = { type: TypeParam.STMTLOG_T_MNY, owner: mnyTransId, day };
  return balancesOf(store, accounts, entry);
}

// Checking after each test ties an error in the books to the test that made it.
afterEach(() => checkBooks(store));

it("books an expense on its pay item's account and day, until it is cancelled", () => {
  const toId = addPartner(mei);
  const form = { toId, mny: 950, mnyUse: 1000, crtDate: '2025-03-02' };
  // Saving alone books nothing, so the bank stays at 0.
  expect(booked(writeOther(mei, 'saveOtherExpense', 'Rent', form), BANK)).toEqual([0]);

  // Only `mny` is booked: rent gains 950 and the bank loses 950, while the `mnyUse` of 1000 is
  // just stored.
  const rent = writeOther(mei, 'doneOtherExpense', 'Rent', form);
  expect(rent).toMatchObject({ ...form, frId: owner, toName: 'Amber Works', stat: MNY_FINISH });
  expect(booked(rent, RENT, BANK)).toEqual([950, -950]);

  // Once finished, the expense can't be deleted, but cancelling it brings both balances back to 0.
  const listed = { mnyTransIdList: rent.mnyTransId };
  expect(() => mei.do('mny/deleteOtherExpenseMnyTransListByStat', listed)).toThrow('no longer');
  mei.do('mny/cancelOtherExpenseMnyTransList', listed);
  expect(booked(rent, RENT, BANK)).toEqual([0, 0]);

  // This pay item names no account, so its expense of 30 lands on the sundry expenses.
  store.insert(payItms, {
    name: 'Flowers',
    catgyType: TypeParam.PAYITM_T_EXPENSE,
    stat: COMMON_ACTIVE,
  });
  const flowers = writeOther(mei, 'doneOtherExpense', 'Flowers', { mny: 30 });
  expect(booked(flowers, SUNDRY_EXPENSES)).toEqual([30]);
});

it('offers expenses and incomes before what belongs to a salary', () => {
  const offered = (side: string) =>
    (mei.do(`mny/get${side}PayItmList`, {}) as { PayItm: PayItm[] }).PayItm.map((one) => one.name);
  const types = ['Wages and claims paid', 'Wages'];
  // The two types must be among the first four; their order there is left open.
  expect(offered('Expense').slice(0, 4)).toEqual(expect.arrayContaining(types));
  expect(offered('Expense').at(-1)).toBe('Overtime');
  expect(offered('Income').at(-1)).toBe('Salary deduction');
});

it('takes the payee that an income posts for its payer, and keeps them on the next save', () => {
  const customer = addPartner(mei);
  // The form names the customer in `toId`, although the customer is the payer of an income; the
  // stored record must have them in `frId`.
  const draft = writeOther(mei, 'saveOtherIncome', 'Interest', { toId: customer, mny: 12.5 });
  // Posts the company as payer and repeats the stored `toId`. No new customer is named, so the
  // stored parties must survive.
  const mnyTrans = { mnyTransId: draft.mnyTransId, frId: owner, toId: draft.toId };
  // The expense action doesn't find an income, because the record's `transType` is compared first.
  expect(() => mei.do('mny/doneOtherExpenseAllData', { mnyTrans })).toThrow('was not found');

  mei.do('mny/doneOtherIncomeAllData', { mnyTrans });
  expect(store.get(payments, draft.mnyTransId)).toMatchObject({ frId: customer, toId: owner });
  expect(booked(draft, BANK, INTEREST_RECEIVED)).toEqual([12.5, -12.5]);
});

// The last value is what rent shows after the decision, and it also selects which notification is
// expected below.
it.each([
  ['approve', MNY_FINISH, 40],
  ['reject', MNY_CREATE, 0],
])('books what waits for approval by the decision: %s', (decision, stat, amount) => {
  const type = TypeParam.AUDITREL_T_OTHER_EXPENSE;
  // With an approver set for wei, submitting leaves the expense at `MNY_CREATE` and books nothing
  // until mei decides.
  wei.setApprover(type, mei);
  const rent = writeOther(wei, 'doneOtherExpense', 'Rent', { mny: 40, mnyUse: 50 });
  expect([rent.stat, ...booked(rent, RENT)]).toEqual([MNY_CREATE, 0]);

  const { auditId } = store.first(audits, { type, custId: rent.mnyTransId })!;
  mei.do(`audit/${decision}OtherPaymentAudit`, { audit: { auditId, rmk: 'Seen' } });
  expect(store.get(payments, rent.mnyTransId)).toMatchObject({ stat, mnyUse: 50 });
  expect(booked(rent, RENT)).toEqual([amount]);
  const activity = { type: TypeParam.ACTIVITY_T_MNY_OTHER_EXPENSE };
  const todos = () => wei.do('activity/getNotificationActivityList', { activity });
  // An empty list is reported as a refusal, hence the throw after an approval; a rejection leaves
  // wei one notice with the remark.
  if (amount) expect(todos).toThrow('No Data');
  else expect(todos()).toMatchObject({ Activity: [{ custId: rent.mnyTransId, rmk: 'Seen' }] });
});

it('asks anew for a rejected expense once its correction is submitted', () => {
  const type = TypeParam.AUDITREL_T_OTHER_EXPENSE;
  wei.setApprover(type, mei);
  const rent = writeOther(wei, 'doneOtherExpense', 'Rent', { mny: 40 });
  const { mnyTransId } = rent;
  // Looks the step up by its status, so that the second decision finds the new step and not the
  // one already rejected.
  const decide = (decision: string) => {
    const step = { type, custId: mnyTransId, stat: StatusParam.COMMON_CREATE };
    const { auditId } = store.first(audits, step)!;
    mei.do(`audit/${decision}OtherPaymentAudit`, { audit: { auditId } });
  };
  const post = (action: 'save' | 'done', mny: number) =>
    wei.do(`mny/${action}OtherExpenseAllData`, { mnyTrans: { mnyTransId, mny } });

  decide('reject');
  // A rejected expense still counts as submitted, so even `save` demands a complete form.
  expect(() => post('save', 0)).toThrow('Please enter the amount');
  post('save', 35);
  // The save alone must not restart the approval, so this is checked before `done` submits the
  // record again.
  expect(store.get(payments, mnyTransId)!.statAudit).toBe(StatusParam.COMMON_UNACTIVE);
  post('done', 35);
  decide('approve');
  expect(booked(rent, RENT)).toEqual([35]);
  expect(() => post('save', 30)).toThrow('This can no longer be changed');
});

// Each row gives a pay item, changes to an otherwise valid form, and a part of the refusal.
// Interest fails because its category belongs to incomes, and the supplier because the payee must
// be a customer.
it.each<[string, Partial<MnyTrans>, string]>([
  ['none', {}, 'Please select a type'],
  ['Interest', {}, 'Please select a type'],
  ['Rent', { mny: 0 }, 'Please enter the amount'],
  ['Rent', { text2: ' ' }, 'Please enter the department'],
  ['Rent', { custRef: '' }, 'Please enter the reference'],
  ['Rent', { crtDate: '' }, 'Please select the date'],
  ['Rent', { crtDate: '2099-01-01' }, 'in the future'],
  ['Rent', { toId: supplier.entId }, 'does not exist'],
])('refuses an expense on %s with %j', (payItem, form, refusal) => {
  expect(() => writeOther(mei, 'doneOtherExpense', payItem, { mny: 5, ...form })).toThrow(refusal);
});

// `getMnyTransById` itself asks only for a sign-in, so this refusal has to come from the rights of
// the document's kind.
it('hides an expense from those without the right', () => {
  const { mnyTransId } = writeOther(mei, 'doneOtherExpense', 'Rent', { mny: 5 });
  expect(() => arun.do('mny/getMnyTransById', { mnyTransId })).toThrow('right');
});
