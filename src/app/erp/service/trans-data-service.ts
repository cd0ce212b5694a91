import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TransProfile } from '@app/core/entity/trans-profile';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { PayItm } from '@app/crm/entity/pay-itm';
import { SystemInfo } from '../entity/system-info';

type Settings = Reply<{ SystemInfo: SystemInfo[] }>;
type PayItms = Reply<{ PayItm: PayItm[] }>;

/** How a company does business: its profile, pay modes, currencies, units, points and pay items. */
@Injectable({ providedIn: 'root' })
export class TransDataService {
  private readonly _requestService = inject(RequestService);

  getTransProfileByOwner(owner: number): Reply<TransProfile> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getTransProfileByOwner.action',
      params: { owner },
    });
  }

  /** The pay modes of one kind: those of documents, or those of the counter. */
  getCompanyPaymentListByType(company: number, kind: number): Settings {
    return this.getCompanyPaymentListByAttr(company, kind);
  }

  getCompanyPaymentListByAttr(company: number, kind: number, mode?: number): Settings {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyPaymentList.action',
      params: { 'systemInfo.ext1': company, 'systemInfo.val3': kind, 'systemInfo.val2': mode },
    });
  }

  getCompanyDefaultPaymentList(company: number): Settings {
    return this.getCompanyPaymentListByType(company, TypeParam.SI_T_PAYMENT_T_PAY);
  }

  getCompanyDefaultPaymentListByAttr(company: number, mode: number): Settings {
    return this.getCompanyPaymentListByAttr(company, TypeParam.SI_T_PAYMENT_T_PAY, mode);
  }

  getCompanyUnitList(company: number): Settings {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyUnitList.action',
      params: { 'systemInfo.ext1': company },
    });
  }

  getCompanyPaymentCurrList(company: number): Settings {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyCurrList.action',
      params: {
        'systemInfo.ext1': company,
        'systemInfo.val3': TypeParam.SI_T_CURR_T_PAYMENT,
      },
    });
  }

  /** `val1` is the number of points that are worth one unit of money. */
  getPointSetting(company: number): Reply<SystemInfo> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getPointSetting.action',
      params: { 'systemInfo.ext1': company },
    });
  }

  /** How another company can be paid online. */
  getCompanyOnlinePaymentListByOwner(company: number): Settings {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyOnlinePaymentListByOwner.action',
      params: { 'systemInfo.ext1': company },
    });
  }

  getExpensePayItmList(): PayItms {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getExpensePayItmList.action',
      params: { 'payItm.stat': StatusParam.COMMON_ACTIVE },
    });
  }

  getIncomePayItmList(): PayItms {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getIncomePayItmList.action',
      params: { 'payItm.stat': StatusParam.COMMON_ACTIVE },
    });
  }
}
