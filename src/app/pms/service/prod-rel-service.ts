/*
 * Creates, lists and deletes the `ProdRel` links between two products, `frProdId` and `toProdId`.
 * Links are created singly but deleted by a list of ids.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome } from '@app/core/util/readers';
import { ProdRel } from '../entity/prod-rel';

/** The parts from which products are built. */
@Injectable({ providedIn: 'root' })
export class ProdRelService extends ActionService {
  createProdRel = (rel: Partial<ProdRel>) =>
    this.ask(
      'prod/createProdRel.action',
      asOutcome,
      fields('prodRel', rel, ['frProdId', 'toProdId', 'type', 'num1', 'rmk']),
    );

  /**
   * Filters on `relType` and `relStat`, whereas `createProdRel` sends `type`; a `type` set on the
   * query is not passed on.
   */
  getProdRelList = (rel: Partial<ProdRel>) =>
    this.ask(
      'prod/getProdRelList.action',
      asList(ProdRel),
      fields('prodRel', rel, ['frProdId', 'toProdId', 'relType', 'relStat']),
    );

  deleteProdRelList = (prodRelIdList: Ids) =>
    this.ask('prod/deleteProdRelList.action', asMessage, { prodRelIdList });
}
