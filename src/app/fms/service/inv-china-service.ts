/*
 * Sends the requests about Chinese tax invoices, which use the same Inv record and search fields
 * as ordinary invoices but have their own actions. Searching and counting take an invoice as a
 * query, while saving and completing take parameters that the caller has already put together.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, Params } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asRecord } from '@app/core/util/readers';
import { Inv } from '../entity/inv';
import { INV_CRITERIA, INV_PAGE } from './inv-fields';

type Invoice = Partial<Inv>;

/** The tax invoices of a company in China. */
@Injectable({ providedIn: 'root' })
export class InvChinaService extends ActionService {
  /**
   * A missing `transType` becomes 0, so `{ invId: 5 }` is sent as 5 and 0. The default replaces
   * undefined only; null stays null.
   */
  getChinaInvByAttr = ({ invId, transType = 0 }: Invoice) =>
    this.ask(
      'mny/getChinaInvByAttr.action',
      asRecord(Inv),
      fields('inv', { invId, transType }, ['invId', 'transType']),
    );

  /** One page of tax invoices. */
  searchChinaInvList = (inv: Invoice) =>
    this.ask('mny/getChinaInvList.action', asList(Inv), fields('inv', inv, INV_PAGE));
  /**
   * Passes through searchChinaInvList, so the paging fields apply here too, unlike in InvService's
   * method of the same kind.
   */
  getChinaInvListByAttr = (inv: Invoice) => this.searchChinaInvList(inv);
  /**
   * Leaves out the paging fields, so the count is for the whole search and not for one page.
   */
  getChinaInvListCount = (inv: Invoice) =>
    this.ask('mny/getChinaInvListCount.action', asNumber, fields('inv', inv, INV_CRITERIA));

  /** Gives a tax invoice its number. */
  updateChinaInvCustRef = (inv: Invoice) =>
    this.ask(
      'mny/updateChinaInvCustRef.action',
      asMessage,
      fields('inv', inv, ['invId', 'custRef']),
    );

  /**
   * The parameters go out unchanged, so their names must already be in the form that the action
   * expects.
   */
  saveChinaInvData = (params: Params) => this.ask('mny/saveChinaInvData.action', asMessage, params);
  doneChinaInvDataFromSelected = (params: Params) =>
    this.ask('mny/doneChinaInvDataFromSelected.action', asMessage, params);
  doneChinaInvDataFromOrder = (params: Params) =>
    this.ask('mny/doneChinaInvDataFromOrder.action', asMessage, params);
  undoPayChinaInvList = (invIdList: Ids) =>
    this.ask('mny/undoPayChinaInvList.action', asMessage, { invIdList });
  deleteChinaInvList = (invIdList: Ids) =>
    this.ask('mny/deleteChinaInvList.action', asMessage, { invIdList });
}
