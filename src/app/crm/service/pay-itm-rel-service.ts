import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { Id, Params } from '@app/core/util/fields';
import { asOptionalList } from '@app/core/util/readers';
import { PayItm } from '../entity/pay-itm';
import { PayItmRel } from '../entity/pay-itm-rel';

/** The pay items that apply to attendances. */
@Injectable({ providedIn: 'root' })
export class PayItmRelService {
  private readonly _requestService = inject(RequestService);

  /** The company's pay items that an attendance may carry. */
  getAttendancePayItmList(params: Params): Reply<PayItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getCustPayItmListForAttendance.action',
      params,
      read: asOptionalList(PayItm),
    });
  }

  getPayItmRelList(params: Params): Reply<PayItmRel[]> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getPayItmRelList.action',
      params,
      read: asOptionalList(PayItmRel),
    });
  }

  /** The pay items that are ticked on an attendance. */
  getAttendancePayItmRelList(attendanceId: Id): Reply<PayItmRel[]> {
    return this.getPayItmRelList({
      'payItmRel.relId': attendanceId,
      'payItmRel.relType': TypeParam.PAYITMREL_T_ATTEDNANCE,
    });
  }
}
