import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Id } from '@app/core/util/fields';
import { asRecord } from '@app/core/util/readers';
import { MnyTrans } from '../entity/mny-trans';

/** Payments and receipts. */
@Injectable({ providedIn: 'root' })
export class MnyTransService {
  private readonly _requestService = inject(RequestService);

  /** A new payment to a company. */
  gotoMnyTransPayment(toId: Id): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransPayment.action',
      params: { 'mnyTrans.toId': toId },
      read: asRecord(MnyTrans),
    });
  }

  /** A new receipt from a company. */
  gotoMnyTransReceiving(frId: Id): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransReceiving.action',
      params: { 'mnyTrans.frId': frId },
      read: asRecord(MnyTrans),
    });
  }

  /** A new payment; whom it goes to is chosen later. */
  gotoMnyTransPaymentWithoutPayee(): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransPaymentWithoutPayee.action',
      read: asRecord(MnyTrans),
    });
  }

  /** A new receipt; who pays is chosen later. */
  gotoMnyTransReceivingWithoutPayer(): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransReceivingWithoutPayer.action',
      read: asRecord(MnyTrans),
    });
  }
}
