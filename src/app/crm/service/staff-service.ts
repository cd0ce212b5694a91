import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asOptional, asOutcome } from '@app/core/util/readers';
import { StaffRel } from '../entity/staff-rel';

const REL_FIELDS = ['staffId', 'relId', 'type'] satisfies (keyof StaffRel)[];

/** The links of staff members to other records. */
@Injectable({ providedIn: 'root' })
export class StaffService {
  private readonly _requestService = inject(RequestService);

  savePrjStaffRel(rel: StaffRel): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'staff/savePrjStaffRel.action',
      params: fields('staffRel', rel, REL_FIELDS),
      read: asOutcome,
    });
  }

  getStaffRelByAttr(rel: StaffRel): Reply<StaffRel | null> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getStaffRelByAttr.action',
      params: fields('staffRel', rel, REL_FIELDS),
      read: asOptional(StaffRel),
    });
  }
}
