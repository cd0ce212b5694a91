import { inject, Injectable } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList, asMessage, asOptional, asRecord } from '@app/core/util/readers';
import { Rmk } from '../entity/rmk';

/** The memos of documents, and a company's preset notes. */
@Injectable({ providedIn: 'root' })
export class RmkService {
  private readonly _requestService = inject(RequestService);

  /** The one remark of a record; an empty one where nothing was written. */
  getRmkByAttr(query: Partial<Rmk>): Reply<Rmk> {
    const rmk = { ...new Rmk(), ...query };
    const stored = this._requestService.requestByPostWithToken({
      url: 'rmk/getRmkByAttr.action',
      params: fields('rmk', rmk, ['rmkId', 'owner', 'type', 'stat']),
      read: asOptional(Rmk),
    });
    return mapReply(stored, (found) => ({ ...rmk, ...found }));
  }

  getRmkListByAttr(rmk: Rmk): Reply<Rmk[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rmk/getRmkList.action',
      params: fields('rmk', rmk, ['rmkId', 'owner', 'type', 'stat']),
      read: asList(Rmk),
    });
  }

  /** Stores a new remark, or the new text of an old one. */
  createRmk(rmk: Rmk): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rmk/createRmk.action',
      params: fields('rmk', rmk, ['owner', 'type', 'rmk1']),
      read: asMessage,
    });
  }

  getRmkById(rmkId: number): Reply<Rmk> {
    return this._requestService.requestByPostWithToken({
      url: 'rmk/getRmkById.action',
      params: { rmkId },
      read: asRecord(Rmk),
    });
  }
}
