import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { PayItm } from '../entity/pay-itm';

const PAY_ITEM_FIELDS = [
  'name',
  'catgyType',
  'fundType',
  'iraCodeId',
  'stmtId',
  'descri',
] satisfies (keyof PayItm)[];

/** The company's pay items. */
@Injectable({ providedIn: 'root' })
export class PayItmService {
  private readonly _requestService = inject(RequestService);

  createComPayItm(payItm: PayItm): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/createCustPayItm.action',
      params: fields('payItm', payItm, PAY_ITEM_FIELDS),
      read: asOutcome,
    });
  }

  updateComPayItm(payItm: PayItm): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/updateCustPayItm.action',
      params: fields('payItm', payItm, ['payItmId', ...PAY_ITEM_FIELDS]),
      read: asOutcome,
    });
  }

  disableComPayItmList(payItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/disableCustPayItmList.action',
      params: { payItmIdList },
      read: asMessage,
    });
  }

  enableComPayItmList(payItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/enableCustPayItmList.action',
      params: { payItmIdList },
      read: asMessage,
    });
  }

  deleteComPayItmList(payItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/deleteCustPayItmListByStat.action',
      params: { payItmIdList },
      read: asMessage,
    });
  }

  getComPayItmById(payItmId: Id): Reply<PayItm> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getCustPayItmById.action',
      params: { payItmId },
      read: asRecord(PayItm),
    });
  }

  getComPayItmList(query: Partial<PayItm>): Reply<PayItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getCustPayItmList.action',
      params: fields('payItm', query, ['stat']),
      read: asList(PayItm),
    });
  }
}
