import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { Stmt } from '../entity/stmt';

type Stmts = Reply<{ Stmt: Stmt[] }>;

const ALL_LEVELS = { 'stmt.parId': -1, 'stmt.levl': -1 };
const IN_ORDER = { ...ALL_LEVELS, 'stmt.ordering': 'stmt.ord ASC' };

/** The accounts of the company's books, whole or as one purpose offers them. */
@Injectable({ providedIn: 'root' })
export class ChartOfAccountService {
  private readonly _requestService = inject(RequestService);

  getChartOfAccountListByAttrOrdering(stmt: Partial<Stmt>): Stmts {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustListByAttrOrdering.action',
      params: fields('stmt', stmt, ['owner', 'catgyVal', 'code', 'type', 'stat', 'ordering']),
    });
  }

  getChartOfAccountListForPayment(): Stmts {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustPaymentList.action',
      params: ALL_LEVELS,
    });
  }

  getChartOfAccountListForProdPurchase(): Stmts {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustProdPurchase.action',
      params: ALL_LEVELS,
    });
  }

  getChartOfAccountListForProdSales(): Stmts {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustProdSales.action',
      params: ALL_LEVELS,
    });
  }

  getChartOfAccountListForProdInvt(): Stmts {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustProdInvt.action',
      params: ALL_LEVELS,
    });
  }

  getChartOfAccountListForDebit(): Stmts {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustDebit.action',
      params: IN_ORDER,
    });
  }

  getChartOfAccountListForCredit(): Stmts {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustCredit.action',
      params: IN_ORDER,
    });
  }

  getChartOfAccountForCustAssetDepreciated(): Stmts {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustAssetDepreciated.action',
      params: IN_ORDER,
    });
  }

  getChartOfAccountForCustAssetCost(): Stmts {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustAssetCost.action',
      params: IN_ORDER,
    });
  }

  getChartOfAccountForCustPayItmList(): Stmts {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustPayItmList.action',
      params: IN_ORDER,
    });
  }

  getChartOfAccountForCustClaimList(): Stmts {
    return this._requestService.requestByPostWithToken({
      url: 'report/getChartOfAccountForCustClaimList.action',
      params: IN_ORDER,
    });
  }
}
