import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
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
export class PrjJobService {
  private readonly _requestService = inject(RequestService);

  createPrjJob(job: PrjJob): Reply<PrjJob> {
    return this._requestService.requestByPostWithToken({
      url: 'prj/createPrjJob.action',
      params: startFields(job),
      read: asRecord(PrjJob),
    });
  }

  /** A new job is answered as it was stored. */
  savePrjJob(job: PrjJob): Reply<PrjJob | true> {
    return this._requestService.requestByPostWithToken<PrjJob | true>({
      url: job.prjJobId ? 'prj/updatePrjJob.action' : 'prj/createPrjJob.action',
      params: allFields(job),
      read: job.prjJobId ? asOutcome : asRecord(PrjJob),
    });
  }

  /** A job without an id is stored as well. */
  startPrjJob(job: PrjJob): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prj/startPrjJob.action',
      params: startFields(job),
      read: asOutcome,
    });
  }

  closePrjJob(job: PrjJob): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prj/closePrjJob.action',
      params: allFields(job),
      read: asOutcome,
    });
  }

  getPrjJobByAttr(job: Partial<PrjJob>): Reply<PrjJob> {
    return this._requestService.requestByPostWithToken({
      url: 'prj/getPrjJobByAttr.action',
      params: fields('prjJob', { ...new PrjJob(), ...job }, ['prjJobId', 'prjId', 'staffId']),
      read: asRecord(PrjJob),
    });
  }

  getPrjJobList(query: Partial<PrjJob>): Reply<PrjJob[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prj/getPrjJobList.action',
      params: fields('prjJob', query, ['prjJobId', 'prjId', 'staffId', ...PERIOD_AND_PAGING]),
      read: asList(PrjJob),
    });
  }

  deletePrjJobListByStat(prjJobIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prj/deletePrjJobListByStat.action',
      params: { prjJobIdList },
      read: asMessage,
    });
  }
}
