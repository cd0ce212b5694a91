import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { TransClass } from '../entity/trans-class';

const TRANS_CLASS_FIELDS = ['name', 'descri', 'owner'] satisfies (keyof TransClass)[];

@Injectable({ providedIn: 'root' })
export class TransClassService {
  private readonly _requestService = inject(RequestService);

  createTransClass(transClass: TransClass): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/createTransClass.action',
      params: fields('transClass', transClass, TRANS_CLASS_FIELDS),
      read: asOutcome,
    });
  }

  updateTransClass(transClass: TransClass): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/updateTransClass.action',
      params: fields('transClass', transClass, ['transClassId', ...TRANS_CLASS_FIELDS]),
      read: asOutcome,
    });
  }

  getTransClassById(transClassId: Id): Reply<TransClass> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getTransClassById.action',
      params: { transClassId },
      read: asRecord(TransClass),
    });
  }

  getCompanyTransClassList(transClass: TransClass): Reply<TransClass[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getTransClassList.action',
      params: fields('transClass', transClass, ['type', 'stat', 'owner']),
      read: asList(TransClass),
    });
  }

  enableTransClassList(transClassIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/enableTransClassList.action',
      params: { transClassIdList },
      read: asMessage,
    });
  }

  disableTransClassList(transClassIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/disableTransClassList.action',
      params: { transClassIdList },
      read: asMessage,
    });
  }

  deleteTransClassList(transClassIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteTransClassListByStat.action',
      params: { transClassIdList },
      read: asMessage,
    });
  }
}
