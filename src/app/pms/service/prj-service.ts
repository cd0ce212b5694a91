import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { Prj } from '../entity/prj';

@Injectable({ providedIn: 'root' })
export class PrjService {
  private readonly _requestService = inject(RequestService);

  getPrjList(prj: Partial<Prj>): Reply<Prj[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prj/getPrjList.action',
      params: fields('prj', prj, ['name', 'stat', 'ordering', 'index', 'size']),
      read: asList(Prj),
    });
  }
}
