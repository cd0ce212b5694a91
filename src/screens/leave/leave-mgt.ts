/*
 * Lists leave requests and leads to their detail, form and deletion. The base list calls fetch
 * with the query below and uses the rights and the deletion rule given here to decide what a row
 * offers. Opening and editing pass only the request's id to the next screen.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { isLeaveDeleteable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Leve } from '@app/crm/entity/leve';
import { LeveService } from '@app/crm/service/leve-service';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { StaffRequestList } from '@screens/shared/staff-request/staff-request-list';

/** The leave requests, the latest first. */
@Component({
  selector: 'leave-mgt',
  templateUrl: './leave-mgt.html',
  imports: [AddButton, FilterButton, kit],
})
export class LeaveMgt extends StaffRequestList<Leve> {
  private readonly leveService = inject(LeveService);

  /**
   * The order is part of the query, so the service receives it with the other criteria.
   */
  readonly query = { ...new Leve(), ordering: ' leve.startDate DESC ' };
  /**
   * The right is looked up once, when the screen is created.
   */
  protected readonly mayEdit = inject(FuncService).checkCurrUserFuncByVal(FuncParam.LEAVEEDIT);
  protected readonly approverRights = [FuncParam.LEAVEAUDIT];
  protected readonly isDeleteable = isLeaveDeleteable;
  protected readonly day = ({ startDate }: Leve) => getDisplayDayFromDB(startDate);

  protected fetch(query: Leve): Reply<Leve[]> {
    return this.leveService.getLeveList(query);
  }

  protected gotoLeveDetail({ leveId }: Leve): Promise<void> {
    return this.navigation.push('LeaveDetail', { leveId });
  }

  protected gotoForm(row?: Leve): Promise<void> {
    // Without a row the id is 0, which LeaveCreate takes as a new request.
    return this.navigation.push('LeaveCreate', { leveId: row?.leveId ?? 0 });
  }

  protected delete({ leveId }: Leve): Reply {
    return this.leveService.deleteLeveListByStat(leveId);
  }
}
