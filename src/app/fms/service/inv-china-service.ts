import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, Params } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asRecord } from '@app/core/util/readers';
import { Inv } from '../entity/inv';
import { INV_CRITERIA, INV_PAGE } from './inv-fields';

type Invoice = Partial<Inv>;

/** The tax invoices of a company in China. */
@Injectable({ providedIn: 'root' })
export class InvChinaService {
  private readonly _requestService = inject(RequestService);

  getChinaInvByAttr({ invId, transType = 0 }: Invoice): Reply<Inv> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getChinaInvByAttr.action',
      params: fields('inv', { invId, transType }, ['invId', 'transType']),
      read: asRecord(Inv),
    });
  }

  /** One page of tax invoices. */
  searchChinaInvList(inv: Invoice): Reply<Inv[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getChinaInvList.action',
      params: fields('inv', inv, INV_PAGE),
      read: asList(Inv),
    });
  }

  getChinaInvListByAttr(inv: Invoice): Reply<Inv[]> {
    return this.searchChinaInvList(inv);
  }

  getChinaInvListCount(inv: Invoice): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getChinaInvListCount.action',
      params: fields('inv', inv, INV_CRITERIA),
      read: asNumber,
    });
  }

  /** Gives a tax invoice its number. */
  updateChinaInvCustRef(inv: Invoice): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/updateChinaInvCustRef.action',
      params: fields('inv', inv, ['invId', 'custRef']),
      read: asMessage,
    });
  }

  saveChinaInvData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/saveChinaInvData.action',
      params,
      read: asMessage,
    });
  }

  doneChinaInvDataFromSelected(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/doneChinaInvDataFromSelected.action',
      params,
      read: asMessage,
    });
  }

  doneChinaInvDataFromOrder(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/doneChinaInvDataFromOrder.action',
      params,
      read: asMessage,
    });
  }

  undoPayChinaInvList(invIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/undoPayChinaInvList.action',
      params: { invIdList },
      read: asMessage,
    });
  }

  deleteChinaInvList(invIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteChinaInvList.action',
      params: { invIdList },
      read: asMessage,
    });
  }
}
