/*
 * Edits one planned working time, either new or stored. `read` prepares the record that the
 * template's fields change in place, and `write` sends that same record when the user saves. The
 * day and the two times are separate fields here, while a stored schedule holds full dates with
 * times.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Schedule } from '@app/crm/entity/schedule';
import { ScheduleService } from '@app/crm/service/schedule-service';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { StaffPick } from '@screens/shared/form/staff-pick';
import { kit } from '@screens/shared/page/kit';
import { dayAndTimes } from '../hours-pipe';

/** Plans one staff member's hours on one day. */
@Component({
  selector: 'schedule-create',
  imports: [formKit, kit, StaffPick],
  template: `
    <screen-page heading="Schedule">
      @if (record; as schedule) {
        <div class="card">
          <staff-pick required [record]="schedule" />
          <form-text required type="date" label="Date" [(value)]="schedule.bizDate" />
          <form-text required type="time" label="Start Time" [(value)]="schedule.startDate" />
          <form-text required type="time" label="End Time" [(value)]="schedule.endDate" />
          <form-note label="Remark" [(value)]="schedule.descri" />
        </div>
      }
      <save-bar footer text="Save" [screen]="this" />
    </screen-page>
  `,
})
export class ScheduleCreate extends FormPage<Schedule> {
  private readonly scheduleService = inject(ScheduleService);

  scheduleId: Id;

  protected read(): Reply<Schedule> {
    const { scheduleId } = this;
    // Without an id nothing is fetched. The staff id 0 means that nobody is chosen yet, and saving
    // is refused until somebody is.
    if (!scheduleId) return this.begin({ ...new Schedule(), scheduleId, staffId: 0 });
    return mapReply(this.scheduleService.getScheduleById(scheduleId), (stored) => {
      // `type` has no field in the form, but is carried along so that saving does not drop it.
      const { staffId, staffName, type, descri } = stored;
      // The day and times come last, in the form's own format. Since the times carry no date,
      // moving a 10:00 start from 2040-03-02 to 2040-03-03 only takes a new `bizDate`.
      return { scheduleId, staffId, staffName, type, descri, ...dayAndTimes(stored) };
    });
  }

  protected write(schedule: Schedule): Reply {
    return this.scheduleService.saveSchedule(schedule);
  }
}
