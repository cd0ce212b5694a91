/*
 * Fills one form for a new or a stored day, depending on whether attendanceId is set. read()
 * gathers the day, the pay items and the ticks, onLoaded() fills in times that are empty, and
 * write() turns the ticks into a list and adds the place before it sends the form. One Place
 * object serves the whole visit: its search starts when the page has opened, and write() waits for
 * the outcome.
 */
import { Component, inject } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { FuncService } from '@app/cms/service/func-service';
import { Place } from '@app/core/device/place';
import { FuncParam } from '@app/core/entity/func-param';
import { nearestHalfHour } from '@app/core/entity/half-hour';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { commaList, Id } from '@app/core/util/fields';
import { Attendance } from '@app/crm/entity/attendance';
import { PayItm } from '@app/crm/entity/pay-itm';
import { AttendanceService } from '@app/crm/service/attendance-service';
import { PayItmRelService } from '@app/crm/service/pay-itm-rel-service';
import { PrjService } from '@app/pms/service/prj-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { ownStaff, StaffPick } from '@screens/shared/form/staff-pick';
import { tickedCodes, Ticks } from '@screens/shared/form/ticks';
import { kit } from '@screens/shared/page/kit';
import { dayAndTimes } from '../hours-pipe';
import { AttendancePhoto } from './attendance-photo';

const { COMMON_ACTIVE } = StatusParam;

interface Day extends Attendance {
  /** The pay items to tick. One that has been ticked stays on the form when it is disabled. */
  payItms: Pick<PayItm, 'payItmId' | 'name'>[];
  /** The ticks, by the ids of the pay items. */
  ticks: Ticks;
}

/** Records a working day. Photos can be added once it is stored. */
@Component({
  selector: 'attendance-create',
  templateUrl: './attendance-create.html',
  imports: [AttendancePhoto, formKit, IonCheckbox, kit, StaffPick],
})
export class AttendanceCreate extends FormPage<Day> {
  private readonly attendanceService = inject(AttendanceService);
  private readonly payItmRelService = inject(PayItmRelService);
  private readonly prjService = inject(PrjService);
  private readonly place = new Place();

  attendanceId: Id;
  protected readonly mayRecordOthers = inject(FuncService).checkCurrUserFuncByVal(
    FuncParam.ATTENDANCEAUDIT,
  );
  protected readonly prjList = preload(() =>
    this.prjService.getPrjListByAttrOrdering({ 'prj.stat': COMMON_ACTIVE }),
  );

  ionViewDidEnter(): void {
    // Not awaited, so the form can be used while the search runs.
    void this.place.locate();
  }

  protected async read(): Reply<Day> {
    const { attendanceId, payItmRelService } = this;
    // The three requests run side by side, and a new day makes only the first. If one of them
    // rejects, read() rejects as a whole, so no form opens with its ticks missing.
    const [offered, stored, ticked] = await Promise.all([
      dataOf(payItmRelService.getAttendancePayItmList({ 'payItm.stat': COMMON_ACTIVE })),
      attendanceId ? this.storedAttendance() : undefined,
      attendanceId ? dataOf(payItmRelService.getAttendancePayItmRelList(attendanceId)) : [],
    ]);
    const isIn = (list: { payItmId?: number }[], id?: number) =>
      list.some(({ payItmId }) => payItmId === id);
    // With 1 and 2 on offer and 2 and 7 ticked, the list becomes 1, 2, 7, and the ticks below
    // become 1: false, 2: true, 7: true. Without the filter, 2 would be listed twice.
    const payItms = [...offered, ...ticked.filter(({ payItmId }) => !isIn(offered, payItmId))];
    const ticks: Ticks = Object.fromEntries(
      payItms.map(({ payItmId }) => [payItmId, isIn(ticked, payItmId)]),
    );
    return stored
      ? success({ ...stored, payItms, ticks })
      : this.begin({ ...this.newAttendance(), payItms, ticks });
  }

  protected override onLoaded(day: Day): void {
    // A time that is already there stays.
    day.startDate ||= nearestHalfHour();
    day.endDate ||= nearestHalfHour();
  }

  private newAttendance(): Attendance {
    const staff = ownStaff(this.shareDataService.userSession);
    // The staff fields come last, so that they win over the defaults of a new Attendance.
    return { ...new Attendance(), attendanceId: this.attendanceId, ...staff };
  }

  /** The figures are the approver's, so the form doesn't send them back. */
  private async storedAttendance(): Promise<Attendance> {
    const { attendanceId } = this;
    const stored = await dataOf(this.attendanceService.getAttendanceByAttr({ attendanceId }));
    // The order matters: the day and times in the form's format replace the stored ones, such as
    // "09:00" for "2040-03-01 09:00:00".
    return {
      ...stored,
      ...dayAndTimes(stored),
      // A place that the reply leaves out is not sent back empty.
      startLoc: stored.startLoc || undefined,
      endLoc: stored.endLoc || undefined,
      overtime: undefined,
      paidType: undefined,
    };
  }

  /** Only a new attendance takes the present place as that of its start. */
  protected async write(day: Day): Reply {
    // If a day stored with "1|2" for both places is edited at "3|4", it keeps "1|2" as its start
    // and ends at "3|4". If no place is found, the end stays "1|2" as well.
    const place = await this.place.find();
    return this.attendanceService.saveAttendanceWithPayItm({
      ...day,
      startLoc: this.attendanceId ? day.startLoc : place,
      endLoc: place || day.endLoc,
      payItmIdList: commaList(tickedCodes(day.ticks)),
    });
  }
}
