import { Component, inject } from '@angular/core';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { cashOutline } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { fields, Id } from '@app/core/util/fields';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { orderTotals } from '@app/oms/entity/order-totals';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ResourceService } from '@app/oms/service/resource-service';
import { Prod } from '@app/pms/entity/prod';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DocumentHead } from '@screens/shared/document/document-head';
import { LineList } from '@screens/shared/document/line-list';
import { OrderLines } from '@screens/shared/document/order-lines';
import { isIncTax } from '@screens/shared/document/order-sums';
import { Total, TotalList } from '@screens/shared/document/total-list';
import { FormSwitch } from '@screens/shared/form/form-switch';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { DetailLine } from '@screens/shared/page/detail-line';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { OrderCustomer } from './order-customer';
import { OrderVouchers } from './order-vouchers';
import { cashParams } from './payment-params';
import { Receipts } from './receipts';

const { AMOUNT_T_IN_TAX, AMOUNT_T_EX_TAX, SHIP_T_COUNTER, SHIP_T_SHIPMENT_LATER } = TypeParam;

/** The cart of a counter order. Every change is stored at once. */
@Component({
  selector: 'pos-order',
  templateUrl: './pos-order.html',
  styleUrl: './pos-order.css',
  imports: [
    kit,
    DetailLine,
    DocumentHead,
    FooterBar,
    FormSwitch,
    IonToolbar,
    LineList,
    OrderCustomer,
    OrderLines,
    OrderVouchers,
    TotalList,
  ],
  providers: [Receipts],
})
export class POSOrder extends DetailPage<ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly prodLocalService = inject(ProdLocalService);
  private readonly resourceService = inject(ResourceService);
  private readonly funcService = inject(FuncService);
  private readonly scanner = inject(BarcodeScanner);
  private readonly receipts = inject(Receipts);
  protected readonly icons = { cashOutline };

  prodTransId: Needed<Id>;

  protected readonly showAmtType = this.funcService.checkCurrWebSiteFuncByVal(
    FuncParam.ORDER_AMTTYPE_CUST,
  );
  protected readonly showTable = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.RESOURCEMGT);
  protected readonly showVoucher = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.VOUCHERMGT);
  protected readonly showProdNote = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.PROD_NOTE);

  protected readonly currProdTransItmList = new Loader(
    () => this.loadingCurrProdTransItmListData(),
    () => this.loadAmounts(),
  );
  /** What the server makes of the lines, the customer's discount, the vouchers and the points. */
  protected readonly amounts = new Loader(() => this.calculateOrderPaymentAmt());
  protected readonly seating = new Loader(() => this.loadingCurrProdTransTableData());

  /** For what is offered only once the order has loaded. */
  private get currProdTrans(): ProdTrans {
    return this.record!;
  }

  /** A scanned receipt opens a paid order, which can only be read. */
  protected get paidOrder(): ProdTrans | undefined {
    return this.record?.statMny === StatusParam.MNY_FINISH ? this.record : undefined;
  }

  /** The lines load at the same time, so that a new one from the editor shows soon. */
  protected read() {
    const { prodTransId } = this;
    void this.currProdTransItmList.load();
    return this.prodTransService.getProdTransByAttr({ prodTransId, ref: '', custRef: '' });
  }

  protected override onLoaded(): void {
    void this.loadAmounts();
    if (this.showTable) void this.seating.load();
  }

  // Lines

  private loadingCurrProdTransItmListData(): Reply<ProdTransItm[]> {
    return this.prodTransItmService.getProdTransItmList({ prodTransId: this.prodTransId });
  }

  protected async openScanProd(): Promise<void> {
    const barcode = await this.scanner.scan();
    if (!barcode) return;
    const query = { barcode, stat: StatusParam.COMMON_ACTIVE };
    const prod = await this.run(this.prodLocalService.getProdByAttr(query));
    if (!prod) return;
    const line = await this.run(this.addProdTransItmByProd(prod));
    // It may have left the catalogue since the device copied that.
    if (!line) return void this.prodLocalService.updateProdData();
    // The line shows without waiting for the reload.
    const lines = this.currProdTransItmList;
    lines.value &&= [...lines.value, line];
    await lines.load();
  }

  /** The server adds the tax and the list price. */
  private addProdTransItmByProd({ prodId, price }: Prod): Reply<ProdTransItm> {
    const { prodTransId, curr } = this.currProdTrans;
    const line = { prodTransId, curr, prodId, qty: 1, price, price1: 0, taxId: 0 };
    return this.prodTransItmService.createProdTransItmForSale(this.currProdTrans, line);
  }

  protected gotoAddProdTransItm(): Promise<void> {
    return this.gotoEditProdTransItm(0);
  }

  protected gotoEditProdTransItm(prodTransItmId: Id): Promise<void> {
    return this.navigation.push('OrderItmEdit', { prodTrans: this.currProdTrans, prodTransItmId });
  }

  protected async deleteProdTransItm({ prodTransItmId }: ProdTransItm): Promise<void> {
    const reply = this.prodTransItmService.deleteProdTransItmList(prodTransItmId);
    if (await this.run(reply)) await this.currProdTransItmList.load();
  }

  // Amounts

  protected get isIncTax(): boolean {
    return isIncTax(this.currProdTrans.amtType);
  }

  protected async changeTransAmtType(isOn: boolean): Promise<void> {
    const order = this.currProdTrans;
    const before = order.amtType;
    order.amtType = isOn ? AMOUNT_T_IN_TAX : AMOUNT_T_EX_TAX;
    const isStored = await this.run(this.prodTransService.updateProdTransAmtType(order));
    if (isStored) await this.currProdTransItmList.load();
    else order.amtType = before;
  }

  /** Runs after the order and after its lines, and waits until both have loaded. */
  private async loadAmounts(): Promise<void> {
    const isLoading = this.loader.loading || this.currProdTransItmList.loading;
    if (this.record && !isLoading) await this.amounts.load();
  }

  private calculateOrderPaymentAmt(): Reply<ProdTrans> {
    return this.prodTransService.calculatePaymentAmt(
      fields('prodTrans', this.currProdTrans, ['prodTransId', 'amtType', 'redm']),
    );
  }

  private get lineTotals() {
    return orderTotals(this.currProdTransItmList.value ?? [], this.currProdTrans.amtType);
  }

  protected get orderMnyTotal(): number {
    return this.lineTotals.total;
  }

  protected get summary(): Total[] {
    const { total, tax: orderTaxMnyTotal } = this.lineTotals;
    const sums = [
      { text: 'Total', amount: total },
      { text: 'Tax Total', amount: orderTaxMnyTotal },
    ];
    if (!this.amounts.value || this.amounts.error) return sums;
    const { mnyAfDisc, vouch, mnyVal2 } = this.amounts.value;
    const reductions = [
      { text: 'Voucher', amount: vouch },
      { text: 'Redeem Point', amount: mnyVal2 },
    ];
    return [
      ...sums,
      { text: 'After Discount', amount: mnyAfDisc },
      ...reductions.filter(({ amount }) => amount),
    ];
  }

  /** Undefined unless it is known to be up to date. */
  protected get amountDue(): number | undefined {
    const loaders = [this.loader, this.currProdTransItmList, this.amounts];
    return loaders.some((one) => one.loading || one.error)
      ? undefined
      : this.amounts.value?.mnySale;
  }

  // Table and remark

  private async loadingCurrProdTransTableData() {
    const currProdTransAttr = await dataOf(
      this.prodTransService.getProdTransAttrByAttr({ prodTransId: this.prodTransId }),
    );
    const tableId = currProdTransAttr?.num1;
    const currTable = tableId ? await this.getCurrTableData(tableId) : undefined;
    return success({ currProdTransAttr, currTable });
  }

  private getCurrTableData(resourceId: number) {
    return dataOf(this.resourceService.getResourceById(resourceId));
  }

  protected gotoSelectTable(): Promise<void> {
    return this.navigation.push('OrderTable', { prodTrans: this.currProdTrans });
  }

  protected async gotoOrderRmk(): Promise<void> {
    const remark = await this.navigation.modal('OrderRmk', { owner: 0, ownerType: 0 });
    if (!remark) return;
    const { rmk1: rmk } = remark;
    const reply = this.prodTransService.updateProdTransRmk({ prodTransId: this.prodTransId, rmk });
    if (await this.run(reply)) this.currProdTrans.rmk = rmk;
  }

  // Leaving

  protected async showCancalCurrOrderConfirm(): Promise<void> {
    if (await this.dialogs.confirm('Do you want to cancel?')) await this.cancalCurrOrder();
  }

  private cancalCurrOrder(): Promise<void> {
    return this.finish(this.prodTransService.deleteProdTransListByStat(this.prodTransId));
  }

  protected holdCurrOrder(): Promise<void> {
    return this.finish(this.prodTransService.keepProdTrans(this.currProdTrans));
  }

  protected paymentOrderByLater(): Promise<void> {
    return this.finish(this.gotoPaymentForPOS(SHIP_T_SHIPMENT_LATER));
  }

  protected async gotoPaymentCurrOrder(): Promise<void> {
    if (!(await this.run(this.gotoPaymentForPOS(SHIP_T_COUNTER)))) return;
    await this.navigation.push('POSPayment', { prodTransId: this.prodTransId });
  }

  protected async paymentOrderByCash(): Promise<void> {
    const { currProdTrans: order, amountDue } = this;
    if (amountDue === undefined) return;
    const reply = this.prodTransService.paySaleProdTransForPOSByCash({
      ...cashParams(this.prodTransId, amountDue),
      ...fields('prodTrans', order, ['amtType', 'redm']),
    });
    // The amount may be out of date, for example if the points were spent on another order.
    if (!(await this.run(reply))) return this.load();
    await Promise.all([this.receipts.printOrderReceipt(order), this.navigation.backTo('POS')]);
  }

  private gotoPaymentForPOS(shipType: number): Reply {
    const { currProdTrans: order } = this;
    return this.prodTransService.gotoPaymentForPOS({
      ...fields('prodTrans', order, ['prodTransId', 'frId', 'toId', 'amtType', 'prodType', 'redm']),
      'prodTransf.shipType': shipType,
      'prodTransAttr.prodTransId': this.prodTransId,
    });
  }

  /** Sends the last change of the order, and returns to the counter's home if it is accepted. */
  private async finish(reply: Reply): Promise<void> {
    if (await this.run(reply)) await this.navigation.backTo('POS');
  }
}
