/*
 * Takes the payment of one order in the mode that the cashier picks or that is preselected for the
 * customer. Cash, cheque and similar modes are sent with the "Done" button, while modes listed in
 * PROVIDERS are paid by a code that either side scans. The chosen payMode drives the rest: it
 * decides which provider applies, which controls show and which request write builds. Since the
 * amount may change while the screen is open, later reads calculate it afresh and replace a QR
 * code made for another sum.
 */
import { Component, inject } from '@angular/core';
import { qrCodeOutline } from 'ionicons/icons';
import { dataOf, mapReply, refusal, Reply, success } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { getPhotoUrl } from '@app/core/util/data-converter';
import { fields, Params } from '@app/core/util/fields';
import { CustomerService } from '@app/crm/service/customer-service';
import { LookupService } from '@app/erp/service/lookup-service';
import { PayOnlineService } from '@app/fms/service/pay-online-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Loader } from '@screens/base/loading/loader';
import { formKit } from '@screens/shared/form/form-kit';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { CounterSale } from './counter-sale';
import { cashParams, paymentParams } from './payment-params';
import { memberQuery } from '../queries';
import { Receipts } from './receipts';

const { PRODTRANS_PT_CASH, PRODTRANS_PT_CHEQUE, PRODTRANS_PT_PAYLATER } = TypeParam;

/** The operations of `PayOnlineService` for each pay mode that is paid by scanning a code. */
const PROVIDERS = [
  {
    payMode: TypeParam.PRODTRANS_PT_ALIPAY,
    getQrCode: 'getFacePaymentQRCodeForAlipay',
    payByCode: 'facePaymentByUserForAlipay',
    check: 'checkingPaymentForAlipay',
  },
  {
    payMode: TypeParam.PRODTRANS_PT_WEIXIN,
    getQrCode: 'getFacePaymentQRCodeForWeiXinPay',
    payByCode: 'facePaymentByUserForWeiXinPay',
    check: 'checkingPaymentForWeiXinPay',
  },
] as const;

/**
 * The constant assertion above keeps the method names as literal types, which lets them index
 * PayOnlineService with type checking.
 */
type Provider = (typeof PROVIDERS)[number];

/** Takes the payment of a counter order. */
@Component({
  selector: 'pos-payment',
  templateUrl: './pos-payment.html',
  styleUrl: './pos-payment.css',
  imports: [kit, formKit, FooterBar],
  providers: [Receipts],
})
export class POSPayment extends CounterSale {
  private readonly payOnlineService = inject(PayOnlineService);
  private readonly customerService = inject(CustomerService);
  private readonly lookupService = inject(LookupService);
  private readonly scanner = inject(BarcodeScanner);
  protected readonly icons = { qrCodeOutline };
  /** It makes a payment of the order. */
  protected override isStored = false;

  /** 0 until the member's own is known or the cashier has chosen one. */
  protected payMode = 0;
  /** The bank, the number of the cheque and the remark. */
  protected readonly currMnyTrans = { val1: '', val2: '', rmk: '' };
  protected readonly payModeList = new Loader(
    () => this.loadingPayModeData(),
    () => this.preselectPayMode(),
  );
  /** The member's own pay mode, which the counter may lack. The code is 0 if there is none. */
  protected readonly custPayment = new Loader<{ code: number; name?: string }>(
    () => this.loadingCustPaymentData(),
    () => this.preselectPayMode(),
  );
  protected readonly bankList = new Loader(() => this.loadingBankData());
  /** The address of the picture that the customer scans, and the amount that it is for. */
  protected readonly qrCode = new Loader(() => this.getFacePaymentQRCode(this.provider!));

  /** The amount was worked out just before this screen opened, and may be out of date since. */
  protected override async read(): Reply<ProdTrans> {
    const order = await dataOf(super.read());
    // On the first load there is no record yet, and the stored amount is taken as it is. Later
    // reads ask the server for the current amount and return a copy of the order that carries it.
    if (!this.record) return success(order);
    const { mnySale } = await dataOf(this.calculateOrderPaymentAmt(order));
    return success({ ...order, mnySale });
  }

  protected override onLoaded({ mnySale }: ProdTrans): void {
    // A code for the same sum is kept. If the picture was made for 20 and 25 is due now, a new one
    // is requested; after a change of the mode there is none, so one is requested in any case.
    if (this.provider && mnySale !== this.qrCode.value?.mnySale) void this.qrCode.load();
    // The choices are loaded only once, although the order is read repeatedly. As long as the list
    // has no value, the next load tries again.
    if (this.payModeList.value) return;
    void this.payModeList.load();
    void this.custPayment.load();
    void this.bankList.load();
  }

  private loadingPayModeData() {
    const reply = this.lookupService.get('S_K_TRANS_PAYMODE_LIST_POS');
    // The lookup's val2 is converted to a number, since payMode is compared strictly with numeric
    // codes.
    return mapReply(reply, (modes) =>
      modes.map(({ val2, text1 }) => ({ code: Number(val2), name: text1 })),
    );
  }

  private loadingBankData() {
    return this.lookupService.get('S_K_TRANS_BANK_LIST');
  }

  // The pay mode

  protected get showBank(): boolean {
    return this.payMode === PRODTRANS_PT_CHEQUE;
  }

