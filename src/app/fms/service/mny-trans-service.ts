import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Id } from '@app/core/util/fields';

/** Payments and receipts. */
@Injectable({ providedIn: 'root' })
export class MnyTransService {
  private readonly _requestService = inject(RequestService);

  /** A new payment to a company. */
  gotoMnyTransPayment(toId: Id): Reply<{ mnyTransId: number }> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransPayment.action',
      params: { 'mnyTrans.toId': toId },
    });
  }

  /** A new receipt from a company. */
  gotoMnyTransReceiving(frId: Id): Reply<{ mnyTransId: number }> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransReceiving.action',
      params: { 'mnyTrans.frId': frId },
    });
  }

  /** A new payment; whom it goes to is chosen later. */
  gotoMnyTransPaymentWithoutPayee(): Reply<{ mnyTransId: number }> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransPaymentWithoutPayee.action',
    });
  }

  /** A new receipt; who pays is chosen later. */
  gotoMnyTransReceivingWithoutPayer(): Reply<{ mnyTransId: number }> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransReceivingWithoutPayer.action',
    });
  }
}
