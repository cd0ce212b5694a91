import { Component, inject } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { Id, Params, fields } from '@app/core/util/fields';
import { LookupService } from '@app/erp/service/lookup-service';
import { PrintService } from '@app/erp/service/print-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { preload } from '@screens/base/loading/loader';
import { RecordPage } from '@screens/base/page/record-page';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';

const { PRODTRANS_PT_CASH, PRODTRANS_PT_CHEQUE, PRODTRANS_PT_PAYLATER } = TypeParam;

/** Takes the payment of a counter order, and closes with true once it is settled. */
@Component({
  selector: 'pos-payment',
  imports: [kit, formKit, DetailLine, FooterBar],
  template: `
    <screen-page heading="Payment">
      @if (record; as order) {
        <div class="card">
          <detail-line label="Amount" [text]="order.curr + ' ' + (order.mnySale | money)" />
          <form-choice
            label="Pay Mode"
            [options]="payModeList"
            key="val2"
            text="text1"
            [(value)]="payMode"
          />
          @if (showBank) {
            <form-choice
              label="Bank"
              [options]="bankList"
              key="labelName"
              text="labelName"
              [(value)]="currMnyTrans.val1"
            />
            <form-text label="Cheque NO." [(value)]="currMnyTrans.val2" />
          }
          <form-note label="Remark" [(value)]="currMnyTrans.rmk" />
        </div>
      }
      <footer-bar footer>
        <ion-button [disabled]="!record || !payMode" (click)="paymentCurrOrder()">{{
          'Done' | translate
        }}</ion-button>
      </footer-bar>
    </screen-page>
  `,
})
export class POSPayment extends RecordPage<ProdTrans, true> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly lookupService = inject(LookupService);
  private readonly printService = inject(PrintService);

  prodTransId: Id;

  protected payMode?: string;
  protected readonly currMnyTrans = { val1: '', val2: '', rmk: '' };
  protected readonly bankList = preload(() => this.lookupService.get('S_K_TRANS_BANK_LIST'));
  protected readonly payModeList = preload(
    () => this.lookupService.get('S_K_TRANS_PAYMODE_LIST_POS'),
    ([first]) => (this.payMode ??= first?.val2),
  );

  protected get showBank(): boolean {
    return Number(this.payMode) === PRODTRANS_PT_CHEQUE;
  }

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    void this.load();
  }

  protected read() {
    return this.prodTransService.getProdTransByAttr({
      prodTransId: this.prodTransId,
      ref: '',
      custRef: '',
    });
  }

  protected async paymentCurrOrder(): Promise<void> {
    const order = this.record!;
    const payType = Number(this.payMode);
    const reply = this.prodTransService.paySaleProdTransForPOS({
      'prodTrans.prodTransId': this.prodTransId,
      'prodTrans.payType': payType,
      'prodTransf.shipType': TypeParam.SHIP_T_COUNTER,
      ...this.paymentParams(order, payType),
    });
    if (!(await this.run(reply))) return;
    await this.close(true);
    if (payType !== PRODTRANS_PT_PAYLATER)
      await this.openPdf(this.printService.getProdTransReceiptData(order), 'order_receipt.pdf');
  }

  private paymentParams({ prodTransId, mnySale: mny }: ProdTrans, payType: number): Params {
    if (payType === PRODTRANS_PT_PAYLATER) return { 'mnyTrans.mny': 0 };
    const payment = { ...this.currMnyTrans, mny };
    if (payType !== PRODTRANS_PT_CASH)
      return fields('mnyTrans', payment, ['mny', 'val1', 'val2', 'rmk']);
    return {
      ...fields('mnyTrans', { ...payment, val2: mny }, ['mny', 'val2', 'rmk']),
      ...fields('prodTransAttr', { prodTransId, float1: mny }, ['prodTransId', 'float1']),
    };
  }
}
