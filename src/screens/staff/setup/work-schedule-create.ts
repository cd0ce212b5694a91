import { Component, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { LanguageService } from '@app/core/service/language-service';
import { commaList } from '@app/core/util/fields';
import { WorkScheduleSlot } from '@app/crm/entity/hr-slots';
import { HRConfigService } from '@app/crm/service/hr-config-service';
import { SystemInfo } from '@app/erp/entity/system-info';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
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

@Component({
  selector: 'work-schedule-create',
  templateUrl: './work-schedule-create.html',
  imports: [kit, formKit, FormMultiChoice, SettingNumber],
})
export class WorkScheduleCreate extends FormPage<SystemInfo> {
  private readonly service = inject(HRConfigService);
  private readonly language = inject(LanguageService);

  systemInfoId?: number;
  currDays: string[] = [];
  protected readonly slot = WorkScheduleSlot;
  protected readonly weekdays = WEEKDAYS.map(({ code, text }) => ({
    code,
    text: this.language.text(text),
  }));

  protected read(): Reply<SystemInfo> {
    const { systemInfoId } = this;
    return systemInfoId ? this.service.getSystemInfoById(systemInfoId) : answer(new SystemInfo());
  }

  /** The days are sorted, since the field shows them in the order of its value. */
  protected override onLoaded(schedule: SystemInfo): void {
    this.currDays = (schedule[this.slot.weekdays] ?? '').split(',').filter(Boolean).sort();
  }

  protected write(schedule: SystemInfo) {
    schedule.key = schedule[this.slot.name];
    schedule[this.slot.weekdays] = commaList(this.currDays.toReversed());
    schedule.ext1 = String(this.shareDataService.userSession.owner);
    return schedule.systemInfoId
      ? this.service.updateWorkScheduleSetting(schedule)
      : this.service.createCompanyWorkSchedule(schedule);
  }
}
