/*
 * Creates or edits one pay item for the staff member handed over by the list. Dates are cut to
 * months when an item is read and turned back into days when it is written, both through the same
 * helper. The presence of an item id decides between a new item and an existing one, on reading as
 * well as on saving.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { getFirstDayOfMonth } from '@app/core/util/data-converter';
import { StaffPayItm } from '@app/crm/entity/staff-pay-itm';
import { UserInfo } from '@app/crm/entity/user-info';
import { PayItmService } from '@app/crm/service/pay-itm-service';
import { StaffPayItmService } from '@app/crm/service/staff-pay-itm-service';
import { preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';

/** One pay item of a staff member. The form holds months, "YYYY-MM", where the server has days. */
@Component({
  selector: 'staff-pay-itm-create',
  templateUrl: './staff-pay-itm-create.html',
  imports: [kit, formKit, DetailLine],
})
export class StaffPayItmCreate extends FormPage<StaffPayItm> {
  private readonly payItmService = inject(PayItmService);
  private readonly service = inject(StaffPayItmService);

  currStaff!: Needed<UserInfo>;
  staffPayItmId?: number;
  protected readonly curr = this.shareDataService.transProfile.curr;
  protected readonly currComPayItmList = preload(() =>
    this.payItmService.getComPayItmList({ stat: StatusParam.COMMON_ACTIVE }),
  );

  protected read(): Reply<StaffPayItm> {
    if (!this.staffPayItmId) return this.begin(new StaffPayItm());
    // Keeps the first seven characters, so "2024-03-15" is shown as "2024-03". The day is lost
    // here, and saving uses getFirstDayOfMonth instead.
    return mapReply(this.service.getStaffPayItmById(this.staffPayItmId), (item) =>
      withDates(item, (date) => date.slice(0, 7)),
    );
  }

  protected write(shown: StaffPayItm): Reply {
    // Staff id and currency come after the spread, so the page's values replace whatever the item
    // held.
    const item = {
      ...withDates(shown, getFirstDayOfMonth),
      staffId: this.currStaff.userId,
      curr: this.curr,
    };
    // A blank item has no id yet and is created; a stored one brought its id along from the read
    // and is updated.
    return item.staffPayItmId
      ? this.service.updateStaffPayItm(item)
      : this.service.createStaffPayItm(item);
  }
}

/**
 * Returns a copy, so the form's own record keeps its months while the days are sent.
 */
function withDates(item: StaffPayItm, convert: (date: string) => string): StaffPayItm {
  return { ...item, startDate: convert(item.startDate), endDate: convert(item.endDate) };
}
