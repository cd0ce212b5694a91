import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord, asText } from '@app/core/util/readers';
import { Stmt } from '../entity/stmt';

const ALL_LEVELS = { 'stmt.parId': -1, 'stmt.levl': -1 };
const IN_ORDER = { ...ALL_LEVELS, 'stmt.ordering': 'stmt.ord ASC' };

/** The chart of accounts: all of it, or the accounts offered for one purpose. */
@Injectable({ providedIn: 'root' })
export class ChartOfAccountService {
  private readonly _requestService = inject(RequestService);

  createChartOfAccount(): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/createChartOfAccountForCust.action',
      read: asMessage,
    });
  }

  updateChartOfAccount(): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/updateChartOfAccountForCust.action',
      read: asMessage,
    });
  }

  disableChartOfAccount(stmtIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/disableChartOfAccountForCustList.action',
      params: { stmtIdList },
      read: asMessage,
    });
  }

  enableChartOfAccount(stmtIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/enableChartOfAccountForCustList.action',
      params: { stmtIdList },
      read: asMessage,
    });
  }

  deleteChartOfAccount(stmtIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/deleteChartOfAccountForCustListByStat.action',
      params: { stmtIdList },
      read: asMessage,
    });
  }

  resetChartOfAccount(): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/resetChartOfAccountForCust.action',
      read: asMessage,
    });
  }

  getChartOfAccountById(stmtId: Id): Reply<Stmt> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountById.action',
      params: { stmtId },
      read: asRecord(Stmt),
    });
  }

  autoRetrieveChartOfAccountCode(parId: Id): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'report/autoRetrieveChartOfAccountCode.action',
      params: { 'stmt.parId': parId },
      read: asText,
    });
  }

  calculateChartOfAccountBalance(): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'report/calculateChartOfAccountBalance.action',
      read: asMessage,
    });
  }

  getChartOfAccountList(stmt: Partial<Stmt>): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustListByAttrOrdering.action',
      params: fields('stmt', stmt, ['owner', 'catgyId', 'code', 'kind', 'stat', ...PAGING]),
      read: asList(Stmt),
    });
  }

  getChartOfAccountListByAttrOrdering(stmt: Partial<Stmt>): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustListByAttrOrdering.action',
      params: fields('stmt', stmt, ['owner', 'catgyVal', 'code', 'type', 'stat', 'ordering']),
      read: asList(Stmt),
    });
  }

  getChartOfAccountListForPayment(): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustPaymentList.action',
      params: ALL_LEVELS,
      read: asList(Stmt),
    });
  }

  getChartOfAccountListForProdPurchase(): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustProdPurchase.action',
      params: ALL_LEVELS,
      read: asList(Stmt),
    });
  }

  getChartOfAccountListForProdSales(): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustProdSales.action',
      params: ALL_LEVELS,
      read: asList(Stmt),
    });
  }

  getChartOfAccountListForProdInvt(): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustProdInvt.action',
      params: ALL_LEVELS,
      read: asList(Stmt),
    });
  }

  getChartOfAccountListForDebit(): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustDebit.action',
      params: IN_ORDER,
      read: asList(Stmt),
    });
  }

  getChartOfAccountListForCredit(): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustCredit.action',
      params: IN_ORDER,
      read: asList(Stmt),
    });
  }

  getChartOfAccountForCustAssetDepreciated(): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustAssetDepreciated.action',
      params: IN_ORDER,
      read: asList(Stmt),
    });
  }

  getChartOfAccountForCustAssetCost(): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustAssetCost.action',
      params: IN_ORDER,
      read: asList(Stmt),
    });
  }

  getChartOfAccountForCustPayItmList(): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustPayItmList.action',
      params: IN_ORDER,
      read: asList(Stmt),
    });
  }

  getChartOfAccountForCustClaimList(): Reply<Stmt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustClaimList.action',
      params: IN_ORDER,
      read: asList(Stmt),
    });
  }
}
