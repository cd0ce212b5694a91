/*
 * Builds a new payment for one invoice and sends it together with that invoice. read fetches the
 * invoice and the partner's usual pay mode, decides whether money goes out or comes in, and
 * proposes the open amount for today. Only then can the accounts load, since they are filtered by
 * the invoice's currency. When the server refuses the payment, the invoice is read again, so the
 * form can propose what is still open.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, mapReply, Reply, success } from '@app/core/entity/result';
import { today } from '@app/core/entity/today';
import { Id } from '@app/core/util/fields';
import { CustomerService } from '@app/crm/service/customer-service';
import { LookupService } from '@app/erp/service/lookup-service';
import { Inv, isIssued, openAmount } from '@app/fms/entity/inv';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { InvService } from '@app/fms/service/inv-service';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { Loader, preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { leafAccounts } from '../leaf-accounts';
import { PayModeFields } from './pay-mode-fields';
import { PAYMENT, PaymentSide, RECEIPT } from './payment-sides';

/** Pays a purchase invoice, or receives the money for a sales invoice, in full or in part. */
@Component({
  selector: 'inv-payment',
  imports: [PayModeFields, formKit, kit],
  template: `
    <screen-page [heading]="side.title">
      @if (record; as payment) {
        <div class="card">
          @if (payByChartOfAccout) {
            <form-choice
              key="stmtId"
              text="labelName"
              [label]="side.stmtLabel"
              [options]="paymentList"
              [(value)]="payment.stmtId"
            />
          }
          <form-money required label="Amount" [curr]="currInv.curr" [(value)]="payment.mny" />
          <pay-mode-fields [mnyTrans]="payment" [payModeList]="payModeList" [bankList]="bankList" />
          <form-text required type="pastDay" label="Date" [(value)]="payment.transDate" />
          <form-note label="Remark" [(value)]="payment.rmk" />
        </div>
      }
      <save-bar footer text="Done" [screen]="this" />
    </screen-page>
  `,
})
export class InvPayment extends FormPage<MnyTrans> {
  private readonly customerService = inject(CustomerService);
  private readonly invService = inject(InvService);
  private readonly lookupService = inject(LookupService);
  private readonly mnyTransService = inject(MnyTransService);

  /**
   * read makes up the payment itself instead of fetching one, so there is no stored record behind
   * this form.
   */
  protected override isStored = false;
  invId: Needed<Id>;
  /**
   * An empty invoice stands here until read replaces it, so the template and the account filter
   * have an object to look at.
   */
  protected currInv = new Inv();
  protected side: PaymentSide = PAYMENT;
  protected readonly payByChartOfAccout = inject(FuncService).checkCurrWebSiteFuncByVal(
    FuncParam.FINANCE_PAY_BY_CHART_OF_ACCOUNT,
  );

  /**
   * Not preloaded like the two lists below, because its filter needs the currency of the invoice.
   */
  readonly paymentList = new Loader(() => this.loadingChartOfAccountData());
  protected readonly payModeList = preload(() => this.lookupService.getPayModeChoices());
  protected readonly bankList = preload(() => this.lookupService.get('S_K_TRANS_BANK_LIST'));

  /** The partner's pay mode is in before the form shows, so that it replaces no choice. */
  protected async read(): Reply<MnyTrans> {
    // The invoice is required, so dataOf unwraps it. The pay mode is only a convenience: its reply
    // is kept whole, and one without data just leaves payType undefined.
    const [inv, preset] = await Promise.all([
      dataOf(this.loadingInvData()),
      this.loadingCustPaymentData(),
    ]);
    this.currInv = inv;
    // An invoice that the company has issued brings money in; otherwise the company pays.
    this.side = isIssued(inv) ? RECEIPT : PAYMENT;
    const payment = { mny: openAmount(inv), payType: preset.data?.num1, transDate: today() };
    return success(Object.assign(new MnyTrans(), payment));
  }

  protected override onLoaded(): Promise<void> {
    return this.paymentList.load();
  }

  private loadingInvData(): Reply<Inv> {
    return this.invService.getInvByAttr(Object.assign(new Inv(), { invId: this.invId }));
  }

  private loadingCustPaymentData() {
    return this.customerService.getCustPaymentDataByInvId(this.invId);
  }

  private loadingChartOfAccountData() {
    // Leaf accounts are found in the full list, before the currency filter. The other way round, a
    // parent whose children are in another currency would pass for a leaf.
    return mapReply(this.lookupService.get('S_K_COA_PAYMENT_LIST'), (accounts) =>
      leafAccounts(accounts).filter(({ curr }) => curr === this.currInv.curr),
    );
  }

  /**
   * The refused result is still returned after the invoice has been read again, so the caller
   * learns of the failure with the amount already up to date.
   */
  protected async write(payment: MnyTrans): Reply {
    const result = await this.mnyTransService.payInvByMnyTrans(payment, this.currInv);
    if (!result.ok) await this.updateOpenAmount(payment);
    return result;
  }

  /** A colleague may have paid a part meanwhile. An amount that the user has typed stays. */
  private async updateOpenAmount(payment: MnyTrans): Promise<void> {
    const { ok, data: inv } = await this.loadingInvData();
    if (!ok) return;
    // Say 100 was open and proposed, and 40 has been paid meanwhile: the 100 in the form becomes
    // 60, but a typed 30 stays 30. The comparison needs the old invoice, so currInv is replaced
    // only afterwards. If the second reading fails, both stay as they were.
    if (payment.mny === openAmount(this.currInv)) payment.mny = openAmount(inv);
    this.currInv = inv;
  }
}
