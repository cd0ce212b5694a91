/*
 * Takes expenses and incomes without an invoice from a blank draft through saving to submission,
 * and lists them. Each action brings its `OtherSide`, which sets the `transType`, the company's
 * place among the parties and the pay items allowed. Saving and submitting both go through
 * `storeForm`, which writes the record, its one line and the memo. The check for completeness
 * comes after that, because it reads the pay item back from the store.
 */
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { homeCurr } from '@server/areas/company/profile';
import { members } from '@server/areas/partners/tables';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { findPage } from '@server/channel/standard-actions';
import { nameOfUser } from '@server/channel/users';
import { createDocument, editDocument, submitDocument } from '@server/documents/changes';
import { savePostedMemo } from '@server/documents/memo';
import { cancelListed, deleteListed, Parties, partiesOf } from './drafts';
import { EXPENSE, INCOME, OtherSide, payItemOf } from './other-sides';
import { isSubmitted } from './payments';
import { Payment, paymentLines, payItms, payments } from './tables';

const { COMMON_CREATING, COMMON_ACTIVE, MNY_CREATE } = StatusParam;

/**
 * Expenses and incomes without an invoice. Only the action tells which of the two is meant: clients
 * post the company as the payer of both, and list both under the expense's `transType`.
 */
export const otherActions: Area = {
  ...requireRight([EXPENSE.right], {
    getOtherExpenseMnyTransList: listOf(EXPENSE),
    createDefaultOtherExpenseMnyTrans: (call) => createDraft(call, EXPENSE),
    saveOtherExpenseAllData: (call) => save(call, EXPENSE),
    doneOtherExpenseAllData: (call) => submit(call, EXPENSE),
    cancelOtherExpenseMnyTransList: cancelListed,
    deleteOtherExpenseMnyTransListByStat: deleteListed,
  }),
  ...requireRight([INCOME.right], {
    getOtherIncomeMnyTransList: listOf(INCOME),
    createDefaultOtherIncomeMnyTrans: (call) => createDraft(call, INCOME),
    saveOtherIncomeAllData: (call) => save(call, INCOME),
    doneOtherIncomeAllData: (call) => submit(call, INCOME),
    cancelOtherIncomeMnyTransList: cancelListed,
    deleteOtherIncomeMnyTransListByStat: deleteListed,
  }),
};

function listOf({ transType, companyId }: OtherSide): Action {
  return (call) => {
    // The computed key must come last. For an income the result is `frId: undefined` and `toId:
    // owner`, which drops the payer that clients post; for an expense the owner replaces the
    // undefined `frId`.
    const side = { transType, frId: undefined, [companyId]: call.owner };
    return {
      MnyTransOther: findPage(call, payments, side).map((row) => ({
        ...row,
        otherMnyTypeName: payItemOf(call.store, row)?.name,
      })),
    };
  };
}

/**
 * Partner 0 leaves the other side open until the form names a customer.
 */
function createDraft(call: Call, side: OtherSide): Payment {
  const { store, user: userId } = call;
  return createDocument(call, payments, {
    ...partiesWith(call, side, 0),
    type: TypeParam.MNYTRANS_T_EE,
    transType: side.transType,
    curr: homeCurr(store),
    toCurrRate: 1,
    transDate: today(),
    crtDate: today(),
    userId,
    userName: nameOfUser(store, userId),
    stat: COMMON_CREATING,
  });
}

function save(call: Call, side: OtherSide): string {
  editDocument(call, payments, call.id(payments), (stored) => {
    // `stored` still has the status from before this save and decides whether gaps are allowed,
    // while the check itself looks at the merged `edited`.
    const edited = storeForm(call, side, stored);
    if (isSubmitted(stored)) checkComplete(call, edited);
  });
  return 'Save successfully';
}

