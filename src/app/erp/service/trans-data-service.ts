import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TransProfile } from '@app/core/entity/trans-profile';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { Params } from '@app/core/util/fields';
import { SystemInfo } from '../entity/system-info';

type Settings = Reply<{ SystemInfo: SystemInfo[] }>;

/** How a company does business: its profile, pay modes, currencies, units and points. */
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
  getCompanyPaymentListByType(owner: number, kind: number): Settings {
    return this.settings('getCompanyPaymentList', owner, { 'systemInfo.val3': kind });
  }

  getCompanyPaymentListByAttr(owner: number, kind: number, mode: number): Settings {
    return this.settings('getCompanyPaymentList', owner, {
      'systemInfo.val3': kind,
      'systemInfo.val2': mode,
    });
  }

  getCompanyDefaultPaymentList(owner: number): Settings {
    return this.getCompanyPaymentListByType(owner, TypeParam.SI_T_PAYMENT_T_PAY);
  }

  getCompanyDefaultPaymentListByAttr(owner: number, mode: number): Settings {
    return this.getCompanyPaymentListByAttr(owner, TypeParam.SI_T_PAYMENT_T_PAY, mode);
  }

  getCompanyUnitList(owner: number): Settings {
    return this.settings('getCompanyUnitList', owner);
  }

  getCompanyPaymentCurrList(owner: number): Settings {
    const kind = TypeParam.SI_T_CURR_T_PAYMENT;
    return this.settings('getCompanyCurrList', owner, { 'systemInfo.val3': kind });
  }

  getPointSetting(owner: number): Reply<SystemInfo> {
    return this.settings('getPointSetting', owner);
  }

  getCompanyOnlinePaymentListByOwner(owner: number): Settings {
    return this.settings('getCompanyOnlinePaymentListByOwner', owner);
  }

  private settings<T>(action: string, owner: number, kind: Params = {}): Reply<T> {
    return this._requestService.requestByPostWithToken({
      url: `system/${action}.action`,
      params: { 'systemInfo.ext1': owner, ...kind },
    });
  }
}
