import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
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
export class InvService extends ActionService {
  /** Drafts an invoice for the unbilled rest of an order. */
  createInvWithItmsByTrans = ({ transId }: Invoice) =>
    this.ask('mny/createInvWithItmsByTrans.action', asRecord(Inv), { 'inv.transId': transId });

  /** Drafts an invoice for one delivery. */
  createInvWithItmsByDO = ({ prodTransfId }: { prodTransfId?: Id }) =>
    this.ask('mny/createInvWithItmsByDO.action', asRecord(Inv), {
      'prodTransf.prodTransfId': prodTransfId,
    });

  /** Opens an invoice for changes, if that is still possible. */
  gotoEditInvWithDO = (invId: Id) =>
    this.ask('mny/gotoEditInvWithDO.action', asOutcome, { 'inv.invId': invId });

  getInvByAttr = ({ invId, transType = 0 }: Invoice) =>
    this.ask(
      'mny/getInvByAttr.action',
      asRecord(Inv),
      fields('inv', { invId, transType }, ['invId', 'transType']),
    );

  /** One page of invoices. */
  searchInvList = (inv: Invoice) =>
    this.ask('mny/getInvList.action', asList(Inv), fields('inv', inv, INV_PAGE));
  getInvList = (inv: Invoice) => this.searchInvList(inv);

  /** All invoices that match. */
  getInvListByAttr = (inv: Invoice) =>
    this.ask(
      'mny/getInvList.action',
      asList(Inv),
      fields('inv', inv, [...INV_CRITERIA, 'ordering']),
    );

  /** The invoices that are not fully paid. */
  getInvListForPay = (inv: Invoice) =>
    this.ask('mny/getInvListForPay.action', asOptionalList(Inv), fields('inv', inv, SELECTION));

  /** Those that were open before `toDate`. A refusal is a failure, never a balance of nothing. */
  getInvListForBalance = (inv: Invoice) =>
    this.ask('mny/getInvListForPay.action', asList(Inv), fields('inv', inv, SELECTION));

  /** The sum that is still to be paid. The server refuses when there is none. */
  getInvAmtPendingPaidByAttr = (inv: Invoice) =>
    this.ask('mny/getInvAmtPendingPaidByAttr.action', asNumber, fields('inv', inv, REFERENCES));

  /** The invoices of a period. For a single party, the server may answer a sum for each partner. */
  getInvListForReport = (inv: Invoice) =>
    this.ask('mny/getInvListForReport.action', asList(Inv), fields('inv', inv, SELECTION));

  /** The invoice lines of a period. The server may add up those of one product, price and rate. */
  getTransItmInvListForReport = (transItmInv: Partial<TransItmInv>) =>
    this.ask(
      'trans/getTransItmInvListForReport.action',
      asList(TransItmInv),
      fields('transItmInv', transItmInv, ['frDate', 'toDate', 'frId', 'toId', 'ordering']),
    );

  saveInvWithDO = (params: Params) => this.ask('mny/saveInvWithDO.action', asMessage, params);
  doneInvWithDO = (params: Params) => this.ask('mny/doneInvWithDO.action', asMessage, params);
  cancelInvWithDO = (params: Params) => this.ask('mny/cancelInvWithDO.action', asMessage, params);
  deleteInvList = (invIdList: Ids) =>
    this.ask('mny/deleteInvList.action', asMessage, { invIdList });
}
