import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { dateTime, fields, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { PrjJob } from '../entity/prj-job';

function allFields(job: PrjJob): Params {
  return {
    ...fields('prjJob', job, ['prjJobId', 'title', 'prjId', 'staffId', 'priority']),
    'prjJob.dueDate': dateTime(job.dueDate, job.dueDateTime),
    'prjJob.startDate': dateTime(job.bizDate, job.startDate),
    'prjJob.endDate': dateTime(job.endBizDate, job.endDate),
    ...fields('prjJob', job, ['startAddr', 'endAddr', 'startRmk', 'endRmk', 'rmk']),
  };
}

function startFields(job: PrjJob): Params {
  return {
    ...allFields(job),
    'prjJob.endDate': undefined,
    'prjJob.endAddr': undefined,
    'prjJob.endRmk': undefined,
  };
}

/** The jobs of projects. What stores one takes its days and their times in separate fields. */
@Injectable({ providedIn: 'root' })
export class PrjJobService extends ActionService {
  createPrjJob = (job: PrjJob) =>
    this.ask('prj/createPrjJob.action', asRecord(PrjJob), startFields(job));

  /** A new job is answered as it was stored. */
  savePrjJob = (job: PrjJob) =>
    this.ask<PrjJob | true>(
      job.prjJobId ? 'prj/updatePrjJob.action' : 'prj/createPrjJob.action',
      job.prjJobId ? asOutcome : asRecord(PrjJob),
      allFields(job),
    );

  /** A job without an id is stored as well. */
  startPrjJob = (job: PrjJob) => this.ask('prj/startPrjJob.action', asOutcome, startFields(job));
  closePrjJob = (job: PrjJob) => this.ask('prj/closePrjJob.action', asOutcome, allFields(job));

  getPrjJobByAttr = (job: Partial<PrjJob>) =>
    this.ask(
      'prj/getPrjJobByAttr.action',
      asRecord(PrjJob),
      fields('prjJob', { ...new PrjJob(), ...job }, ['prjJobId', 'prjId', 'staffId']),
    );

  getPrjJobList = (query: Partial<PrjJob>) =>
    this.ask(
      'prj/getPrjJobList.action',
      asList(PrjJob),
      fields('prjJob', query, ['prjJobId', 'prjId', 'staffId', ...PERIOD_AND_PAGING]),
    );

  deletePrjJobListByStat = (prjJobIdList: Ids) =>
    this.ask('prj/deletePrjJobListByStat.action', asMessage, { prjJobIdList });
}
