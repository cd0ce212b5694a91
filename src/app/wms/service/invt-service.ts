/*
 * Reads stock records and their batches, and raises or lowers quantities. Company stock and
 * warehouse stock have separate actions that mirror each other, yet both are read as `Invt`, so
 * the caller has to pick the method that fits the kind of record.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { Invt } from '../entity/invt';
import { InvtItm } from '../entity/invt-itm';

/**
 * Shared by the three lists of stock records, so a name added here is posted by all of them.
 * `satisfies` rejects a name that `Invt` lacks.
 */
const LIST_FIELDS = [
  'invtId',
  'owner',
  'prodId',
  'prodName',
  'type',
  'stat',
  ...PAGING,
] satisfies (keyof Invt)[];

@Injectable({ providedIn: 'root' })
export class InvtService extends ActionService {
  getInvtById = (invtId: Id) => this.ask('invt/getInvtById.action', asRecord(Invt), { invtId });
  getInvtWarehouseById = (invtId: Id) =>
    this.ask('invt/getInvtWarehouseById.action', asRecord(Invt), { invtId });
  getInvtListByAttr = (invt: Invt) =>
    this.ask('invt/getInvtList.action', asList(Invt), fields('invt', invt, LIST_FIELDS));
  getInvtWarehouseListByAttr = (invt: Invt) =>
    this.ask('invt/getInvtWarehouseList.action', asList(Invt), fields('invt', invt, LIST_FIELDS));

  /**
   * `entId` is added here only; the other two lists of stock records drop it even when it is set.
   */
  getRelComInvtListByAttr = (invt: Invt) =>
    this.ask(
      'invt/getRelComInvtList.action',
      asList(Invt),
      fields('invt', invt, ['entId', ...LIST_FIELDS]),
    );

  /** The batches of one stock record. */
  getInvtItmListByAttr = (itm: Partial<InvtItm>) =>
    this.ask(
      'invt/getInvtItmTableList.action',
      asList(InvtItm),
      fields('invtItm', itm, ['invtId', 'prodId', 'prodName', 'type', 'stat', ...PAGING]),
    );

  /** The batches that were stored in a period. The server may add up those of one product. */
  getInvtItmList = (itm: Partial<InvtItm>) =>
    this.ask(
      'invt/getInvtItmList.action',
      asList(InvtItm),
      fields('invtItm', itm, ['frDate', 'toDate', 'invtOwner', 'stat', 'ordering']),
    );

  /**
   * This and the three methods below post `params` as they are: the caller has to supply the
   * complete keys, since no prefix is added.
   */
  addInvtQty = (params: Params) => this.ask('invt/addInvtQty.action', asMessage, params);
  decreaseInvtQty = (params: Params) => this.ask('invt/decreaseInvtQty.action', asMessage, params);
  addInvtWarehouseQty = (params: Params) =>
    this.ask('invt/addInvtWarehouseQty.action', asMessage, params);
  decreaseInvtWarehouseQty = (params: Params) =>
    this.ask('invt/decreaseInvtWarehouseQty.action', asMessage, params);
}
