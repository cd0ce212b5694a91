import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { Ent } from '@app/crm/entity/ent';

/** For the provider of the system: the companies that use it, each of which is an "app". */
@Injectable({ providedIn: 'root' })
export class AppService {
  private readonly _requestService = inject(RequestService);

  getAppList(ent: Partial<Ent>): Reply<Ent[]> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getAppList.action',
      params: {
        'ent.parId': ent.owner,
        ...fields('ent', ent, ['name', 'stat', ...PAGING]),
      },
      read: asList(Ent),
    });
  }

  getAppById(entId: Id): Reply<Ent> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getEntById.action',
      params: { entId },
      read: asRecord(Ent),
    });
  }

  enableAppList(entIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'ent/enableAppList.action',
      params: { entIdList },
      read: asMessage,
    });
  }

  disableAppList(entIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'ent/disableAppList.action',
      params: { entIdList },
      read: asMessage,
    });
  }

  deleteAppList(entIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'ent/deleteAppListByStat.action',
      params: { entIdList },
      read: asMessage,
    });
  }
}
