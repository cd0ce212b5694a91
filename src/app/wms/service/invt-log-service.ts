import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { InvtLog } from '../entity/invt-log';
import { LOG_FIELDS } from './storage-log-service';

@Injectable({ providedIn: 'root' })
export class InvtLogService {
  private readonly _requestService = inject(RequestService);

  getInvtLogListByAttr(log: Partial<InvtLog>): Reply<InvtLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'log/getInvtLogList.action',
      params: fields('invtLog', log, LOG_FIELDS),
      read: asList(InvtLog),
    });
  }
}
