/*
 * Edits the pay mode of the MnyTrans that the parent form passes in, and for a cheque its val1 and
 * val2 as well. The two-way bindings write straight into that object, so there are no outputs: the
 * parent finds the choices in its own draft.
 */
import { Component, Input } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { payModeChoice } from '@app/erp/entity/system-info';
import { Bank } from '@app/fms/entity/bank';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { Loader } from '@screens/base/loading/loader';
import { formKit } from '@screens/shared/form/form-kit';

/** The lines of a form for the pay mode and, for a cheque, its bank and number. */
@Component({
  selector: 'pay-mode-fields',
  imports: [formKit],
  template: `
    <form-choice label="Pay Mode" [options]="payModeList" [(value)]="mnyTrans.payType" />
    @if (showBank) {
      <form-choice
        label="Bank"
        key="labelName"
        text="labelName"
        [options]="bankList"
        [(value)]="mnyTrans.val1"
      />
      <form-text label="Cheque NO." [(value)]="mnyTrans.val2" />
    }
  `,
})
export class PayModeFields {
  @Input({ required: true }) mnyTrans!: MnyTrans;
  @Input({ required: true }) payModeList!: Loader<ReturnType<typeof payModeChoice>[]>;
  @Input({ required: true }) bankList!: Loader<Bank[]>;

  /**
   * Worked out anew at each check, so the bank and number appear at once when a cheque is chosen,
   * and from the start if the payment already has that mode.
   */
  protected get showBank(): boolean {
    return this.mnyTrans.payType === TypeParam.PRODTRANS_PT_CHEQUE;
  }
}
