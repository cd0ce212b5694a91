import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { StorageLog } from '../entity/storage-log';

/** With which either stock log is asked for. */
export const LOG_FIELDS = [
  'cowner',
  'frId',
  'toId',
  'type',
  'text1',
  'stat',
  ...PERIOD_AND_PAGING,
] satisfies (keyof StorageLog)[];

@Injectable({ providedIn: 'root' })
export class StorageLogService {
  private readonly _requestService = inject(RequestService);

  getStorageLogListByAttr(log: Partial<StorageLog>): Reply<StorageLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'log/getStorageLogList.action',
      params: fields('storageLog', log, LOG_FIELDS),
      read: asList(StorageLog),
    });
  }
}
