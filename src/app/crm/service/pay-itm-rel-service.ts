import { Injectable } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ActionService } from '@app/core/service/action-service';
import { Id, Params } from '@app/core/util/fields';
import { asOptionalList } from '@app/core/util/readers';
import { PayItm } from '../entity/pay-itm';
import { PayItmRel } from '../entity/pay-itm-rel';

/** The pay items that apply to attendances. */
@Injectable({ providedIn: 'root' })
export class PayItmRelService extends ActionService {
  /** The company's pay items that an attendance may carry. */
  getAttendancePayItmList = (params: Params) =>
    this.ask('payroll/getCustPayItmListForAttendance.action', asOptionalList(PayItm), params);
  getPayItmRelList = (params: Params) =>
    this.ask('payroll/getPayItmRelList.action', asOptionalList(PayItmRel), params);

  /** The pay items that are ticked on an attendance. */
  getAttendancePayItmRelList = (attendanceId: Id) =>
    this.getPayItmRelList({
      'payItmRel.relId': attendanceId,
      'payItmRel.relType': TypeParam.PAYITMREL_T_ATTEDNANCE,
    });
}
