/*
 * Creates or edits one leave entitlement. The optional leveRecordId decides which: read starts an
 * empty record without it and loads the stored one with it. Both cases end in the same save
 * request.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { getDayFromDB } from '@app/core/util/data-converter';
import { LeaveTypeSlot as Slot } from '@app/crm/entity/hr-slots';
import { LeveRecord } from '@app/crm/entity/leve-record';
import { LeaveRecordService } from '@app/crm/service/leave-record-service';
import { LookupService } from '@app/erp/service/lookup-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { StaffPick } from '@screens/shared/form/staff-pick';
import { kit } from '@screens/shared/page/kit';

/** The form of a leave entitlement. */
@Component({
  selector: 'leave-record-create',
  templateUrl: './leave-record-create.html',
  imports: [kit, formKit, StaffPick],
})
export class LeaveRecordCreate extends FormPage<LeveRecord> {
  private readonly service = inject(LeaveRecordService);
  private readonly lookupService = inject(LookupService);

  leveRecordId?: number;
  /**
   * The slots of a type hold texts, while a record's type is a number such as 4. Without Number,
   * the code "4" would not strictly equal the record's 4.
   */
  protected readonly leaveTypeList = preload(() =>
    mapReply(this.lookupService.get('S_K_HR_LEAVATYPE_LIST'), (types) =>
      types.map((type) => ({ code: Number(type[Slot.kind]), name: type[Slot.name] })),
    ),
  );

  protected read(): Reply<LeveRecord> {
    if (!this.leveRecordId) return this.begin(new LeveRecord());
    // The stored dates are turned into days before the form gets them. The spread makes a new
    // object, so the reply's own record stays as it came.
    return mapReply(this.service.getLeveRecordById(this.leveRecordId), (record) => ({
      ...record,
      startDate: getDayFromDB(record.startDate),
      endDate: getDayFromDB(record.endDate),
    }));
  }

  protected write(record: LeveRecord) {
    return this.service.saveLeveRecord(record);
  }
}
