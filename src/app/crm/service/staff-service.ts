/*
 * Saves and looks up a link between a staff member and another record, sending the same fields
 * both times and reading the looked-up link as optional.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asOptional, asOutcome } from '@app/core/util/readers';
import { StaffRel } from '../entity/staff-rel';

/**
 * Shared by both methods, so the object that saved a link can also look it up.
 */
const REL_FIELDS = ['staffId', 'relId', 'type'] satisfies (keyof StaffRel)[];

/** The links of staff members to other records. */
@Injectable({ providedIn: 'root' })
export class StaffService extends ActionService {
  savePrjStaffRel = (rel: StaffRel) =>
    this.ask('staff/savePrjStaffRel.action', asOutcome, fields('staffRel', rel, REL_FIELDS));

  getStaffRelByAttr = (rel: StaffRel) =>
    this.ask(
      'staff/getStaffRelByAttr.action',
      asOptional(StaffRel),
      fields('staffRel', rel, REL_FIELDS),
    );
}
