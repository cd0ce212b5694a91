/*
 * Reads one job by its id and lays it out from top to bottom: the facts, then photos and remark of
 * the start, then those of the close. The albums stand inside the check for the record, so they
 * are created only once the job has been read, and each then fetches its own photos by prjJobId
 * and stage. Both are read-only here.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { getDateTimeWithoutSecondFromDB } from '@app/core/util/data-converter';
import { PrjJob } from '@app/pms/entity/prj-job';
import { PrjJobService } from '@app/pms/service/prj-job-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DetailLine } from '@screens/shared/page/detail-line';
import { DetailNote } from '@screens/shared/page/detail-note';
import { kit } from '@screens/shared/page/kit';
import { JobAlbum } from './job-album';

/** A job that is done, with its photos. */
@Component({
  selector: 'prj-job-detail',
  imports: [DetailLine, DetailNote, JobAlbum, kit],
  template: `
    <screen-page heading="Project Job">
      @if (record; as job) {
        <div class="card">
          <detail-line label="Project" [text]="job.prjName" />
          <detail-line label="Staff" [text]="job.staffName" />
          <detail-line label="Title" [text]="job.title" />
          <detail-line label="Start Time" [text]="dateTime(job.startDate)" />
          <detail-line label="End Time" [text]="dateTime(job.endDate)" />
        </div>
        <job-album readonly stage="start" heading="Upload photos for starting" [owner]="prjJobId" />
        <div class="card">
          <detail-note label="Remark for starting" [text]="job.startRmk" />
        </div>
        <job-album readonly stage="close" heading="Upload photos for closing" [owner]="prjJobId" />
        <div class="card">
          <detail-note label="Remark for closing" [text]="job.endRmk" />
        </div>
      }
    </screen-page>
  `,
})
export class PrjJobDetail extends DetailPage<PrjJob> {
  private readonly prjJobService = inject(PrjJobService);

  /**
   * Serves both the request for the job and the albums, which get it as their owner.
   */
  prjJobId!: Needed<number>;
  /**
   * Holds the function itself, so that the template can call it for the start and the end.
   */
  protected readonly dateTime = getDateTimeWithoutSecondFromDB;

  protected read(): Reply<PrjJob> {
    return this.prjJobService.getPrjJobByAttr({ prjJobId: this.prjJobId });
  }
}
