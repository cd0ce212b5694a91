/*
 * Lists project jobs and leads from each row to its form or its read-only page. The inherited list
 * logic gets its rows through `fetch` and `query`, and the template formats them with `day` and
 * `displayJobDataTime`. Deleting a row reloads the list.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { isPrjJobDeleteable } from '@app/core/entity/status-rules';
import {
  getDateTimeWithoutSecondFromDB,
  getDayFromDB,
  getDisplayDayFromDB,
  getTimeWithoutSecondFromDB,
} from '@app/core/util/data-converter';
import { PrjJob } from '@app/pms/entity/prj-job';
import { PrjJobService } from '@app/pms/service/prj-job-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

/** The jobs of projects, the latest start first. */
@Component({
  selector: 'prj-job-mgt',
  templateUrl: './prj-job-mgt.html',
  imports: [AddButton, FilterButton, kit],
})
export class PrjJobMgt extends ListPage<PrjJob, void, PrjJob> {
  private readonly prjJobService = inject(PrjJobService);

  /**
   * Copies the entity's own fields into a plain object and adds the sort order, which the server
   * applies to the query.
   */
  readonly query = { ...new PrjJob(), ordering: ' prjJob.startDate DESC ' };
  override readonly options: RowOption<PrjJob>[] = [
    {
      text: 'Delete',
      color: 'danger',
      show: isPrjJobDeleteable,
      // An arrow function keeps `this` bound to the screen when the list calls the option later.
      run: (row) => this.deletePrjJob(row),
    },
  ];
  protected readonly day = ({ startDate }: PrjJob) => getDisplayDayFromDB(startDate);

  protected fetch(query: PrjJob): Reply<PrjJob[]> {
    return this.prjJobService.getPrjJobList(query);
  }

  /** Only the times, if the job ended on the day of its start. */
  protected displayJobDataTime({ startDate, endDate }: PrjJob): string {
    // Without a readable start time there is no span to show, whatever the end holds.
    if (!getTimeWithoutSecondFromDB(startDate)) return '';
    if (!getTimeWithoutSecondFromDB(endDate)) return getDateTimeWithoutSecondFromDB(startDate);
    const isOneDay = getDayFromDB(startDate) === getDayFromDB(endDate);
    // A job from 09:00 to 11:30 on 2041-01-02 gives "09:00~11:30". One that ends the next day at
    // 10:00 needs both dates, as in "2041-01-01 09:00~2041-01-02 10:00".
    const shown = isOneDay ? getTimeWithoutSecondFromDB : getDateTimeWithoutSecondFromDB;
    return `${shown(startDate)}~${shown(endDate)}`;
  }

  protected gotoCreatePrjJob(): Promise<void> {
    // The id 0 names no stored job, so the form begins a new one.
    return this.navigation.push('PrjJobCreate', { prjJobId: 0 });
  }

  protected gotoEditPrjJob({ prjJobId, stat }: PrjJob): Promise<void> {
    // Only a finished job goes to the detail page. Any other status opens the form, where the job
    // can still be changed or closed.
    return stat === StatusParam.COMMON_FINISH
      ? this.navigation.push('PrjJobDetail', { prjJobId })
      : this.navigation.push('PrjJobCreate', { prjJobId });
  }

  private deletePrjJob({ prjJobId }: PrjJob): Promise<void> {
    return this.changeAndRefresh(this.prjJobService.deletePrjJobListByStat(prjJobId));
  }
}
