/*
 * Backs one form for both new and existing leave requests. The base form takes its record from
 * readRequest, or from newRequest where there is nothing to read, and hands it to saveRequest.
 * Which case applies depends on the request's id.
 */
import { Component, inject } from '@angular/core';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, Reply } from '@app/core/entity/result';
import { today } from '@app/core/entity/today';
import { getDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { Leve } from '@app/crm/entity/leve';
import { LeveService } from '@app/crm/service/leve-service';
import { formKit } from '@screens/shared/form/form-kit';
import { StaffPick } from '@screens/shared/form/staff-pick';
import { kit } from '@screens/shared/page/kit';
import { StaffRequestForm } from '@screens/shared/staff-request/staff-request-form';
import { LeaveFiles } from './leave-files';

/** Asks for leave, or changes a request that isn't approved yet. */
@Component({
  selector: 'leave-create',
  templateUrl: './leave-create.html',
  imports: [formKit, kit, LeaveFiles, StaffPick],
})
export class LeaveCreate extends StaffRequestForm<Leve> {
  private readonly leveService = inject(LeveService);

  leveId: Id;
  protected readonly typeLookup = 'S_K_HR_LEAVATYPE_LIST';
  protected readonly approverRights = [FuncParam.LEAVEAUDIT];

  protected async readRequest(): Promise<Leve | undefined> {
    // The id in the record comes first, because a request that was new when the screen opened gets
    // its id by being saved. An id of 0 counts as none, and LeaveMgt passes 0 for a new request.
    const leveId = this.record?.leveId || this.leveId;
    if (!leveId) return undefined;
    const stored = await dataOf(this.leveService.getLeveByAttr({ leveId }));
    const [startDate, endDate] = [stored.startDate, stored.endDate].map(getDayFromDB);
    // The stored auditor is dropped from the form's copy.
    return { ...stored, startDate, endDate, auditor: undefined };
  }

  protected newRequest(): Leve {
    const days = { startDate: today(), endDate: today() };
    // Later spreads win, so the staff details and today's dates replace the defaults of Leve.
    return { ...new Leve(), ...this.signedInStaff, ...days, leveId: this.leveId };
  }

  protected idOf({ leveId }: Leve): Partial<Leve> {
    return { leveId };
  }

  protected saveRequest(leve: Leve): Reply<Leve | true> {
    return this.leveService.saveLeve(leve);
  }
}
