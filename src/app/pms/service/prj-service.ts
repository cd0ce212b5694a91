/*
 * Ties each `Prj` operation to one server action: a method picks the URL, the parameters and the
 * reader for the reply, and hands them to the inherited `ask`. The class adds no state, so its
 * calls depend on no order among themselves.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Prj } from '../entity/prj';

/**
 * Create and update share this list, so a field added here goes out with both. `satisfies` makes
 * the compiler reject a name that `Prj` lacks.
 */
const PRJ_FIELDS = ['catgyId', 'parId', 'name', 'sDescri'] satisfies (keyof Prj)[];

@Injectable({ providedIn: 'root' })
export class PrjService extends ActionService {
  /**
   * A `prjId` set on `prj` is not sent; `updatePrj` adds it to name the record.
   */
  createPrj = (prj: Prj) =>
    this.ask('prj/createPrj.action', asOutcome, fields('prj', prj, PRJ_FIELDS));
  updatePrj = (prj: Prj) =>
    this.ask('prj/updatePrj.action', asOutcome, fields('prj', prj, ['prjId', ...PRJ_FIELDS]));
  getPrjList = (prj: Partial<Prj>) =>
    this.ask('prj/getPrjList.action', asList(Prj), fields('prj', prj, ['name', 'stat', ...PAGING]));
  /**
   * `params` goes out as given, so the caller writes full keys such as `prj.name`, which `fields`
   * builds elsewhere.
   */
  getPrjListByAttrOrdering = (params: Params) =>
    this.ask('prj/getPrjListByAttrOrdering.action', asList(Prj), params);
  getPrjByAttr = (prj: Partial<Prj>) =>
    this.ask('prj/getPrjByAttr.action', asRecord(Prj), fields('prj', prj, ['prjId', 'stat']));
  enablePrjList = (prjIdList: Ids) =>
    this.ask('prj/enablePrjList.action', asMessage, { prjIdList });
  disablePrjList = (prjIdList: Ids) =>
    this.ask('prj/disablePrjList.action', asMessage, { prjIdList });
  deletePrjList = (prjIdList: Ids) =>
    this.ask('prj/deletePrjListByStat.action', asMessage, { prjIdList });
}
