import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asOutcome, asRecord } from '@app/core/util/readers';
import { Inv } from '../entity/inv';

type Invoice = Partial<Inv>;

/** Sales and purchase invoices. */
@Injectable({ providedIn: 'root' })
export class InvService {
  private readonly _requestService = inject(RequestService);

  /** Drafts an invoice for the unbilled rest of an order. */
  createInvWithItmsByTrans({ transId }: Invoice): Reply<Inv> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/createInvWithItmsByTrans.action',
      params: { 'inv.transId': transId },
      read: asRecord(Inv),
    });
  }

  /** Drafts an invoice for one delivery. */
  createInvWithItmsByDO({ prodTransfId }: { prodTransfId?: Id }): Reply<Inv> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/createInvWithItmsByDO.action',
      params: { 'prodTransf.prodTransfId': prodTransfId },
      read: asRecord(Inv),
    });
  }

  /** Opens an invoice for changes, if that is still possible. */
  gotoEditInvWithDO(invId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoEditInvWithDO.action',
      params: { 'inv.invId': invId },
      read: asOutcome,
    });
  }

  getInvListByAttr(inv: Invoice): Reply<Inv[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getInvList.action',
      params: fields('inv', inv, [
        'ref',
        'custRef',
        'transCustRef',
        'frId',
        'toId',
        'transId',
        'transType',
        'stat',
        'keywords',
        'frDate',
        'toDate',
        'ordering',
      ]),
      read: asList(Inv),
    });
  }

  /** The invoices that are not fully paid. */
  getInvListForPay(inv: Invoice): Reply<Inv[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getInvListForPay.action',
      params: fields('inv', inv, [
        'frId',
        'toId',
        'invId',
        'ref',
        'custRef',
        'transCustRef',
        'transId',
        'transType',
        'frDate',
        'toDate',
        'ordering',
      ]),
      read: asList(Inv),
    });
  }

  /** The sum that is still to be paid. The server refuses when there is none. */
  getInvAmtPendingPaidByAttr(inv: Invoice): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getInvAmtPendingPaidByAttr.action',
      params: fields('inv', inv, [
        'invId',
        'ref',
        'custRef',
        'transCustRef',
        'transId',
        'transType',
      ]),
      read: asNumber,
    });
  }

  deleteInvList(invIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteInvList.action',
      params: { invIdList },
      read: asMessage,
    });
  }
}
