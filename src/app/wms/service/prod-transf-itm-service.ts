/*
 * Reads, changes and deletes the lines of goods documents. Both list queries take the same filter
 * and return the same type; they differ only in the action that answers.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { ProdTransfItm } from '../entity/prod-transf-itm';

/**
 * `prodTransfId` selects the lines of one document. There are no paging fields, so the lists don't
 * ask for a single page.
 */
const QUERY_FIELDS = ['prodTransfId', 'prodId', 'ordering'] satisfies (keyof ProdTransfItm)[];

/** The lines of delivery orders, goods receipts and receiving orders. */
@Injectable({ providedIn: 'root' })
export class ProdTransfItmService extends ActionService {
  getProdTransfItmById = (prodTransfItmId: Id) =>
    this.ask('transf/getProdTransfItmById.action', asRecord(ProdTransfItm), { prodTransfItmId });

  /**
   * Posts the new `qty` together with the ids that go with the line. Changes to other fields, such
   * as `price` or `batchRef`, aren't posted.
   */
  updateProdTransfItmQty = (prodTransfItm: ProdTransfItm) =>
    this.ask(
      'transf/updateProdTransfItmQty.action',
      asOutcome,
      fields('prodTransfItm', prodTransfItm, [
        'prodTransfId',
        'prodTransfItmId',
        'prodTransItmId',
        'prodId',
        'qty',
      ]),
    );

  getProdTransfItmList = (prodTransfItm: Partial<ProdTransfItm>) =>
    this.ask(
      'transf/getProdTransfItmList.action',
      asList(ProdTransfItm),
      fields('prodTransfItm', prodTransfItm, QUERY_FIELDS),
    );

  getProdTransfItmListWithExpireDate = (prodTransfItm: Partial<ProdTransfItm>) =>
    this.ask(
      'transf/getProdTransfItmListWithExpireDate.action',
      asList(ProdTransfItm),
      fields('prodTransfItm', prodTransfItm, QUERY_FIELDS),
    );

  deleteProdTransfItmList = (prodTransfItmIdList: Ids) =>
    this.ask('transf/deleteProdTransfItmList.action', asMessage, { prodTransfItmIdList });
}
