import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Id, Params } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { Job } from '../entity/job';

/** The kitchen jobs of orders. */
@Injectable({ providedIn: 'root' })
export class ProdTransJobService {
  private readonly _requestService = inject(RequestService);

  getProdTransItmKitchenJobByAttr(params: Params): Reply<Job> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getProdTransItmKitchenJobByAttr.action',
      params,
      read: asRecord(Job),
    });
  }

  getProdTransItmKitchenJobListForCurrent(params: Params): Reply<Job[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getProdTransItmKitchenJobListForCurrent.action',
      params,
      read: asList(Job),
    });
  }

  getProdTransItmKitchenJobListForDone(params: Params): Reply<Job[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getProdTransItmKitchenJobListForDone.action',
      params,
      read: asList(Job),
    });
  }

  getProdTransItmKitchenJobList(params: Params): Reply<Job[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getProdTransItmKitchenJobList.action',
      params,
      read: asList(Job),
    });
  }

  doneProdTransItmKitchenJobList(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/doneProdTransItmKitchenJobList.action',
      params,
      read: asMessage,
    });
  }

  resetProdTransItmKitchenJobList(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/resetProdTransItmKitchenJobList.action',
      params,
      read: asMessage,
    });
  }

  cancelProdTransItmKitchenJobList(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/cancelProdTransItmKitchenJobList.action',
      params,
      read: asMessage,
    });
  }

  deleteProdTransItmKitchenJobList(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/deleteProdTransItmKitchenJobList.action',
      params,
      read: asMessage,
    });
  }

  /** Creates the jobs that are missing from an order. */
  startCheckTransJob(prodTransId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/startCheckTransJob.action',
      params: { prodTransId },
      read: asMessage,
    });
  }
}
