/*
 * Creates a booking timeslot or edits one, depending on whether an id was passed in. The form
 * works on `timeVal`, a time without seconds, whereas the service gets full dates. So `read`
 * derives the time from `bizDate`, and `write` builds the dates from it again.
 */
import { Component, inject } from '@angular/core';
import { mapReply, refusal, Reply } from '@app/core/entity/result';
import { today } from '@app/core/entity/today';
import { getTimeWithoutSecondFromDB } from '@app/core/util/data-converter';
import { Timeslot } from '@app/crm/entity/timeslot';
import { TimeslotService } from '@app/crm/service/timeslot-service';
import { FormPage } from '@screens/base/page/form-page';
import { FormHalfHour } from '@screens/shared/form/form-half-hour';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'timeslot-create',
  imports: [FormHalfHour, formKit, kit],
  template: `
    <screen-page heading="Timeslot">
      @if (record; as slot) {
        <div class="card">
          <form-half-hour required label="Time" [(value)]="slot.timeVal" />
          <form-number required label="Count" [(value)]="slot.numCount" />
          <form-note label="Remark" [(value)]="slot.rmk" />
        </div>
      }
      <save-bar footer text="Save" [screen]="this" />
    </screen-page>
  `,
})
export class TimeslotCreate extends FormPage<Timeslot> {
  private readonly timeslotService = inject(TimeslotService);

  timeslotId?: number;

  protected read(): Reply<Timeslot> {
    // An id of 0 counts as none as well, here and in `write`.
    if (!this.timeslotId) return this.begin(new Timeslot());
    return mapReply(this.timeslotService.getBookingSalesTimeslotById(this.timeslotId), (slot) => ({
      ...slot,
      timeVal: getTimeWithoutSecondFromDB(slot.bizDate),
    }));
  }

  protected async write(slot: Timeslot): Reply {
    // Stops before any request, since the dates below can't be built without a time.
    if (!slot.timeVal) return refusal('Please select the time');
    const { timeslotId } = this;
    const bizDate = `${today()} ${slot.timeVal}`;
    // With '09:30' chosen, all three dates are today's date followed by 09:30, for an edited slot
    // too. They come after the spread to replace what was read.
    const dated = { ...slot, timeslotId, bizDate, startDate: bizDate, endDate: bizDate };
    return timeslotId
      ? this.timeslotService.updateBookingSalesTimeslot(dated)
      : this.timeslotService.createBookingSalesTimeslot(dated);
  }
}
