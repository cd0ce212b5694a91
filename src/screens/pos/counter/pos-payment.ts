import { Component, inject } from '@angular/core';
import { qrCodeOutline } from 'ionicons/icons';
import { mapReply, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { getPhotoUrl } from '@app/core/util/data-converter';
import { fields, Id, Params } from '@app/core/util/fields';
import { CustomerService } from '@app/crm/service/customer-service';
import { LookupService } from '@app/erp/service/lookup-service';
import { PayOnlineService } from '@app/fms/service/pay-online-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { formKit } from '@screens/shared/form/form-kit';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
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

type Provider = (typeof PROVIDERS)[number];

/** Takes the payment of a counter order. */
@Component({
  selector: 'pos-payment',
  templateUrl: './pos-payment.html',
  styleUrl: './pos-payment.css',
  imports: [kit, formKit, FooterBar],
  providers: [Receipts],
})
export class POSPayment extends DetailPage<ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly payOnlineService = inject(PayOnlineService);
  private readonly customerService = inject(CustomerService);
  private readonly lookupService = inject(LookupService);
  private readonly scanner = inject(BarcodeScanner);
  private readonly receipts = inject(Receipts);
  protected readonly icons = { qrCodeOutline };

  prodTransId: Needed<Id>;

  /** 0 until the pay modes have loaded. */
  protected payMode = 0;
  private isChosenByCashier = false;
  /** The bank, the number of the cheque and the remark. */
  protected readonly currMnyTrans = { val1: '', val2: '', rmk: '' };
  protected readonly payModeList = new Loader(
    () => this.loadingPayModeData(),
    ([first]) => first && this.preselectPayMode(first.code),
  );
  protected readonly bankList = new Loader(() => this.loadingBankData());
  /** The address of the picture that the customer scans. */
  protected readonly qrCode = new Loader(() => this.getFacePaymentQRCode(this.provider!));

  protected read() {
    const { prodTransId } = this;
    return this.prodTransService.getProdTransByAttr({ prodTransId, ref: '', custRef: '' });
  }

  protected override onLoaded(): void {
    if (this.payModeList.value) return;
    void this.payModeList.load();
    void this.bankList.load();
  }

  private loadingPayModeData() {
    const reply = this.lookupService.get('S_K_TRANS_PAYMODE_LIST_POS');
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

  /** The company's first pay mode stands until the member's own has arrived. */
  private async preselectPayMode(first: number): Promise<void> {
    this.changePayMode(first);
    const own = await this.loadingCustPaymentData();
    if (own && !this.isChosenByCashier) this.changePayMode(own);
  }

  /** The pay mode of the order's member, if they have one. */
  private async loadingCustPaymentData(): Promise<number | undefined> {
    const frId = this.record?.toId;
    if (!frId) return undefined;
    const query = { ...memberQuery(this.shareDataService), frId };
    const currCustomer = await this.ask(this.customerService.getCustomeByAttr(query));
    if (!currCustomer || currCustomer.type === TypeParam.USER_T_MEMBER_GUEST) return undefined;
    return (await this.ask(this.customerService.getCustomerCustAttrById(currCustomer.userId)))
      ?.num1;
  }

  protected choosePayMode(payMode: number): void {
    this.isChosenByCashier = true;
    this.changePayMode(payMode);
  }

  private changePayMode(payMode: number): void {
    if (payMode === this.payMode) return;
    this.payMode = payMode;
    this.qrCode.clear();
    if (this.provider) void this.qrCode.load();
  }

  // Paying with "Done"

  protected async paymentCurrOrder(): Promise<void> {
    const { payMode } = this;
    if (payMode === PRODTRANS_PT_CASH) await this.paymentOrderByCash();
    else if (payMode === PRODTRANS_PT_PAYLATER) await this.paymentOrderByLater();
    else if (payMode) await this.paymentOrderByPayType(payMode);
  }

  private paymentOrderByCash(): Promise<void> {
    return this.pay(
      this.prodTransService.paySaleProdTransForPOSByCash({
        ...cashParams(this.prodTransId, this.record!.mnySale),
        'mnyTrans.rmk': this.currMnyTrans.rmk,
      }),
    );
  }

  private paymentOrderByPayType(payType: number): Promise<void> {
    return this.pay(
      this.prodTransService.paySaleProdTransForPOS({
        ...paymentParams(this.prodTransId, payType, this.record!.mnySale),
        ...fields('mnyTrans', this.currMnyTrans, ['val1', 'val2', 'rmk']),
      }),
    );
  }

  private async paymentOrderByLater(): Promise<void> {
    const params = paymentParams(this.prodTransId, PRODTRANS_PT_PAYLATER, 0);
    const isLeft = await this.run(this.prodTransService.paySaleProdTransForPOS(params));
    if (isLeft) await this.todoAfterPayment(true);
  }

  // Paying by a code

  private getFacePaymentQRCode({ getQrCode }: Provider): Reply<string> {
    const reply = this.payOnlineService[getQrCode]({ 'prodTrans.prodTransId': this.prodTransId });
    return mapReply(reply, ({ fileUrl }) => getPhotoUrl(fileUrl));
  }

  protected async openScanCustomerPaymentCode({ payByCode }: Provider): Promise<void> {
    const code = await this.scanner.scan();
    if (code) await this.pay(this.payOnlineService[payByCode](this.onlineParams(code)));
  }

  protected checkingPayment({ check }: Provider): Promise<void> {
    return this.pay(this.payOnlineService[check](this.onlineParams(this.currMnyTrans.val2)));
  }

  private onlineParams(val2: string): Params {
    return { 'prodTrans.prodTransId': this.prodTransId, 'mnyTrans.val2': val2 };
  }

  private async pay(reply: Reply): Promise<void> {
    if (await this.run(reply)) await this.todoAfterPayment(false);
    // The amount may be out of date, for example if a waiter has added a dish.
    else await this.load();
  }

  private async todoAfterPayment(isPaidLater: boolean): Promise<void> {
    if (!isPaidLater) void this.receipts.printOrderReceipt(this.record!);
    await this.navigation.backTo('POS');
  }
}