function submit(call: Call, side: OtherSide): string {
  submitDocument(call, payments, call.id(payments), (stored) => {
    // Stores before it checks, since `payItemOf` finds the pay item through the stored line. The
    // status changes only if nothing was refused.
    checkComplete(call, storeForm(call, side, stored));
    call.store.update(payments, stored.mnyTransId, { stat: MNY_CREATE });
  });
  return 'Submitted';
}

/** Refuses what only a draft may leave out. */
function checkComplete({ store }: Call, record: Payment): void {
  if (!payItemOf(store, record)) refuse('Please select a type');
  if (!record.mny) refuse('Please enter the amount');
  if (!record.text2.trim()) refuse('Please enter the department');
}

function storeForm(call: Call, side: OtherSide, draft: Payment): Payment {
  const { mnyTransId, transType } = draft;
  // Without this, the right to expenses would also open an income whose id is posted here, and the
  // reverse.
  if (transType !== side.transType) notFound(payments);
  // Posted fields win and the others keep their stored value: with 40 stored and 35 posted, `mny`
  // becomes 35. Only the fields named here are taken, so a posted `stat` has no effect.
  const { custRef, crtDate, mny, mnyUse, text1, text2, rmk } = {
    ...draft,
    ...call.record(payments),
  };
  // Unlike the amount and the department, the reference and the date are required even of a draft.
  if (!custRef.trim()) refuse('Please enter the reference');
  if (!crtDate) refuse('Please select the date');
  // The form's one date serves as both `crtDate` and `transDate`.
  const edited = {
    ...draft,
    ...postedParties(call, side, draft),
    custRef,
    crtDate,
    transDate: crtDate,
    mny: cents(mny),
    mnyUse: cents(mnyUse),
    text1,
    text2,
    rmk,
  };
  call.store.update(payments, mnyTransId, edited);
  // Needs the edited record, not the draft, so that the line's amount follows the new `mny`.
  storePayItem(call, side, edited);
  savePostedMemo(call, { type: TypeParam.RMK_T_MNY, owner: mnyTransId }, 'mnyRmk');
  return edited;
}

/** Nothing, unless the form's `toId` names a newly chosen customer. */
function postedParties(call: Call, side: OtherSide, draft: Payment): Partial<Parties> {
  const entId = call.number('mnyTrans.toId');
  // An income's form posts the company itself until a customer is chosen.
  if ([0, draft.frId, draft.toId].includes(entId)) return {};
  // The id must belong to an active customer; a supplier's is refused.
  const customer = { entId, cust: SystemParam.RS_YES, stat: COMMON_ACTIVE };
  if (!call.store.count(members, customer)) refuse('Something that you selected does not exist');
  return partiesWith(call, side, entId);
}

/** Writes the record's one line. A form that names no pay item leaves the stored one. */
function storePayItem(call: Call, { categories }: OtherSide, record: Payment): void {
  const { store } = call;
  const { mnyTransId, mny: mnyInv } = record;
  // A posted 0 falls back to the stored item, which is then checked like a new one, so an item
  // that is no longer active is refused.
  const invId = call.number('mnyTransDet.invId') || payItemOf(store, record)?.payItmId;
  // A draft may stay without a line; `checkComplete` refuses that on submission.
  if (!invId) return;
  const offered = { payItmId: invId, catgyType: categories, stat: COMMON_ACTIVE };
  if (!store.count(payItms, offered)) refuse('Please select a type');
  const line = { invId, mnyInv, type: TypeParam.MNYTRANSDET_T_PAYITM };
  // Matching by `mnyTransId` makes a repeated save update the line instead of adding a second one.
  store.upsert(paymentLines, { mnyTransId }, line);
}

/**
 * With owner 1 and partner 7, an expense goes from 1 to 7 and an income from 7 to 1.
 */
function partiesWith(call: Call, side: OtherSide, partner: number): Parties {
  return side.companyId === 'frId'
    ? partiesOf(call, call.owner, partner)
    : partiesOf(call, partner, call.owner);
}
