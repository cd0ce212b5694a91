/*
 * Maintains the chart of accounts and fetches the lists of accounts from which the screens choose.
 * Creating, updating, resetting and recalculating send no parameters, so a caller cannot limit
 * them to some accounts; enabling, disabling and deleting take ids. Two general lists filter by
 * the caller's criteria, while the lists for one purpose take no arguments and leave the choice of
 * accounts to their action.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord, asText } from '@app/core/util/readers';
import { Stmt } from '../entity/stmt';

/**
 * On an account, a `parId` of 0 means the top level, so 0 here could be taken for a wish for
 * top-level accounts only; -1 is no account's parent. All ten lists for one purpose send this
 * pair, directly or through IN_ORDER.
 */
const ALL_LEVELS = { 'stmt.parId': -1, 'stmt.levl': -1 };
/**
 * Adds a sort by `ord`. The lists that send ALL_LEVELS by itself name no order, so their callers
 * should not count on one.
 */
const IN_ORDER = { ...ALL_LEVELS, 'stmt.ordering': 'stmt.ord ASC' };

/** The chart of accounts: all of it, or the accounts offered for one purpose. */
@Injectable({ providedIn: 'root' })
export class ChartOfAccountService extends ActionService {
  createChartOfAccount = () => this.ask('report/createChartOfAccountForCust.action', asMessage);
  updateChartOfAccount = () => this.ask('report/updateChartOfAccountForCust.action', asMessage);
  disableChartOfAccount = (stmtIdList: Ids) =>
    this.ask('report/disableChartOfAccountForCustList.action', asMessage, { stmtIdList });
  enableChartOfAccount = (stmtIdList: Ids) =>
    this.ask('report/enableChartOfAccountForCustList.action', asMessage, { stmtIdList });
  deleteChartOfAccount = (stmtIdList: Ids) =>
    this.ask('report/deleteChartOfAccountForCustListByStat.action', asMessage, { stmtIdList });
  resetChartOfAccount = () => this.ask('report/resetChartOfAccountForCust.action', asMessage);
  getChartOfAccountById = (stmtId: Id) =>
    this.ask('report/getChartOfAccountById.action', asRecord(Stmt), { stmtId });
  /**
   * Asks for a code for a new account below `parId`, where 0 stands for the top level. The answer
   * is read as text because `Stmt.code` is a string.
   */
  autoRetrieveChartOfAccountCode = (parId: Id) =>
    this.ask('report/autoRetrieveChartOfAccountCode.action', asText, { 'stmt.parId': parId });
  calculateChartOfAccountBalance = () =>
    this.ask('report/calculateChartOfAccountBalance.action', asMessage);

  /**
   * Sends the paging fields, and filters by `catgyId` and `kind`. It shares its action with
   * getChartOfAccountListByAttrOrdering, but the criteria are not the same.
   */
  getChartOfAccountList = (stmt: Partial<Stmt>) =>
    this.ask(
      'report/getChartOfAccountForCustListByAttrOrdering.action',
      asList(Stmt),
      fields('stmt', stmt, ['owner', 'catgyId', 'code', 'kind', 'stat', ...PAGING]),
    );

  /**
   * Filters by `catgyVal` and `type` instead of `catgyId` and `kind`, and lets the caller set
   * `ordering`. A criterion that only the other method lists is dropped without an error.
   */
  getChartOfAccountListByAttrOrdering = (stmt: Partial<Stmt>) =>
    this.ask(
      'report/getChartOfAccountForCustListByAttrOrdering.action',
      asList(Stmt),
      fields('stmt', stmt, ['owner', 'catgyVal', 'code', 'type', 'stat', 'ordering']),
    );

  getChartOfAccountListForPayment = () =>
    this.ask('report/getChartOfAccountForCustPaymentList.action', asList(Stmt), ALL_LEVELS);
  getChartOfAccountListForProdPurchase = () =>
    this.ask('report/getChartOfAccountForCustProdPurchase.action', asList(Stmt), ALL_LEVELS);
  getChartOfAccountListForProdSales = () =>
    this.ask('report/getChartOfAccountForCustProdSales.action', asList(Stmt), ALL_LEVELS);
  getChartOfAccountListForProdInvt = () =>
    this.ask('report/getChartOfAccountForCustProdInvt.action', asList(Stmt), ALL_LEVELS);
  getChartOfAccountListForDebit = () =>
    this.ask('report/getChartOfAccountForCustDebit.action', asList(Stmt), IN_ORDER);
  getChartOfAccountListForCredit = () =>
    this.ask('report/getChartOfAccountForCustCredit.action', asList(Stmt), IN_ORDER);
  getChartOfAccountForCustAssetDepreciated = () =>
    this.ask('report/getChartOfAccountForCustAssetDepreciated.action', asList(Stmt), IN_ORDER);
  getChartOfAccountForCustAssetCost = () =>
    this.ask('report/getChartOfAccountForCustAssetCost.action', asList(Stmt), IN_ORDER);
  getChartOfAccountForCustPayItmList = () =>
    this.ask('report/getChartOfAccountForCustPayItmList.action', asList(Stmt), IN_ORDER);
  getChartOfAccountForCustClaimList = () =>
    this.ask('report/getChartOfAccountForCustClaimList.action', asList(Stmt), IN_ORDER);
}
