import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { Invt } from '../entity/invt';
import { InvtItm } from '../entity/invt-itm';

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
export class InvtService {
  private readonly _requestService = inject(RequestService);

  getInvtById(invtId: Id): Reply<Invt> {
    return this._requestService.requestByPostWithToken({
      url: 'invt/getInvtById.action',
      params: { invtId },
      read: asRecord(Invt),
    });
  }

  getInvtWarehouseById(invtId: Id): Reply<Invt> {
    return this._requestService.requestByPostWithToken({
      url: 'invt/getInvtWarehouseById.action',
      params: { invtId },
      read: asRecord(Invt),
    });
  }

  getInvtListByAttr(invt: Invt): Reply<Invt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'invt/getInvtList.action',
      params: fields('invt', invt, LIST_FIELDS),
      read: asList(Invt),
    });
  }

  getInvtWarehouseListByAttr(invt: Invt): Reply<Invt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'invt/getInvtWarehouseList.action',
      params: fields('invt', invt, LIST_FIELDS),
      read: asList(Invt),
    });
  }

  getRelComInvtListByAttr(invt: Invt): Reply<Invt[]> {
    return this._requestService.requestByPostWithToken({
      url: 'invt/getRelComInvtList.action',
      params: fields('invt', invt, ['entId', ...LIST_FIELDS]),
      read: asList(Invt),
    });
  }

  /** The batches of one stock record. */
  getInvtItmListByAttr(itm: Partial<InvtItm>): Reply<InvtItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'invt/getInvtItmTableList.action',
      params: fields('invtItm', itm, ['invtId', 'prodId', 'prodName', 'type', 'stat', ...PAGING]),
      read: asList(InvtItm),
    });
  }

  /** The batches of all products that were stored in a period. */
  getInvtItmList(itm: Partial<InvtItm>): Reply<InvtItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'invt/getInvtItmList.action',
      params: fields('invtItm', itm, ['frDate', 'toDate', 'invtOwner', 'stat', 'ordering']),
      read: asList(InvtItm),
    });
  }

  addInvtQty(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'invt/addInvtQty.action',
      params,
      read: asMessage,
    });
  }

  decreaseInvtQty(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'invt/decreaseInvtQty.action',
      params,
      read: asMessage,
    });
  }

  addInvtWarehouseQty(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'invt/addInvtWarehouseQty.action',
      params,
      read: asMessage,
    });
  }

  decreaseInvtWarehouseQty(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'invt/decreaseInvtWarehouseQty.action',
      params,
      read: asMessage,
    });
  }
}