  protected get provider(): Provider | undefined {
    return PROVIDERS.find(({ payMode }) => payMode === this.payMode);
  }

  protected get showPaymentBtn(): boolean {
    return !this.provider;
  }

  private async loadingCustPaymentData(): Reply<{ code: number; name?: string }> {
    const frId = this.record?.toId;
    if (!frId) return success({ code: 0 });
    const query = { ...memberQuery(this.shareDataService), frId };
    // Only the data is used, so a lookup that brings no customer ends like a guest, with code 0,
    // and doesn't block the payment.
    const { data: currCustomer } = await this.customerService.getCustomeByAttr(query);
    const isMember = currCustomer && currCustomer.type !== TypeParam.USER_T_MEMBER_GUEST;
    if (!isMember) return success({ code: 0 });
    const [{ data: own }, { data: payModes }] = await Promise.all([
      this.customerService.getCustomerCustAttrById(currCustomer.userId),
      this.lookupService.getPayModeChoices(),
    ]);
    const code = own?.num1 ?? 0;
    return success({ code, name: payModes?.find((payMode) => payMode.code === code)?.text });
  }

  /** Once both are known, and over no choice of the cashier. */
  private preselectPayMode(): void {
    const { payMode, payModeList, custPayment } = this;
    // Called after either loader, so the first call finds the other value missing and leaves. An
    // object with code 0 counts as known; then the first mode of the list is chosen.
    if (payMode || !payModeList.value?.length || !custPayment.value) return;
    this.changePayMode(custPayment.value.code || payModeList.value[0].code);
  }

  protected changePayMode(payMode: number): void {
    // Tapping the current mode again keeps its QR code.
    if (payMode === this.payMode) return;
    // Set before the load, because provider is derived from it. Clearing the old code then keeps
    // one provider's picture from staying under another and makes onLoaded request a new one.
    this.payMode = payMode;
    this.qrCode.clear();
    // A QR code follows, for what is due by now.
    if (this.provider) void this.load();
  }

  // Paying with "Done"

  protected async paymentCurrOrder(): Promise<void> {
    // Paying later takes a path of its own, as no money is received now. While payMode is 0,
    // nothing is sent.
    if (this.payMode === PRODTRANS_PT_PAYLATER) await this.paymentOrderByLater();
    else if (this.payMode) await this.pay((order) => this.write(order));
  }

  protected write(order: ProdTrans): Reply {
    return this.payMode === PRODTRANS_PT_CASH
      ? this.paymentOrderByCash(order)
      : this.paymentOrderByPayType(order);
  }

  private paymentOrderByCash({ mnySale }: ProdTrans): Reply {
    return this.prodTransService.paySaleProdTransForPOSByCash({
      ...cashParams(this.prodTransId, mnySale),
      'mnyTrans.rmk': this.currMnyTrans.rmk,
    });
  }

  private paymentOrderByPayType({ mnySale }: ProdTrans): Reply {
    return this.prodTransService.paySaleProdTransForPOS({
      ...paymentParams(this.prodTransId, this.payMode, mnySale),
      ...fields('mnyTrans', this.currMnyTrans, ['val1', 'val2', 'rmk']),
    });
  }

  private paymentOrderByLater(): Promise<void> {
    // The amount is 0 because nothing is paid at this moment.
    const params = paymentParams(this.prodTransId, PRODTRANS_PT_PAYLATER, 0);
    return this.sendAndClose(() => this.prodTransService.paySaleProdTransForPOS(params));
  }

  // Paying by a code

  private getFacePaymentQRCode({ getQrCode }: Provider) {
    // Taken before the request, so that the picture is labelled with the sum shown when it was
    // ordered; onLoaded compares against that.
    const { mnySale } = this.record!;
    const reply = this.payOnlineService[getQrCode]({ 'prodTrans.prodTransId': this.prodTransId });
    return mapReply(reply, ({ fileUrl }) => ({ address: getPhotoUrl(fileUrl), mnySale }));
  }

  protected async openScanCustomerPaymentCode(provider: Provider): Promise<void> {
    const code = await this.scanner.scan();
    if (code) await this.pay((order) => this.facePaymentByUser(provider, code, order));
  }

  /** The server charges whatever is due, so that must still be what the customer sees. */
  private async facePaymentByUser(
    { payByCode }: Provider,
    code: string,
    { mnySale }: ProdTrans,
  ): Reply {
    // Calculates the amount once more just before charging. If the customer saw 20 and 25 is due
    // by now, the payment is refused and the provider isn't called.
    const due = await this.read();
    if (!due.ok) return due;
    return due.data.mnySale === mnySale
      ? this.payOnlineService[payByCode](this.onlineParams(code))
      : refusal('The amount due has changed');
  }

  protected checkingPayment({ check }: Provider): Promise<void> {
    return this.pay(() => this.payOnlineService[check](this.onlineParams(this.currMnyTrans.val2)));
  }

  /**
   * Both online calls use val2, for the scanned code in one case and for the value held in
   * currMnyTrans in the other.
   */
  private onlineParams(val2: string): Params {
    return { 'prodTrans.prodTransId': this.prodTransId, 'mnyTrans.val2': val2 };
  }
}
