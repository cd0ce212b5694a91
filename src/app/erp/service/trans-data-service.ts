import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TransProfile } from '@app/core/entity/trans-profile';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { Id } from '@app/core/util/fields';
import { asList, asOptional } from '@app/core/util/readers';
import { PayItm } from '@app/crm/entity/pay-itm';
import { SystemInfo } from '../entity/system-info';

/** A company's business settings: profile, pay modes, currencies, units, points and pay items. */
@Injectable({ providedIn: 'root' })
export class TransDataService {
  private readonly _requestService = inject(RequestService);

  getTransProfileByOwner(owner: number): Reply<TransProfile | null> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getTransProfileByOwner.action',
      params: { owner },
      read: asOptional(TransProfile),
    });
  }

  /** The pay modes of one kind: those of documents, or those of the counter. */
  getCompanyPaymentListByType(company: number, kind: number): Reply<SystemInfo[]> {
    return this.getCompanyPaymentListByAttr(company, kind);
  }

  getCompanyPaymentListByAttr(company: number, kind: number, mode?: number): Reply<SystemInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyPaymentList.action',
      params: { 'systemInfo.ext1': company, 'systemInfo.val3': kind, 'systemInfo.val2': mode },
      read: asList(SystemInfo),
    });
  }

  getCompanyDefaultPaymentList(company: number): Reply<SystemInfo[]> {
    return this.getCompanyPaymentListByType(company, TypeParam.SI_T_PAYMENT_T_PAY);
  }

  getCompanyDefaultPaymentListByAttr(company: number, mode: number): Reply<SystemInfo[]> {
    return this.getCompanyPaymentListByAttr(company, TypeParam.SI_T_PAYMENT_T_PAY, mode);
  }

  getCompanyUnitList(company: number): Reply<SystemInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyUnitList.action',
      params: { 'systemInfo.ext1': company },
      read: asList(SystemInfo),
    });
  }

  getCompanyPaymentCurrList(company: number): Reply<SystemInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyCurrList.action',
      params: {
        'systemInfo.ext1': company,
        'systemInfo.val3': TypeParam.SI_T_CURR_T_PAYMENT,
      },
      read: asList(SystemInfo),
    });
  }

  /** `val1` is the number of points that are worth one unit of money. */
  getPointSetting(company: number): Reply<SystemInfo | null> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getPointSetting.action',
      params: { 'systemInfo.ext1': company },
      read: asOptional(SystemInfo),
    });
  }

  /** The online pay modes that another company accepts. */
  getCompanyOnlinePaymentListByOwner(company: Id): Reply<SystemInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyOnlinePaymentListByOwner.action',
      params: { 'systemInfo.ext1': company },
      read: asList(SystemInfo),
    });
  }

  getExpensePayItmList(): Reply<PayItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getExpensePayItmList.action',
      params: { 'payItm.stat': StatusParam.COMMON_ACTIVE },
      read: asList(PayItm),
    });
  }

  getIncomePayItmList(): Reply<PayItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getIncomePayItmList.action',
      params: { 'payItm.stat': StatusParam.COMMON_ACTIVE },
      read: asList(PayItm),
    });
  }
}
