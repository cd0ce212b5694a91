import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, Params } from '@app/core/util/fields';
import {
  asList,
  asMessage,
  asNumber,
  asOptionalList,
  asOutcome,
  asRecord,
} from '@app/core/util/readers';
import { Inv } from '../entity/inv';
import { TransItmInv } from '../entity/trans-itm-inv';
import { INV_CRITERIA, INV_PAGE } from './inv-fields';

type Invoice = Partial<Inv>;

const REFERENCES = [
  'invId',
  'ref',
  'custRef',
  'transCustRef',
  'transId',
  'transType',
] satisfies (keyof Inv)[];
const SELECTION = [
  'frId',
  'toId',
  ...REFERENCES,
  'frDate',
  'toDate',
  'ordering',
] satisfies (keyof Inv)[];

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

  getInvByAttr({ invId, transType = 0 }: Invoice): Reply<Inv> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getInvByAttr.action',
      params: fields('inv', { invId, transType }, ['invId', 'transType']),
      read: asRecord(Inv),
    });
  }

  /** One page of invoices. */
  searchInvList(inv: Invoice): Reply<Inv[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getInvList.action',
      params: fields('inv', inv, INV_PAGE),
      read: asList(Inv),
    });
  }

  getInvList(inv: Invoice): Reply<Inv[]> {
    return this.searchInvList(inv);
  }

  /** All invoices that match. */
  getInvListByAttr(inv: Invoice): Reply<Inv[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getInvList.action',
      params: fields('inv', inv, [...INV_CRITERIA, 'ordering']),
      read: asList(Inv),
    });
  }

  /** The invoices that are not fully paid. */
  getInvListForPay(inv: Invoice): Reply<Inv[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getInvListForPay.action',
      params: fields('inv', inv, SELECTION),
      read: asOptionalList(Inv),
    });
  }

  /** Those that were open before `toDate`. A refusal is a failure, never a balance of nothing. */
  getInvListForBalance(inv: Invoice): Reply<Inv[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getInvListForPay.action',
      params: fields('inv', inv, SELECTION),
      read: asList(Inv),
    });
  }

  /** The sum that is still to be paid. The server refuses when there is none. */
  getInvAmtPendingPaidByAttr(inv: Invoice): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getInvAmtPendingPaidByAttr.action',
      params: fields('inv', inv, REFERENCES),
      read: asNumber,
    });
  }

  getInvListForReport(inv: Invoice): Reply<Inv[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getInvListForReport.action',
      params: fields('inv', inv, SELECTION),
      read: asList(Inv),
    });
  }

  /** The invoice lines of a period. */
  getTransItmInvListForReport(transItmInv: Partial<TransItmInv>): Reply<TransItmInv[]> {
    return this._requestService.requestByPostWithToken({
      url: 'trans/getTransItmInvListForReport.action',
      params: fields('transItmInv', transItmInv, ['frDate', 'toDate', 'frId', 'toId', 'ordering']),
      read: asList(TransItmInv),
    });
  }

  saveInvWithDO(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/saveInvWithDO.action',
      params,
      read: asMessage,
    });
  }

  doneInvWithDO(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/doneInvWithDO.action',
      params,
      read: asMessage,
    });
  }

  cancelInvWithDO(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/cancelInvWithDO.action',
      params,
      read: asMessage,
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
