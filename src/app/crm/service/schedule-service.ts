import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Params } from '@app/core/util/fields';
import { asMessage } from '@app/core/util/readers';

/** The planned working times of the staff. */
@Injectable({ providedIn: 'root' })
export class ScheduleService {
  private readonly _requestService = inject(RequestService);

  /** Plans a period for several staff members by the company's work schedules. */
  createStaffWorkSchedule(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'schedule/createStaffWorkSchedule.action',
      params,
      read: asMessage,
    });
  }
}
