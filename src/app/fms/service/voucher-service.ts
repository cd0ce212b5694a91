/*
 * Applies vouchers to a counter order, lists those of an order and removes them again. In all
 * three requests `num1` carries the order's id.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id } from '@app/core/util/fields';
import { asList, asOutcome } from '@app/core/util/readers';
import { Voucher } from '../entity/voucher';

/** The vouchers of counter orders. */
@Injectable({ providedIn: 'root' })
export class VoucherService extends ActionService {
  /** Applies the voucher to the order `num1`. */
  checkVoucherAsUsed = (voucher: Partial<Voucher>) =>
    this.ask(
      'mny/checkVoucherAsUsed.action',
      asOutcome,
      fields('voucher', voucher, ['ref', 'num1']),
    );

  /**
   * Builds the key by hand because the caller has only the order's id: 25 is sent as
   * "voucher.num1" = 25.
   */
  getVoucherListByProdTrans = (prodTransId: Id) =>
    this.ask('mny/getVoucherListByProdTrans.action', asList(Voucher), {
      'voucher.num1': prodTransId,
    });

  /**
   * Removal goes by `voucherId`, whereas applying goes by `ref`.
   */
  removeTransVoucher = (voucher: Partial<Voucher>) =>
    this.ask(
      'mny/removeTransVoucher.action',
      asOutcome,
      fields('voucher', voucher, ['voucherId', 'num1']),
    );
}
