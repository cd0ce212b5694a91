/*
 * Lists, looks up and processes the delivery orders of rentals, read as the general `ProdTransf`
 * entity. Most calls go to rental actions, but delivery, the picking reset and deletion use the
 * general transfer actions. The query fields come from the general transfer service, so a change
 * there also alters the queries here.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { QUERY_FIELDS } from '@app/wms/service/prod-transf-service';

/** The delivery orders that the server makes of approved rental contracts. */
@Injectable({ providedIn: 'root' })
export class RentalTransfService extends ActionService {
  getRentalContractDOList = (prodTransf: ProdTransf) =>
    this.ask(
      'rental/getRentalContractDOList.action',
      asList(ProdTransf),
      fields('prodTransf', prodTransf, [...QUERY_FIELDS, ...PERIOD_AND_PAGING]),
    );

  /**
   * Sends the list's query fields without period and paging, for a single record.
   */
  getRentalDOByAttr = (prodTransf: ProdTransf) =>
    this.ask(
      'rental/getRentalDOByAttr.action',
      asRecord(ProdTransf),
      fields('prodTransf', prodTransf, QUERY_FIELDS),
    );

  /**
   * Like its done and cancel counterparts, it sends the caller's parameters as they are.
   */
  saveRentalDOAllData = (params: Params) =>
    this.ask('rental/saveRentalDOAllData.action', asMessage, params);
  doneRentalDOAllData = (params: Params) =>
    this.ask('rental/doneRentalDOAllData.action', asMessage, params);
  cancelRentalDOAllData = (params: Params) =>
    this.ask('rental/cancelRentalDOAllData.action', asMessage, params);
  enableRentalContractDOList = (prodTransfIdList: Ids) =>
    this.ask('rental/enableRentalContractDOList.action', asMessage, { prodTransfIdList });
  /**
   * Cancels by ids alone, while `cancelRentalDOAllData` sends the data the caller has gathered.
   */
  cancelRentalDOList = (prodTransfIdList: Ids) =>
    this.ask('rental/cancelRentalDOList.action', asMessage, { prodTransfIdList });
  /**
   * Goes to the `transf` action for any product transfer, so the ids aren't marked as rental
   * orders in the request.
   */
  deliveryRentalContractDOList = (prodTransfIdList: Ids) =>
    this.ask('transf/delyProdTransfList.action', asMessage, { prodTransfIdList });
  resetPickingRentalContractDOList = (prodTransfIdList: Ids) =>
    this.ask('transf/resetPickingProdTransfList.action', asMessage, { prodTransfIdList });
  /**
   * Calls the action that deletes by status, although the method's name doesn't mention it.
   */
  deleteProdTransfList = (prodTransfIdList: Ids) =>
    this.ask('transf/deleteProdTransfListByStat.action', asMessage, { prodTransfIdList });
}
