/*
 * Asks the server for the stock log, filtered by the properties in `LOG_FIELDS` and read as a list
 * of `StorageLog`. The `satisfies` clause makes the compiler reject an entry that is not a
 * property of the entity.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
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
export class StorageLogService extends ActionService {
  getStorageLogListByAttr = (log: Partial<StorageLog>) =>
    this.ask(
      'log/getStorageLogList.action',
      asList(StorageLog),
      fields('storageLog', log, LOG_FIELDS),
    );
}
