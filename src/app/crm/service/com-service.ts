import { inject, Injectable } from '@angular/core';
import { DataAcs } from '@app/cms/entity/data-acs';
import { WebSite } from '@app/cms/entity/web-site';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { MessageData } from '@app/erp/entity/message-data';
import { Ent } from '../entity/ent';

/**
 * Companies and their distributors. A "RelSupplier" is a company that ours trades with, and a
 * "RelParSupplier" one whose products ours distributes.
 */
@Injectable({ providedIn: 'root' })
export class ComService {
  private readonly _requestService = inject(RequestService);

  getComById(entId: Id): Reply<Ent> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getEntById.action',
      params: { entId },
      read: asRecord(Ent),
    });
  }

  getRelSupplierList(params: Params): Reply<Ent[]> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getRelSupplierList.action',
      params,
      read: asList(Ent),
    });
  }

  getRelSupplierListWithOwner(params: Params): Reply<Ent[]> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getRelSupplierListWithOwner.action',
      params,
      read: asList(Ent),
    });
  }

  getRelParSupplierList(params: Params): Reply<Ent[]> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getRelParSupplierList.action',
      params,
      read: asList(Ent),
    });
  }

  getRelParSupplierListWithOwner(params: Params): Reply<Ent[]> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getRelParSupplierListWithOwner.action',
      params,
      read: asList(Ent),
    });
  }

  // Requests to distribute

  /** The suppliers to which any company may apply as a distributor. */
  getPublicDistributorSupplierList(params?: Params): Reply<WebSite[]> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getPublicDistributorSupplierList.action',
      params,
      read: asList(WebSite),
    });
  }

  /** The requests that a company has sent (`frId`) or received (`referId`). */
  getDistributorSupplierRequestList(message: Partial<MessageData>): Reply<MessageData[]> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getDistributorSupplierRequestList.action',
      params: fields('message', message, ['referId', 'frId', ...PAGING]),
      read: asList(MessageData),
    });
  }

  sendDistributorSupplierRequest(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'ent/sendDistributorSupplierRequest.action',
      params,
      read: asMessage,
    });
  }

  approveDistributorSupplierRequestList(messageIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'ent/approveDistributorSupplierRequestList.action',
      params: { messageIdList },
      read: asMessage,
    });
  }

  rejectDistributorSupplierRequestList(messageIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'ent/rejectDistributorSupplierRequestList.action',
      params: { messageIdList },
      read: asMessage,
    });
  }

  deleteDistributorSupplierRequestListByStat(messageIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'ent/deleteDistributorSupplierRequestListByStat.action',
      params: { messageIdList },
      read: asMessage,
    });
  }

  deleteDistributorSupplierRequestList(messageIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'ent/deleteDistributorSupplierRequestList.action',
      params: { messageIdList },
      read: asMessage,
    });
  }

  // Distributors, and their access to the company's data

  createRelComForDistributor(ent: Partial<Ent>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'ent/createRelComForDistributor.action',
      params: fields('ent', ent, ['name', 'email']),
      read: asMessage,
    });
  }

  getRelComListForDistributor(dataAcs: DataAcs): Reply<DataAcs[]> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getRelComListForDistributor.action',
      params: fields('dataAcs', dataAcs, PAGING),
      read: asList(DataAcs),
    });
  }

  enableRelComListForDistributor(entIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'ent/enableRelComListForDistributor.action',
      params: { entIdList },
      read: asMessage,
    });
  }

  disableRelComListForDistributor(entIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'ent/disableRelComListForDistributor.action',
      params: { entIdList },
      read: asMessage,
    });
  }
}
