/*
 * Gives the list screens of both directions their search and the actions on a row. A subclass adds
 * the side, which decides the field that must hold the company and the form that opens.
 */
import { Directive } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { FormParams, MnyTransList } from '../mny-trans-list';
import { PaymentSide } from './payment-sides';

/** The company's payments or receipts. */
@Directive()
export abstract class PaymentList extends MnyTransList<MnyTrans> {
  protected abstract readonly side: PaymentSide;

  protected fetch(query: MnyTrans) {
    // The type and the company come after the spread, so nothing in the query can replace them.
    // The computed key yields frId for PAYMENT and toId for RECEIPT.
    return this.mnyTransService.searchMnyTransList({
      ...query,
      transType: TypeParam.MNYTRANS_TT_PAYMENT,
      [this.side.companyId]: this.shareDataService.userSession.owner,
    });
  }

  protected openForm(params: FormParams): Promise<void> {
    return this.navigation.push(this.side.form, params);
  }

  protected gotoPaymentDetail({ mnyTransId }: MnyTrans): Promise<void> {
    return this.navigation.push('PaymentDetail', { mnyTransId });
  }

  protected cancelMnyTrans(mnyTransId: Id) {
    return this.mnyTransService.cancelMnyTransList(mnyTransId);
  }

  protected deleteMnyTrans(mnyTransId: Id) {
    return this.mnyTransService.deleteMnyTransList(mnyTransId);
  }
}
