/*
 * Edits a company's work schedule, or creates one when the screen is opened without an id. A
 * schedule is kept as a general settings record whose meaning lies in the fields that
 * `WorkScheduleSlot` names. `read` unpacks those fields into day ticks and two times for the form,
 * and `write` packs them again, so the two must stay mirror images of each other.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { LanguageService } from '@app/core/service/language-service';
import { commaList } from '@app/core/util/fields';
import { WorkScheduleSlot } from '@app/crm/entity/hr-slots';
import { HRConfigService } from '@app/crm/service/hr-config-service';
import { SystemInfo } from '@app/erp/entity/system-info';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { tickedCodes, Ticks, ticksOf } from '@screens/shared/form/ticks';
import { kit } from '@screens/shared/page/kit';
import { FormMultiChoice } from '../form-multi-choice';
import { SettingNumber } from './setting-number';

const WEEKDAYS = [
  { code: '1', text: 'Monday' },
  { code: '2', text: 'Tuesday' },
  { code: '3', text: 'Wednesday' },
  { code: '4', text: 'Thursday' },
  { code: '5', text: 'Friday' },
  { code: '6', text: 'Saturday' },
  { code: '7', text: 'Sunday' },
];

interface WorkSchedule extends SystemInfo {
  /** From 1 for Monday. */
  days: Ticks;
  /** The times, under names that change together. */
  startDate?: string;
  endDate?: string;
}

@Component({
  selector: 'work-schedule-create',
  templateUrl: './work-schedule-create.html',
  imports: [kit, formKit, FormMultiChoice, SettingNumber],
})
export class WorkScheduleCreate extends FormPage<WorkSchedule> {
  private readonly service = inject(HRConfigService);
  private readonly language = inject(LanguageService);

  systemInfoId?: number;
  protected readonly slot = WorkScheduleSlot;
  /**
   * The texts are translated once, when the screen is built.
   */
  protected readonly weekdays = WEEKDAYS.map(({ code, text }) => ({
    code,
    text: this.language.text(text),
  }));

  protected read(): Reply<WorkSchedule> {
    const { systemInfoId } = this;
    if (!systemInfoId) return this.begin({ ...new SystemInfo(), days: {} });
    // Weekdays are stored as one comma-separated text, so "1,3" ticks Monday and Wednesday.
    // Splitting an empty text gives one empty code, which the filter drops so that no day is
    // ticked.
    return mapReply(this.service.getSystemInfoById(systemInfoId), (schedule) => ({
      ...schedule,
      days: ticksOf((schedule[this.slot.weekdays] ?? '').split(',').filter(Boolean)),
      startDate: schedule[this.slot.startTime],
      endDate: schedule[this.slot.endTime],
    }));
  }

  /**
   * `days`, `startDate` and `endDate` exist only in the form, and taking them out here keeps them
   * from being posted under those names. The spread of the record has to come first, since it
   * still holds the old slot values that the lines after it replace.
   */
  protected write({ days, startDate, endDate, ...schedule }: WorkSchedule) {
    const posted = {
      ...schedule,
      key: schedule[this.slot.name],
      [this.slot.weekdays]: commaList(tickedCodes(days).reverse()),
      [this.slot.startTime]: startDate,
      [this.slot.endTime]: endDate,
      ext1: String(this.shareDataService.userSession.owner),
    };
    return schedule.systemInfoId
      ? this.service.updateWorkScheduleSetting(posted)
      : this.service.createCompanyWorkSchedule(posted);
  }
}
