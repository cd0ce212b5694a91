/*
 * Shows the kitchen its open jobs and lets the staff finish or delete them. Each page is fetched
 * for the user's company with today as `frDate`, sorted by creation time. Both row options send
 * the job's id and then have the list read again, so the rows follow what the server holds.
 */
import { Component, inject } from '@angular/core';
import { today } from '@app/core/entity/today';
import { getTimeFromDB } from '@app/core/util/data-converter';
import { fields } from '@app/core/util/fields';
import { Job } from '@app/oms/entity/job';
import { ProdTransJobService } from '@app/oms/service/prod-trans-job-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';

/** What the kitchen has yet to prepare, oldest first. */
@Component({
  selector: 'kichen-jobs',
  imports: [kit],
  template: `
    <screen-page closeButton heading="Kitchen Jobs">
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader" [options]="options">
        <ion-item *row="loader; let job">
          <ion-label>
            <div class="ends">
              <p class="waiting">{{ job.text1 }}</p>
              <p class="amount">{{ getTimeFromDB(job.crtDate) }}</p>
            </div>
            <div class="ends">
              <h3>{{ job.title }}</h3>
              <strong class="amount">{{ job.num1 }} {{ job.text2 }}</strong>
            </div>
            @if (job.rmk) {
              <p class="waiting lines">{{ job.rmk }}</p>
            }
          </ion-label>
        </ion-item>
      </record-list>
    </screen-page>
  `,
})
export class KichenJobs extends ListPage<Job> {
  private readonly jobService = inject(ProdTransJobService);
  protected readonly getTimeFromDB = getTimeFromDB;

  /**
   * The `job.` in the ordering is the same prefix that `fetch` passes to `fields`, so the two need
   * to change together.
   */
  readonly query = { ordering: ' job.crtDate ASC' };
  override readonly options: RowOption<Job>[] = [
    { text: 'Done', run: (job) => this.doneJob(job) },
    { text: 'Delete', color: 'danger', run: (job) => this.deleteJob(job) },
  ];

  /**
   * `owner` and `frDate` come after the spread, so they win over what the page object holds. The
   * day is worked out for each page, not once per screen. A new filter must also be named in the
   * list given to `fields`.
   */
  protected fetch(page: Job) {
    const job = { ...page, owner: this.shareDataService.userSession.owner, frDate: today() };
    return this.jobService.getProdTransItmKitchenJobListForCurrent(
      fields('job', job, ['owner', 'frDate', 'index', 'size', 'ordering']),
    );
  }

  /**
   * The service takes a `jobIdList`, here filled with the one id. The list is refreshed because a
   * finished job no longer belongs in it.
   */
  private doneJob({ jobId: jobIdList }: Job): Promise<void> {
    return this.changeAndRefresh(this.jobService.doneProdTransItmKitchenJobList({ jobIdList }));
  }

  private deleteJob({ jobId: jobIdList }: Job): Promise<void> {
    return this.changeAndRefresh(this.jobService.deleteProdTransItmKitchenJobList({ jobIdList }));
  }
}
