import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Params } from '@app/core/util/fields';
import { asMessage, asRawText, asRecord } from '@app/core/util/readers';
import { Attachment } from '@app/erp/entity/attachment';
import { WeiXinPayOrder } from '../entity/wei-xin-pay-order';

/**
 * Online payment of a counter order ("prodTrans.prodTransId") or of a top-up
 * ("mnyTrans.mnyTransId"). A check is refused until the money has arrived.
 */
@Injectable({ providedIn: 'root' })
export class PayOnlineService {
  private readonly _requestService = inject(RequestService);

  /** The order for the payment app: "key=value" pairs joined by "&". */
  getAppPaymentForAlipay(params: Params): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/getAppPaymentForAlipay.action',
      params,
      read: asRawText,
    });
  }

  checkingPaymentForAlipay(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/checkingPaymentForAlipay.action',
      params,
      read: asMessage,
    });
  }

  /** The picture that the customer scans. */
  getFacePaymentQRCodeForAlipay(params: Params): Reply<Attachment> {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/getFacePaymentQRCodeForAlipay.action',
      params,
      read: asRecord(Attachment),
    });
  }

  /** Pays with the customer's own code, which goes in "mnyTrans.val2". */
  facePaymentByUserForAlipay(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/facePaymentByUserForAlipay.action',
      params,
      read: asMessage,
    });
  }

  getAppPaymentForWeiXinPay(params: Params): Reply<WeiXinPayOrder> {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/getAppPaymentForWeiXinPay.action',
      params,
      read: asRecord(WeiXinPayOrder),
    });
  }

  getFacePaymentQRCodeForWeiXinPay(params: Params): Reply<Attachment> {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/getFacePaymentQRCodeForWeiXinPay.action',
      params,
      read: asRecord(Attachment),
    });
  }

  checkingPaymentForWeiXinPay(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/checkingPaymentForWeiXinPay.action',
      params,
      read: asMessage,
    });
  }

  facePaymentByUserForWeiXinPay(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/facePaymentByUserForWeiXinPay.action',
      params,
      read: asMessage,
    });
  }

  getAppPaymentForTopUpByAlipay(params: Params): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/getAppPaymentForTopUpByAlipay.action',
      params,
      read: asRawText,
    });
  }

  checkingPaymentForTopUpByAlipay(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/checkingPaymentForTopUpByAlipay.action',
      params,
      read: asMessage,
    });
  }

  getAppPaymentForTopUpByWeiXinPay(params: Params): Reply<WeiXinPayOrder> {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/getAppPaymentForTopUpByWeiXinPay.action',
      params,
      read: asRecord(WeiXinPayOrder),
    });
  }

  checkingPaymentForTopUpByWeiXinPay(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/checkingPaymentForTopUpByWeiXinPay.action',
      params,
      read: asMessage,
    });
  }

  checkPaymentTopUpMnyTransList(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payonline/checkPaymentTopUpMnyTransList.action',
      params,
      read: asMessage,
    });
  }
}
