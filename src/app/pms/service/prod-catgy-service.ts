/*
 * Sends the `ProdCatgy` operations to their server actions. Records and queries pass through
 * `fields`, which picks the named properties and prefixes them, so `name` travels as
 * `prodCatgy.name`; lists of ids go out under their own bare key. The reader given to `ask` fixes
 * what a caller gets back.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { ProdCatgy } from '../entity/prod-catgy';

/**
 * The fields a caller can save. `stat` is not among them: enabling and disabling have actions of
 * their own.
 */
const CATGY_FIELDS = ['name', 'parId', 'ord', 'descri', 'type'] satisfies (keyof ProdCatgy)[];

@Injectable({ providedIn: 'root' })
export class ProdCatgyService extends ActionService {
  createProdCatgy = (catgy: ProdCatgy) =>
    this.ask('prod/createProdCatgy.action', asOutcome, fields('prodCatgy', catgy, CATGY_FIELDS));

  updateProdCatgy = (catgy: ProdCatgy) =>
    this.ask(
      'prod/updateProdCatgy.action',
      asOutcome,
      fields('prodCatgy', catgy, ['prodCatgyId', ...CATGY_FIELDS]),
    );

  disableProdCatgyList = (prodCatgyIdList: Ids) =>
    this.ask('prod/disableProdCatgyList.action', asMessage, { prodCatgyIdList });
  enableProdCatgyList = (prodCatgyIdList: Ids) =>
    this.ask('prod/enableProdCatgyList.action', asMessage, { prodCatgyIdList });
  deleteProdCatgyList = (prodCatgyIdList: Ids) =>
    this.ask('prod/deleteProdCatgyListByStat.action', asMessage, { prodCatgyIdList });

  /**
   * Filters on these three fields alone; a `name` or `owner` in `catgy` has no effect here, though
   * `getProdCatgyList` sends both.
   */
  getProdCatgyByAttr = (catgy: Partial<ProdCatgy>) =>
    this.ask(
      'prod/getProdCatgyByAttr.action',
      asRecord(ProdCatgy),
      fields('prodCatgy', catgy, ['prodCatgyId', 'type', 'stat']),
    );

  getProdCatgyList = (catgy: Partial<ProdCatgy>) =>
    this.ask(
      'prod/getEntProdCatgyListByAttrOrdering.action',
      asList(ProdCatgy),
      fields('prodCatgy', catgy, ['prodCatgyId', 'type', 'owner', 'name', 'stat', ...PAGING]),
    );
}
