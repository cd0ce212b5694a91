/*
 * Asks the "mny/" actions about money transactions and has each reply read by the reader that is
 * passed along with the action's path. Criteria and single records go through `fields`, which
 * takes only the listed names and puts them under a prefix such as "mnyTrans", while the save,
 * done and cancel calls of a form pass the caller's params on unchanged. Other expense and other
 * income have matching sets of methods that differ only in the action they ask, so a change to one
 * set usually belongs in the other too. The methods are arrow properties, so they keep `this` when
 * they are handed over as callbacks.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asOutcome, asRecord } from '@app/core/util/readers';
import { Inv } from '../entity/inv';
import { MnyTrans } from '../entity/mny-trans';
import { MnyTransDet } from '../entity/mny-trans-det';
import { MnyTransOther } from '../entity/mny-trans-other';

/**
 * Kept apart from `PAGING` because the counts send these criteria alone. `satisfies` makes the
 * compiler reject a name that `MnyTrans` lacks, yet keeps the literal names as the array's type.
 */
const QUERY_FIELDS = [
  'ref',
  'custRef',
  'frId',
  'toId',
  'type',
  'transType',
  'stat',
  'bankStat',
  'keywords',
  'frDate',
  'toDate',
] satisfies (keyof MnyTrans)[];
/**
 * Shared by both lists of lines; `getMnyTransDetList` adds 'type' to it.
 */
const LINE_CRITERIA = [
  'mnyTransId',
  'mnyTransRef',
  'mnyTransCustRef',
  'invId',
  'invRef',
] satisfies (keyof MnyTransDet)[];

/** What a list of money transactions is asked for by. */
export const MNY_TRANS_QUERY = [...QUERY_FIELDS, ...PAGING];

/** Payments and receipts, other income and other expense. */
@Injectable({ providedIn: 'root' })
export class MnyTransService extends ActionService {
  /** A new payment to a company. */
  gotoMnyTransPayment = (toId: Id) =>
    this.ask('mny/gotoMnyTransPayment.action', asRecord(MnyTrans), { 'mnyTrans.toId': toId });

  /** A new receipt from a company. */
  gotoMnyTransReceiving = (frId: Id) =>
    this.ask('mny/gotoMnyTransReceiving.action', asRecord(MnyTrans), { 'mnyTrans.frId': frId });

  /** A new payment; whom it goes to is chosen later. */
  gotoMnyTransPaymentWithoutPayee = () =>
    this.ask('mny/gotoMnyTransPaymentWithoutPayee.action', asRecord(MnyTrans));

  /** A new receipt; who pays is chosen later. */
  gotoMnyTransReceivingWithoutPayer = () =>
    this.ask('mny/gotoMnyTransReceivingWithoutPayer.action', asRecord(MnyTrans));

  /** A payment or receipt, for its form. */
  getMnyTransEntToEntById = (mnyTransId: Id) =>
    this.ask('mny/getMnyTransEntToEntById.action', asRecord(MnyTrans), { mnyTransId });
  /**
   * Sends the id as plain "mnyTransId", whereas the gotoEdit calls below send it as
   * "mnyTrans.mnyTransId"; the two forms are not interchangeable.
   */
  getMnyTransById = (mnyTransId: Id) =>
    this.ask('mny/getMnyTransById.action', asRecord(MnyTrans), { mnyTransId });

  /**
   * Asks the same action as `getMnyTransList` but leaves out `mnyTransId`, so an id that is set on
   * the criteria has no effect on the search.
   */
  searchMnyTransList = (mnyTrans: MnyTrans) =>
    this.ask(
      'mny/getMnyTransList.action',
      asList(MnyTrans),
      fields('mnyTrans', mnyTrans, MNY_TRANS_QUERY),
    );

  /**
   * Also sends `mnyTransId`, which `MNY_TRANS_QUERY` does not contain, so that the list can be
   * narrowed to one transaction.
   */
  getMnyTransList = (mnyTrans: MnyTrans) =>
    this.ask(
      'mny/getMnyTransList.action',
      asList(MnyTrans),
      fields('mnyTrans', mnyTrans, ['mnyTransId', ...MNY_TRANS_QUERY]),
    );

  /**
   * The reply is read as an outcome and not as a `MnyTrans`, so the transaction itself has to be
   * loaded with one of the getters.
   */
  gotoEditMnyTransPayment = (mnyTransId: Id) =>
    this.ask('mny/gotoEditMnyTransPayment.action', asOutcome, {
      'mnyTrans.mnyTransId': mnyTransId,
    });

  gotoEditPaymentReceiving = (mnyTransId: Id) =>
    this.ask('mny/gotoEditPaymentReceiving.action', asOutcome, {
      'mnyTrans.mnyTransId': mnyTransId,
    });

  /**
   * No field list filters the params here, so the caller must build the complete set with the
   * prefixed names that the action expects.
   */
  savePaymentAllData = (params: Params) =>
    this.ask('mny/savePaymentAllData.action', asMessage, params);

