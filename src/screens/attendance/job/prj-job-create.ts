import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { Place } from '@app/core/device/place';
import { FIRST_TRY_STORED, mapReply, Reply } from '@app/core/entity/result';
import { getDayFromDB, getTimeWithoutSecondFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { LookupService } from '@app/erp/service/lookup-service';
import { JOB_OVERSEERS, JobPriority, PrjJob } from '@app/pms/entity/prj-job';
import { PrjJobService } from '@app/pms/service/prj-job-service';
import { ignoreSecondTap } from '@screens/base/dialogs/second-tap';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { UserChanges } from '@screens/base/page/user-changes';
import { FormHalfHour } from '@screens/shared/form/form-half-hour';
import { formKit } from '@screens/shared/form/form-kit';
import { ownStaff, StaffPick } from '@screens/shared/form/staff-pick';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { JobAlbum } from './job-album';

/** Starts a new job, or closes a stored one. "Save" stores it once, and leaves the form open. */
@Component({
  selector: 'prj-job-create',
  templateUrl: './prj-job-create.html',
  imports: [FooterBar, FormHalfHour, formKit, JobAlbum, kit, StaffPick],
})
export class PrjJobCreate extends FormPage<PrjJob> {
  private readonly prjJobService = inject(PrjJobService);
  private readonly lookupService = inject(LookupService);
  private readonly place = new Place();
  protected override readonly changes = new UserChanges(['dueDate', 'dueDateTime']);

  prjJobId: Id;
  protected showSaveBtn = true;
  /** A "Save" of the new job got no answer. It may be stored, so "Start" begins with it. */
  private isUnanswered = false;
  /**
   * "Start" of a new job is on its way or got no answer. "Save" could then make another job, and photos
   * need a saved one.
   */
  protected isStarting = false;
  protected readonly prjList = preload(() => this.lookupService.getActiveProjects());
  protected readonly priorities = [
    { code: JobPriority.HIGH, text: 'High' },
    { code: JobPriority.MEDIUM, text: 'Medium' },
    { code: JobPriority.LOW, text: 'Low' },
  ];
  protected readonly isOverseer = inject(FuncService).hasAnyRight(JOB_OVERSEERS);

  protected get showStartBtn(): boolean {
    return !this.prjJobId;
  }

  ionViewDidEnter(): void {
    void this.place.locate();
  }

  protected read(): Reply<PrjJob> {
    const prjJobId = this.record?.prjJobId || this.prjJobId;
    if (!prjJobId) return this.begin(this.newJob());
    return mapReply(this.prjJobService.getPrjJobByAttr({ prjJobId }), (job) => ({
      ...withSeparateTimes(job),
      // Only the form of a new job shows the description.
      rmk: this.showStartBtn ? job.rmk : undefined,
    }));
  }

  /** Whoever can't give a job to others does it themselves. */
  private newJob(): PrjJob {
    const staff = ownStaff(this.shareDataService.userSession);
    return this.isOverseer ? new PrjJob() : { ...new PrjJob(), ...staff };
  }

  /** "Start" or "Done". */
  protected async write(job: PrjJob): Reply {
    if (this.isUnanswered) {
      const saved = await this.store(job);
      if (!saved.ok) return saved;
    }
    const located = await this.withPlace(job);
    if (!this.showStartBtn) return this.prjJobService.closePrjJob(located);
    this.isStarting = !this.isStored;
    const started = await this.prjJobService.startPrjJob(located);
    this.isStarting = false;
    return started;
  }

  /** A job that is done can't be changed any more, so "Done" counts once. */
  override saveAndClose(): Promise<void> {
    return super.saveAndClose(!this.isStored || !this.showStartBtn);
  }

  protected async savePrjJob(): Promise<void> {
    if (!(await this.run(this.sendRecord((job) => this.store(job))))) return;
    this.markStored();
    this.showSaveBtn = false;
    // The other button grows into its place.
    ignoreSecondTap('ion-footer');
    await this.dialogs.showSuccess('Save successfully');
  }

  private async store(job: PrjJob): Reply<PrjJob | true> {
    const send = async () => this.prjJobService.savePrjJob(await this.withPlace(job));
    if (this.isStored) return send();
    this.isUnanswered = true;
    const saved = await this.sendOnce(send);
    this.isUnanswered = false;
    if (!saved.ok || saved.data === true) return saved;
    job.prjJobId = saved.data.prjJobId;
    this.isStored = true;
    // The first try was stored without what has been changed since.
    return saved.message === FIRST_TRY_STORED ? this.store(job) : saved;
  }

  /** The present place is that of the start or of the close, never of both. */
  private async withPlace(job: PrjJob): Promise<PrjJob> {
    const column = this.showStartBtn ? 'startAddr' : 'endAddr';
    return { ...job, [column]: (await this.place.find()) || job[column] };
  }
}

/** A stored job as the form holds it. */
function withSeparateTimes(stored: PrjJob): PrjJob {
  const endTime = getTimeWithoutSecondFromDB(stored.endDate);
  return {
    ...stored,
    // A place that the reply leaves out is not sent back empty.
    startAddr: stored.startAddr || undefined,
    endAddr: stored.endAddr || undefined,
    dueDate: getDayFromDB(stored.dueDate),
    dueDateTime: getTimeWithoutSecondFromDB(stored.dueDate),
    bizDate: getDayFromDB(stored.startDate),
    startDate: getTimeWithoutSecondFromDB(stored.startDate),
    endBizDate: endTime && getDayFromDB(stored.endDate),
    endDate: endTime,
  };
}
