/*
 * Sends requests about companies through the inherited `ask`, and names for each the reader of its
 * reply: a list, one record or a message.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { Ent } from '@app/crm/entity/ent';

/** For the provider of the system: the companies that use it, each of which is an "app". */
@Injectable({ providedIn: 'root' })
export class AppService extends ActionService {
  /**
   * The `owner` travels under another name: `{ owner: 5 }` asks with `ent.parId` 5. Name, status
   * and paging keep their own names.
   */
  getAppList = (ent: Partial<Ent>) =>
    this.ask('ent/getAppList.action', asList(Ent), {
      'ent.parId': ent.owner,
      ...fields('ent', ent, ['name', 'stat', ...PAGING]),
    });

  getAppById = (entId: Id) => this.ask('ent/getEntById.action', asRecord(Ent), { entId });
  /**
   * This and the two actions below take the ids of several companies at once.
   */
  enableAppList = (entIdList: Ids) =>
    this.ask('ent/enableAppList.action', asMessage, { entIdList });
  disableAppList = (entIdList: Ids) =>
    this.ask('ent/disableAppList.action', asMessage, { entIdList });
  deleteAppList = (entIdList: Ids) =>
    this.ask('ent/deleteAppListByStat.action', asMessage, { entIdList });
}
