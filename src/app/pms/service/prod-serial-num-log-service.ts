import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { ProdSerialNumLog } from '../entity/prod-serial-num-log';

const QUERY_FIELDS = [
  'prodSerialNumId',
  'frId',
  'toId',
  'toIdOwner',
  'prodSerialNum',
  'ordering',
] satisfies (keyof ProdSerialNumLog)[];

@Injectable({ providedIn: 'root' })
export class ProdSerialNumLogService {
  private readonly _requestService = inject(RequestService);

  /** The lines of one serial number, named by its id or its text. */
  getProdSerialNumLogListForPublic(log: ProdSerialNumLog): Reply<ProdSerialNumLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdSerialNumLogListForPublic.action',
      params: fields('prodSerialNumLog', log, ['prodSerialNumId', 'prodSerialNum']),
      read: asList(ProdSerialNumLog),
    });
  }

  getProdSerialNumLogList(log: ProdSerialNumLog): Reply<ProdSerialNumLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdSerialNumLogList.action',
      params: fields('prodSerialNumLog', log, QUERY_FIELDS),
      read: asList(ProdSerialNumLog),
    });
  }

  getProdSerialNumLogListForReceivingItm(log: ProdSerialNumLog): Reply<ProdSerialNumLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdSerialNumLogListForReceivingItm.action',
      params: fields('prodSerialNumLog', log, QUERY_FIELDS),
      read: asList(ProdSerialNumLog),
    });
  }

  getProdSerialNumLogListForInvtItm(log: ProdSerialNumLog): Reply<ProdSerialNumLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdSerialNumLogListForInvtItm.action',
      params: fields('prodSerialNumLog', log, QUERY_FIELDS),
      read: asList(ProdSerialNumLog),
    });
  }

  getProdSerialNumLogListForInvt(log: ProdSerialNumLog): Reply<ProdSerialNumLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdSerialNumLogListForInvt.action',
      params: fields('prodSerialNumLog', log, QUERY_FIELDS),
      read: asList(ProdSerialNumLog),
    });
  }

  getProdSerialNumLogListForDeliveryOrder(log: ProdSerialNumLog): Reply<ProdSerialNumLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdSerialNumLogListForDeliveryOrder.action',
      params: fields('prodSerialNumLog', log, QUERY_FIELDS),
      read: asList(ProdSerialNumLog),
    });
  }

  auditProdSerialNumLogListByAttr(log: ProdSerialNumLog): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/auditProdSerialNumLogListByAttr.action',
      params: fields('prodSerialNumLog', log, [
        'prodSerialNumLogId',
        'prodSerialNumId',
        'prodSerialNum',
      ]),
      read: asMessage,
    });
  }

  /** Marks the pieces as transferred out. */
  assignedProdSerialNumLogList(prodSerialNumLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/assignedProdSerialNumLogList.action',
      params: { prodSerialNumLogIdList },
      read: asMessage,
    });
  }

  enableProdSerialNumLogList(prodSerialNumLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/enableProdSerialNumLogList.action',
      params: { prodSerialNumLogIdList },
      read: asMessage,
    });
  }

  disableProdSerialNumLogList(prodSerialNumLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/disableProdSerialNumLogList.action',
      params: { prodSerialNumLogIdList },
      read: asMessage,
    });
  }

  deleteProdSerialNumLogList(prodSerialNumLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteProdSerialNumLogList.action',
      params: { prodSerialNumLogIdList },
      read: asMessage,
    });
  }

  deleteProdSerialNumLogListForDeliveryOrder(prodSerialNumLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteProdSerialNumLogListForDeliveryOrder.action',
      params: { prodSerialNumLogIdList },
      read: asMessage,
    });
  }
}
