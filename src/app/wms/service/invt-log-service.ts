/*
 * Lists the movements of the company's stock.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { InvtLog } from '../entity/invt-log';
import { LOG_FIELDS } from './storage-log-service';

@Injectable({ providedIn: 'root' })
export class InvtLogService extends ActionService {
  /**
   * The filter is `LOG_FIELDS` of the storage log service, so a change to that list also changes
   * what is posted here.
   */
  getInvtLogListByAttr = (log: Partial<InvtLog>) =>
    this.ask('log/getInvtLogList.action', asList(InvtLog), fields('invtLog', log, LOG_FIELDS));
}
