import { Injectable } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asList, asMessage, asOptional, asRecord } from '@app/core/util/readers';
import { Rmk } from '../entity/rmk';

/** The memos of documents, and a company's preset notes. */
@Injectable({ providedIn: 'root' })
export class RmkService extends ActionService {
  /** The one remark of a record; an empty one where nothing was written. */
  getRmkByAttr(query: Partial<Rmk>): Reply<Rmk> {
    const rmk = { ...new Rmk(), ...query };
    const stored = this.ask(
      'rmk/getRmkByAttr.action',
      asOptional(Rmk),
      fields('rmk', rmk, ['rmkId', 'owner', 'type', 'stat']),
    );
    return mapReply(stored, (found) => ({ ...rmk, ...found }));
  }

  getRmkListByAttr = (rmk: Rmk) =>
    this.ask(
      'rmk/getRmkList.action',
      asList(Rmk),
      fields('rmk', rmk, ['rmkId', 'owner', 'type', 'stat']),
    );

  /** Stores a new remark, or the new text of an old one. */
  createRmk = (rmk: Rmk) =>
    this.ask('rmk/createRmk.action', asMessage, fields('rmk', rmk, ['owner', 'type', 'rmk1']));
  getRmkById = (rmkId: number) => this.ask('rmk/getRmkById.action', asRecord(Rmk), { rmkId });
}
