import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id } from '@app/core/util/fields';
import { asList, asOutcome } from '@app/core/util/readers';
import { Voucher } from '../entity/voucher';

/** The vouchers of counter orders. */
@Injectable({ providedIn: 'root' })
export class VoucherService {
  private readonly _requestService = inject(RequestService);

  /** Applies the voucher to the order `num1`. */
  checkVoucherAsUsed(voucher: Partial<Voucher>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/checkVoucherAsUsed.action',
      params: fields('voucher', voucher, ['ref', 'num1']),
      read: asOutcome,
    });
  }

  getVoucherListByProdTrans(prodTransId: Id): Reply<Voucher[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getVoucherListByProdTrans.action',
      params: { 'voucher.num1': prodTransId },
      read: asList(Voucher),
    });
  }

  removeTransVoucher(voucher: Partial<Voucher>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/removeTransVoucher.action',
      params: fields('voucher', voucher, ['voucherId', 'num1']),
      read: asOutcome,
    });
  }
}
