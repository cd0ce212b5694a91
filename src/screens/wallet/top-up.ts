/*
 * Takes an amount and pays it through the Alipay app in fixed steps: store the top-up, fetch a
 * payment order for it, open the app, then ask the server. The shared state is currMnyTrans; once
 * it has an id, the amount is locked and the payment requests send just that id. A failure at any
 * step ends the attempt and leaves the screen open, and the next tap goes on with the stored
 * top-up. Only a payment that the server confirms leads to the close at the end.
 */
import { Component, inject } from '@angular/core';
import { cashOutline, logoAlipay } from 'ionicons/icons';
import { PayApps } from '@app/core/device/pay-apps';
import { isSessionEnd, mapReply, refusal } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getJsonFromParams } from '@app/core/util/data-converter';
import { fields, Params } from '@app/core/util/fields';
import { TransDataService } from '@app/erp/service/trans-data-service';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { PayOnlineService } from '@app/fms/service/pay-online-service';
import { TopUpService } from '@app/fms/service/top-up-service';
import { preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { SessionPage } from '@screens/base/page/session-page';
import { FormMoney } from '@screens/shared/form/form-money';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';

/** Alipay's answers for "paid" and "being processed". Either way the server has the last word. */
const ALIPAY_ACCEPTED = ['9000', '8000'];

/** Pays a top-up through the Alipay app. A new one is stored when the user chooses how to pay. */
@Component({
  selector: 'top-up',
  imports: [FooterBar, FormMoney, kit],
  template: `
    <screen-page heading="Top Up">
      <div class="card">
        <form-money
          label="Amount"
          required
          [disabled]="disableTotal"
          [(value)]="currMnyTrans.mny"
        />
      </div>
      <div class="card">
        <record-list [loader]="onlinePaymentList">
          <ion-item
            *row="onlinePaymentList"
            button
            detail
            lines="none"
            [attr.aria-label]="'Alipay' | translate"
            (click)="gotoOnlinePayment()"
          >
            <ion-icon [icon]="icons.logoAlipay" />
          </ion-item>
        </record-list>
      </div>
      <footer-bar footer>
        <ion-button (click)="checkOnlinePayment()">
          <ion-icon slot="start" [icon]="icons.cashOutline" />
          {{ 'Check Payment' | translate }}
        </ion-button>
      </footer-bar>
    </screen-page>
  `,
  styles: `
    ion-item ion-icon {
      margin-block: 12px;
      color: #1677ff;
      font-size: 2.75rem;
    }
  `,
})
export class TopUp extends SessionPage<number> {
  private readonly payApps = inject(PayApps);
  private readonly payOnlineService = inject(PayOnlineService);
  private readonly topUpService = inject(TopUpService);
  private readonly transDataService = inject(TransDataService);
  protected readonly icons = { cashOutline, logoAlipay };

  currMnyTrans!: Needed<MnyTrans>;

  /**
   * Passing a function leaves it to the loader when to ask, since the request needs
   * currMnyTrans.toId.
   */
  readonly onlinePaymentList = preload(() => this.initPayModeData());

  /** The amount of a stored top-up can't be changed. */
  get disableTotal(): boolean {
    return !!this.currMnyTrans.mnyTransId;
  }

  /**
   * Built anew on each use, so it picks up the id as soon as gotoOnlinePayment has replaced
   * currMnyTrans.
   */
  private get idParams(): Params {
    return fields('mnyTrans', this.currMnyTrans, ['mnyTransId']);
  }

  async gotoOnlinePayment(): Promise<void> {
    // With an id present, a repeated tap skips the creation. Four taps in the spec lead to a
    // single stored top-up.
    if (!this.currMnyTrans.mnyTransId) {
      const created = await this.run(this.topUpService.createTopUpMnyTrans(this.currMnyTrans));
      if (!created) return;
      // The server's record takes the place of the one passed in, which gives disableTotal and
      // idParams their id.
      this.currMnyTrans = created;
    }
    await this.gotoOnlinePaymentByAlipay();
  }

  async checkOnlinePayment(): Promise<void> {
    const reply = this.payOnlineService.checkPaymentTopUpMnyTransList(this.idParams);
    // Any refusal but an ended session is reworded before run sees it, so the user reads "Payment
    // failure" whatever the server said. An ended session passes unchanged, so that run can still
    // recognise it. A successful check doesn't close the screen here.
    await this.run(
      reply.then((result) =>
        result.ok || isSessionEnd(result.message) ? result : refusal('Payment failure'),
      ),
    );
  }

  /** Only Alipay is offered, whatever else the payee takes. */
  private initPayModeData() {
    // A reply may carry val2 as text, so it is made a number before the strict comparison.
    return mapReply(
      this.transDataService.getCompanyOnlinePaymentListByOwner(this.currMnyTrans.toId),
      (modes) => modes.filter(({ val2 }) => Number(val2) === TypeParam.ONLINE_PAYMENT_T_ALIPAY),
    );
  }

  private async gotoOnlinePaymentByAlipay(): Promise<void> {
    const order = await this.run(
      this.payOnlineService.getAppPaymentForTopUpByAlipay(this.idParams),
    );
    // An undefined order means that the request failed, and the app isn't opened. Otherwise the
    // text is parsed into named values, such as the pay_url that the spec reads.
    if (order !== undefined) await this.openAlipayPayment(getJsonFromParams(order));
  }

  private async openAlipayPayment(order: Record<string, string | undefined>): Promise<void> {
    // A rejected call, as when the app is missing, is caught here and ends in the same error as a
    // status outside ALIPAY_ACCEPTED.
    const resultStatus = await this.payApps.payByAlipay(order).catch(() => '');
    if (ALIPAY_ACCEPTED.includes(resultStatus)) await this.finishAlipayPayment();
    else await this.showAlipayPaymentError();
  }

  private showAlipayPaymentError(): Promise<void> {
    return this.alertError('Payment failure');
  }

  private async finishAlipayPayment(): Promise<void> {
    const reply = this.payOnlineService.checkingPaymentForTopUpByAlipay(this.idParams);
    // An accepted status alone isn't enough. If the app says "9000" but the money hasn't arrived,
    // run shows the server's refusal and the screen stays open for another try.
    if (await this.run(reply)) await this.todoAfterPayment();
  }

  private async todoAfterPayment(): Promise<void> {
    // The message isn't awaited, so closing doesn't have to wait for it.
    void this.dialogs.showSuccess('Payment successfully');
    await this.close(SystemParam.RS_YES);
  }
}
