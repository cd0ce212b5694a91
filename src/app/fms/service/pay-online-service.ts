/*
 * Starts online payments with Alipay or WeiXin Pay and checks whether they went through. A payment
 * begins with an order for the app, a QR code to scan or the customer's own code, and a checking
 * call then asks for its result. Every method passes its params on unchanged, so the caller
 * supplies the prefixed id. Counter orders and top-ups have separate actions, so the check must
 * match the call that started the payment.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { Params } from '@app/core/util/fields';
import { asMessage, asRawText, asRecord } from '@app/core/util/readers';
import { Attachment } from '@app/erp/entity/attachment';
import { WeiXinPayOrder } from '../entity/wei-xin-pay-order';

/**
 * Online payment of a counter order ("prodTrans.prodTransId") or of a top-up
 * ("mnyTrans.mnyTransId"). A check is refused until the money has arrived.
 */
@Injectable({ providedIn: 'root' })
export class PayOnlineService extends ActionService {
  /** The order for the payment app: "key=value" pairs joined by "&". */
  getAppPaymentForAlipay = (params: Params) =>
    this.ask('payonline/getAppPaymentForAlipay.action', asRawText, params);
  /**
   * Belongs to the counter order; a top-up is checked with `checkingPaymentForTopUpByAlipay`.
   */
  checkingPaymentForAlipay = (params: Params) =>
    this.ask('payonline/checkingPaymentForAlipay.action', asMessage, params);

  /** The picture that the customer scans. */
  getFacePaymentQRCodeForAlipay = (params: Params) =>
    this.ask('payonline/getFacePaymentQRCodeForAlipay.action', asRecord(Attachment), params);

  /** Pays with the customer's own code, which goes in "mnyTrans.val2". */
  facePaymentByUserForAlipay = (params: Params) =>
    this.ask('payonline/facePaymentByUserForAlipay.action', asMessage, params);
  /**
   * Read as a `WeiXinPayOrder` record, whereas the Alipay order is raw text, so the two replies
   * cannot be handled alike.
   */
  getAppPaymentForWeiXinPay = (params: Params) =>
    this.ask('payonline/getAppPaymentForWeiXinPay.action', asRecord(WeiXinPayOrder), params);
  getFacePaymentQRCodeForWeiXinPay = (params: Params) =>
    this.ask('payonline/getFacePaymentQRCodeForWeiXinPay.action', asRecord(Attachment), params);
  checkingPaymentForWeiXinPay = (params: Params) =>
    this.ask('payonline/checkingPaymentForWeiXinPay.action', asMessage, params);
  facePaymentByUserForWeiXinPay = (params: Params) =>
    this.ask('payonline/facePaymentByUserForWeiXinPay.action', asMessage, params);
  /**
   * Raw text again, as for a counter order; a reader that parses the reply would not fit.
   */
  getAppPaymentForTopUpByAlipay = (params: Params) =>
    this.ask('payonline/getAppPaymentForTopUpByAlipay.action', asRawText, params);
  checkingPaymentForTopUpByAlipay = (params: Params) =>
    this.ask('payonline/checkingPaymentForTopUpByAlipay.action', asMessage, params);
  getAppPaymentForTopUpByWeiXinPay = (params: Params) =>
    this.ask('payonline/getAppPaymentForTopUpByWeiXinPay.action', asRecord(WeiXinPayOrder), params);
  checkingPaymentForTopUpByWeiXinPay = (params: Params) =>
    this.ask('payonline/checkingPaymentForTopUpByWeiXinPay.action', asMessage, params);
  /**
   * Named for a list and not for one provider, unlike the two checks above.
   */
  checkPaymentTopUpMnyTransList = (params: Params) =>
    this.ask('payonline/checkPaymentTopUpMnyTransList.action', asMessage, params);
}