  /** Submits a payment or receipt, which settles its invoices in full. */
  donePaymentAllData = (params: Params) =>
    this.ask('mny/donePaymentAllData.action', asMessage, params);
  /**
   * Takes the params of a whole form; `cancelMnyTransList` needs no more than ids.
   */
  cancelPaymentAllData = (params: Params) =>
    this.ask('mny/cancelPaymentAllData.action', asMessage, params);
  cancelMnyTransList = (mnyTransIdList: Ids) =>
    this.ask('mny/cancelMnyTransList.action', asMessage, { mnyTransIdList });
  /**
   * The action's name ends in "ByStat" and the method's does not, so look for the action's name
   * when tracing the call. The same holds for the other two deletions in this class.
   */
  deleteMnyTransList = (mnyTransIdList: Ids) =>
    this.ask('mny/deleteMnyTransListByStat.action', asMessage, { mnyTransIdList });

  /** Pays or receives one invoice, in full or in part. */
  payInvByMnyTrans = (mnyTrans: MnyTrans, { invId }: Inv) =>
    this.ask('mny/payInvByMnyTrans.action', asMessage, {
      ...fields('mnyTrans', mnyTrans, [
        'stmtId',
        'mny',
        'payType',
        'transDate',
        'val1',
        'val2',
        'rmk',
      ]),
      'inv.invId': invId,
    });

  /**
   * Unlike `getMnyTransDetList`, this does not send the line's `type`, so setting it does not
   * narrow the result.
   */
  getMnyTransDetListWithInv = (line: MnyTransDet) =>
    this.ask(
      'mny/getMnyTransDetListWithInv.action',
      asList(MnyTransDet),
      fields('mnyTransDet', line, [...LINE_CRITERIA, ...PAGING]),
    );

  // Other income and other expense

  getMnyTransDetList = (line: MnyTransDet) =>
    this.ask(
      'mny/getMnyTransDetList.action',
      asList(MnyTransDet),
      fields('mnyTransDet', line, [...LINE_CRITERIA, 'type', ...PAGING]),
    );

  /**
   * The criteria are a `MnyTrans`, but the rows are read as `MnyTransOther`.
   */
  getOtherExpenseMnyTransList = (mnyTrans: MnyTrans) =>
    this.ask(
      'mny/getOtherExpenseMnyTransList.action',
      asList(MnyTransOther),
      fields('mnyTrans', mnyTrans, ['mnyTransId', ...MNY_TRANS_QUERY]),
    );

  /**
   * Sends the criteria of the list without `PAGING`, because a total must not depend on the page
   * that is shown. Keep both field lists in step, or the total no longer fits the rows.
   */
  getOtherExpenseMnyTransListCount = (mnyTrans: MnyTrans) =>
    this.ask(
      'mny/getOtherExpenseMnyTransListCount.action',
      asNumber,
      fields('mnyTrans', mnyTrans, ['mnyTransId', ...QUERY_FIELDS]),
    );

  /**
   * The reply is read as a `MnyTrans` and not as a message, so the caller gets a record to go on
   * with.
   */
  createDefaultOtherExpenseMnyTrans = (params: Params) =>
    this.ask('mny/createDefaultOtherExpenseMnyTrans.action', asRecord(MnyTrans), params);
  saveOtherExpenseAllData = (params: Params) =>
    this.ask('mny/saveOtherExpenseAllData.action', asMessage, params);
  doneOtherExpenseAllData = (params: Params) =>
    this.ask('mny/doneOtherExpenseAllData.action', asMessage, params);
  cancelOtherExpenseAllData = (params: Params) =>
    this.ask('mny/cancelOtherExpenseAllData.action', asMessage, params);
  cancelOtherExpenseMnyTransList = (mnyTransIdList: Ids) =>
    this.ask('mny/cancelOtherExpenseMnyTransList.action', asMessage, { mnyTransIdList });
  deleteOtherExpenseMnyTransList = (mnyTransIdList: Ids) =>
    this.ask('mny/deleteOtherExpenseMnyTransListByStat.action', asMessage, { mnyTransIdList });

  /**
   * Sends the same criteria as the expense list; only the action decides which of the two kinds is
   * returned.
   */
  getOtherIncomeMnyTransList = (mnyTrans: MnyTrans) =>
    this.ask(
      'mny/getOtherIncomeMnyTransList.action',
      asList(MnyTransOther),
      fields('mnyTrans', mnyTrans, ['mnyTransId', ...MNY_TRANS_QUERY]),
    );

  /**
   * As with expenses, a criterion that is added to the list must be added here as well.
   */
  getOtherIncomeMnyTransListCount = (mnyTrans: MnyTrans) =>
    this.ask(
      'mny/getOtherIncomeMnyTransListCount.action',
      asNumber,
      fields('mnyTrans', mnyTrans, ['mnyTransId', ...QUERY_FIELDS]),
    );

  createDefaultOtherIncomeMnyTrans = (params: Params) =>
    this.ask('mny/createDefaultOtherIncomeMnyTrans.action', asRecord(MnyTrans), params);
  saveOtherIncomeAllData = (params: Params) =>
    this.ask('mny/saveOtherIncomeAllData.action', asMessage, params);
  doneOtherIncomeAllData = (params: Params) =>
    this.ask('mny/doneOtherIncomeAllData.action', asMessage, params);
  cancelOtherIncomeAllData = (params: Params) =>
    this.ask('mny/cancelOtherIncomeAllData.action', asMessage, params);
  cancelOtherIncomeMnyTransList = (mnyTransIdList: Ids) =>
    this.ask('mny/cancelOtherIncomeMnyTransList.action', asMessage, { mnyTransIdList });
  deleteOtherIncomeMnyTransList = (mnyTransIdList: Ids) =>
    this.ask('mny/deleteOtherIncomeMnyTransListByStat.action', asMessage, { mnyTransIdList });
}
