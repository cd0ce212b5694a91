import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { MnyTrans } from '../entity/mny-trans';
import { MNY_TRANS_QUERY } from './mny-trans-service';

/** Top-ups of the wallet: money from the company to the provider of the system. */
@Injectable({ providedIn: 'root' })
export class TopUpService {
  private readonly _requestService = inject(RequestService);

  createTopUpMnyTrans(mnyTrans: MnyTrans): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/createTopUpMnyTrans.action',
      params: fields('mnyTrans', mnyTrans, ['frId', 'toId', 'mny']),
      read: asRecord(MnyTrans),
    });
  }

  getTopUpMnyTransByAttr(mnyTrans: MnyTrans): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getTopUpMnyTransByAttr.action',
      params: fields('mnyTrans', mnyTrans, ['mnyTransId', 'frId', 'toId']),
      read: asRecord(MnyTrans),
    });
  }

  getTopUpMnyTransList(mnyTrans: MnyTrans): Reply<MnyTrans[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getTopUpMnyTransList.action',
      params: fields('mnyTrans', mnyTrans, MNY_TRANS_QUERY),
      read: asList(MnyTrans),
    });
  }

  updateTopUpMnyTransListAsPaid(mnyTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/updateTopUpMnyTransListAsPaid.action',
      params: { mnyTransIdList },
      read: asMessage,
    });
  }

  updateTopUpMnyTransListAsNotPaid(mnyTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/updateTopUpMnyTransListAsNotPaid.action',
      params: { mnyTransIdList },
      read: asMessage,
    });
  }

  deleteTopUpMnyTransList(mnyTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteTopUpMnyTransList.action',
      params: { mnyTransIdList },
      read: asMessage,
    });
  }
}
