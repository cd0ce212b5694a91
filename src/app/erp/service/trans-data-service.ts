/*
 * Asks the server for a company's settings, with one action for each kind of setting, and reads
 * the reply as a list or as a single record that may be absent. The `systemInfo` queries name the
 * company in `ext1`. The pay mode methods for documents and the counter lead to one shared query,
 * which they narrow by kind and, if given, by mode.
 */
import { Injectable } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { TransProfile } from '@app/core/entity/trans-profile';
import { TypeParam } from '@app/core/entity/type-param';
import { ActionService } from '@app/core/service/action-service';
import { Id } from '@app/core/util/fields';
import { asList, asOptional } from '@app/core/util/readers';
import { PayItm } from '@app/crm/entity/pay-itm';
import { SystemInfo } from '../entity/system-info';

/** A company's business settings: profile, pay modes, currencies, units, points and pay items. */
@Injectable({ providedIn: 'root' })
export class TransDataService extends ActionService {
  /**
   * The reply may hold no profile, as it is read with `asOptional`, so callers must allow for
   * that.
   */
  getTransProfileByOwner = (owner: number) =>
    this.ask('system/getTransProfileByOwner.action', asOptional(TransProfile), { owner });

  /** The pay modes of one kind: those of documents, or those of the counter. */
  getCompanyPaymentListByType = (company: number, kind: number) =>
    this.getCompanyPaymentListByAttr(company, kind);

  /**
   * The kind travels as `val3` and the mode as `val2`. Callers that want every mode of a kind
   * leave `mode` undefined.
   */
  getCompanyPaymentListByAttr = (company: number, kind: number, mode?: number) =>
    this.ask('system/getCompanyPaymentList.action', asList(SystemInfo), {
      'systemInfo.ext1': company,
      'systemInfo.val3': kind,
      'systemInfo.val2': mode,
    });

  /**
   * Fixes the kind to `SI_T_PAYMENT_T_PAY`, so a caller needs only the company.
   */
  getCompanyDefaultPaymentList = (company: number) =>
    this.getCompanyPaymentListByType(company, TypeParam.SI_T_PAYMENT_T_PAY);
  getCompanyDefaultPaymentListByAttr = (company: number, mode: number) =>
    this.getCompanyPaymentListByAttr(company, TypeParam.SI_T_PAYMENT_T_PAY, mode);

  getCompanyUnitList = (company: number) =>
    this.ask('system/getCompanyUnitList.action', asList(SystemInfo), {
      'systemInfo.ext1': company,
    });

  /**
   * Here `val3` holds a kind of currency, not a kind of pay mode: the same field has another
   * meaning in each action.
   */
  getCompanyPaymentCurrList = (company: number) =>
    this.ask('system/getCompanyCurrList.action', asList(SystemInfo), {
      'systemInfo.ext1': company,
      'systemInfo.val3': TypeParam.SI_T_CURR_T_PAYMENT,
    });

  /** `val1` is the number of points that are worth one unit of money. */
  getPointSetting = (company: number) =>
    this.ask('system/getPointSetting.action', asOptional(SystemInfo), {
      'systemInfo.ext1': company,
    });

  /** The online pay modes that another company accepts. */
  getCompanyOnlinePaymentListByOwner = (company: Id) =>
    this.ask('system/getCompanyOnlinePaymentListByOwner.action', asList(SystemInfo), {
      'systemInfo.ext1': company,
    });

  /**
   * Sends no company, only the active status, so retired pay items aren't asked for.
   */
  getExpensePayItmList = () =>
    this.ask('mny/getExpensePayItmList.action', asList(PayItm), {
      'payItm.stat': StatusParam.COMMON_ACTIVE,
    });

  getIncomePayItmList = () =>
    this.ask('mny/getIncomePayItmList.action', asList(PayItm), {
      'payItm.stat': StatusParam.COMMON_ACTIVE,
    });
}
