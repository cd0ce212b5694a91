import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { PickTrans } from '../entity/pick-trans';
import { PickTransItm } from '../entity/pick-trans-itm';

const QUERY_FIELDS = [
  'pickTransId',
  'transId',
  'ref',
  'frId',
  'toId',
  'stat',
] satisfies (keyof PickTrans)[];

/** Pick orders and their lines. */
@Injectable({ providedIn: 'root' })
export class PickingService {
  private readonly _requestService = inject(RequestService);

  /** Creates the pick order of a delivery order in the given warehouse. */
  gotoPickingByAuto(prodTransfId: Id, frWarehouseId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/gotoPickingByAuto.action',
      params: {
        'prodTransf.prodTransfId': prodTransfId,
        'prodTransf.frWarehouseId': frWarehouseId,
      },
      read: asOutcome,
    });
  }

  getPickTransByAttr(pickTrans: Partial<PickTrans>): Reply<PickTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'pick/getPickTransByAttr.action',
      params: fields('pickTrans', pickTrans, QUERY_FIELDS),
      read: asRecord(PickTrans),
    });
  }

  getPickTransListByAttr(pickTrans: Partial<PickTrans>): Reply<PickTrans[]> {
    return this._requestService.requestByPostWithToken({
      url: 'pick/getPickTransList.action',
      params: fields('pickTrans', pickTrans, [...QUERY_FIELDS, ...PERIOD_AND_PAGING]),
      read: asList(PickTrans),
    });
  }

  enablePickTransList(pickTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'pick/enablePickTransList.action',
      params: { pickTransIdList },
      read: asMessage,
    });
  }

  disablePickTransList(pickTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'pick/disablePickTransList.action',
      params: { pickTransIdList },
      read: asMessage,
    });
  }

  donePickTransList(pickTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'pick/donePickTransList.action',
      params: { pickTransIdList },
      read: asMessage,
    });
  }

  deletePickTransList(pickTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'pick/deletePickTransListByStat.action',
      params: { pickTransIdList },
      read: asMessage,
    });
  }

  getPickTransItmList(pickTransItm: Partial<PickTransItm>): Reply<PickTransItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'pick/getPickTransItmList.action',
      params: fields('pickTransItm', pickTransItm, ['pickTransId', 'pickTransItmId']),
      read: asList(PickTransItm),
    });
  }

  deletePickTransItmList(pickTransItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'pick/deletePickTransItmList.action',
      params: { pickTransItmIdList },
      read: asMessage,
    });
  }
}
