import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Prj } from '../entity/prj';

const PRJ_FIELDS = ['catgyId', 'parId', 'name', 'sDescri'] satisfies (keyof Prj)[];

@Injectable({ providedIn: 'root' })
export class PrjService {
  private readonly _requestService = inject(RequestService);

  createPrj(prj: Prj): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prj/createPrj.action',
      params: fields('prj', prj, PRJ_FIELDS),
      read: asOutcome,
    });
  }

  updatePrj(prj: Prj): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prj/updatePrj.action',
      params: fields('prj', prj, ['prjId', ...PRJ_FIELDS]),
      read: asOutcome,
    });
  }

  getPrjList(prj: Partial<Prj>): Reply<Prj[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prj/getPrjList.action',
      params: fields('prj', prj, ['name', 'stat', ...PAGING]),
      read: asList(Prj),
    });
  }

  getPrjListByAttrOrdering(params: Params): Reply<Prj[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prj/getPrjListByAttrOrdering.action',
      params,
      read: asList(Prj),
    });
  }

  getPrjByAttr(prj: Partial<Prj>): Reply<Prj> {
    return this._requestService.requestByPostWithToken({
      url: 'prj/getPrjByAttr.action',
      params: fields('prj', prj, ['prjId', 'stat']),
      read: asRecord(Prj),
    });
  }

  enablePrjList(prjIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prj/enablePrjList.action',
      params: { prjIdList },
      read: asMessage,
    });
  }

  disablePrjList(prjIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prj/disablePrjList.action',
      params: { prjIdList },
      read: asMessage,
    });
  }

  deletePrjList(prjIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prj/deletePrjListByStat.action',
      params: { prjIdList },
      read: asMessage,
    });
  }
}
