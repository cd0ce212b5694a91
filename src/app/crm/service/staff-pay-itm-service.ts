import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { StaffPayItm } from '../entity/staff-pay-itm';

const ITEM_FIELDS = [
  'staffId',
  'payItmId',
  'curr',
  'mny',
  'startDate',
  'endDate',
  'rmk',
] satisfies (keyof StaffPayItm)[];

/** What is regularly added to a staff member's salary, or taken off it. */
@Injectable({ providedIn: 'root' })
export class StaffPayItmService {
  private readonly _requestService = inject(RequestService);

  createStaffPayItm(item: StaffPayItm): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/createStaffPayItm.action',
      params: fields('staffPayItm', item, ITEM_FIELDS),
      read: asOutcome,
    });
  }

  getStaffPayItmById(staffPayItmId: Id): Reply<StaffPayItm> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getStaffPayItmById.action',
      params: { staffPayItmId },
      read: asRecord(StaffPayItm),
    });
  }

  updateStaffPayItm(item: StaffPayItm): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/updateStaffPayItm.action',
      params: fields('staffPayItm', item, ['staffPayItmId', ...ITEM_FIELDS]),
      read: asOutcome,
    });
  }

  enableStaffPayItmList(staffPayItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/enableStaffPayItmList.action',
      params: { staffPayItmIdList },
      read: asMessage,
    });
  }

  disableStaffPayItmList(staffPayItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/disableStaffPayItmList.action',
      params: { staffPayItmIdList },
      read: asMessage,
    });
  }

  deleteStaffPayItmList(staffPayItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/deleteStaffPayItmListByStat.action',
      params: { staffPayItmIdList },
      read: asMessage,
    });
  }

  getStaffPayItmList(query: Partial<StaffPayItm>): Reply<StaffPayItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getStaffPayItmList.action',
      params: fields('staffPayItm', query, ['staffId']),
      read: asList(StaffPayItm),
    });
  }
}
