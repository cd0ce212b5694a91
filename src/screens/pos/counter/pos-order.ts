/*
 * Runs the cart of one order: adding and deleting lines, switching tax and points, setting table
 * and remark, and then holding, cancelling or paying. Three loaders depend on each other: the
 * order, its lines and the amounts that the server works out from both. The amounts load once
 * neither of the other two is loading, and a reload of the lines refreshes the order as well, so
 * most changes need only reload the lines. Payment in cash is sent from here, while other payments
 * continue on the POSPayment screen after the server has accepted the order.
 */
import { Component, inject } from '@angular/core';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { cashOutline } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import {
  dataOf,
  isSessionEnd,
  refusal,
  RefusalError,
  Reply,
  success,
} from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { fields, Id } from '@app/core/util/fields';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { orderTotals } from '@app/oms/entity/order-totals';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ResourceService } from '@app/oms/service/resource-service';
import { Prod } from '@app/pms/entity/prod';
import { Loader } from '@screens/base/loading/loader';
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
import { CounterSale } from './counter-sale';
import { OrderCustomer } from './order-customer';
import { OrderVouchers } from './order-vouchers';
import { cashParams } from './payment-params';
import { Receipts } from './receipts';

const { AMOUNT_T_IN_TAX, AMOUNT_T_EX_TAX, SHIP_T_COUNTER, SHIP_T_SHIPMENT_LATER } = TypeParam;
const { RS_YES, RS_NO } = SystemParam;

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
export class POSOrder extends CounterSale {
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly prodLocalService = inject(ProdLocalService);
  private readonly resourceService = inject(ResourceService);
  private readonly funcService = inject(FuncService);
  private readonly scanner = inject(BarcodeScanner);
  protected readonly icons = { cashOutline };

  /**
   * The four switches are read once, when the screen is created. Of these, showTable also decides
   * whether onLoaded requests the table at all.
   */
  protected readonly showAmtType = this.funcService.checkCurrWebSiteFuncByVal(
    FuncParam.ORDER_AMTTYPE_CUST,
  );
  protected readonly showTable = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.RESOURCEMGT);
  protected readonly showVoucher = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.VOUCHERMGT);
  protected readonly showProdNote = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.PROD_NOTE);

  /** The barcodes without an answer. One that is scanned again counts as the next try. */
  private readonly scanned = new Set<string>();
  protected readonly currProdTransItmList = new Loader(
    () => this.loadingCurrProdTransItmListData(),
    () => this.loadAmounts(),
  );
  /** What the server makes of the lines, the customer's discount, the vouchers and the points. */
  protected readonly amounts = new Loader(() => this.calculateOrderPaymentAmt(this.currProdTrans));
  protected readonly seating = new Loader(() => this.loadingCurrProdTransTableData());

  /** For what is offered only once the order has loaded. */
  private get currProdTrans(): ProdTrans {
    // The exclamation mark only satisfies the type checker: before the first load this is
    // undefined, and getters such as isIncTax and lineTotals would throw.
    return this.record!;
  }

  /** A scanned receipt opens a paid order, which can only be read. */
  protected get paidOrder(): ProdTrans | undefined {
    return this.record?.statMny === StatusParam.MNY_FINISH ? this.record : undefined;
  }

  /** Other screens change the order, too. */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    // Ionic calls this hook on the first entry, too, when there may be no record yet; the reload
    // is for coming back from another screen.
    if (this.record) void this.load();
  }

  /** The lines load at the same time, so that a new one from the editor shows soon. */
  override async load(): Promise<void> {
    // Started before the lines and awaited after them. That way the load of the lines can find the
    // order still loading and needn't read it a second time.
    const loaded = super.load();
    void this.currProdTransItmList.load();
    await loaded;
  }

  protected override onLoaded(): void {
    // Neither call is awaited, so the order shows without waiting for the amounts or the table.
    void this.loadAmounts();
    if (this.showTable) void this.seating.load();
  }

  // Lines

  /** With them the order comes up to date, since its amounts depend on both. */
  private async loadingCurrProdTransItmListData(): Reply<ProdTransItm[]> {
    await this.finishWork();
    const { prodTransId } = this;
    // If the order is already loading, the second entry is just true, which Promise.all takes as
    // settled. If the lines are reloaded on their own, the order is read along with them.
    const [lines] = await Promise.all([
      this.prodTransItmService.getProdTransItmList({ prodTransId }),
      this.loader.loading || this.readAgain(),
    ]);
    return lines;
  }

  /** Whatever is tapped next waits for the scanned line. */
  protected async openScanProd(): Promise<void> {
    const barcode = await this.scanner.scan();
    if (!barcode) return;
    // Noted before the first try, since addScannedProd does nothing for a barcode that isn't in
    // the set.
    this.scanned.add(barcode);
    await this.dialogs.wait(this.needs(() => this.addScannedProd(barcode)));
  }

  private async addScannedProd(barcode: string): Promise<void> {
    // Another try for want of an answer, which the first has finished meanwhile.
    if (!this.scanned.has(barcode)) return;
    const { data: line, message } = await this.addProdTransItmByBarcode(barcode);
    // Thrown before the barcode leaves the set, so that a try after a new login still finds it and
    // adds the product. Any other answer, a line or a refusal, settles the barcode below.
    if (isSessionEnd(message)) throw new RefusalError(message);
    this.scanned.delete(barcode);
    if (!line) return void this.alertError(message);
    // The line shows without waiting for the reload.
    const lines = this.currProdTransItmList;
    // Appends only to a list that has loaded; an empty one counts, as an empty array is truthy.
    // The array is replaced rather than changed in place.
    lines.value &&= [...lines.value, line];
    void lines.load();
  }

  private async addProdTransItmByBarcode(barcode: string): Reply<ProdTransItm> {
    const query = { barcode, stat: StatusParam.COMMON_ACTIVE };
    // The product comes from the device's copy of the catalogue, and only an active one is asked
    // for. If this lookup fails, its reply is passed on and no line is sent.
    const found = await this.prodLocalService.getProdByAttr(query);
    if (!found.ok) return found;
    const added = await this.sendOnce(() => this.addProdTransItmByProd(found.data));
    // It may have left the catalogue since the device copied that.
    if (!added.ok) void this.prodLocalService.updateProdData();
    return added;
  }

  /** The server adds the tax and the list price. */
  private addProdTransItmByProd({ prodId, price }: Prod): Reply<ProdTransItm> {
    const { prodTransId, curr } = this.currProdTrans;
    const line = { prodTransId, curr, prodId, qty: 1, price, price1: 0, taxId: 0 };
    return this.prodTransItmService.createProdTransItmForSale(this.currProdTrans, line);
  }

  protected gotoAddProdTransItm(): Promise<void> {
    // The id 0 stands for a line that doesn't exist yet.
    return this.gotoEditProdTransItm(0);
  }

  protected gotoEditProdTransItm(prodTransItmId: Id): Promise<void> {
    return this.navigation.push('OrderItmEdit', { prodTrans: this.currProdTrans, prodTransItmId });
  }

  protected async deleteProdTransItm({ prodTransItmId }: ProdTransItm): Promise<void> {
    // The result isn't looked at, because the reload is wanted either way: after a refusal it
    // shows the lines as they are stored.
    await this.run(this.prodTransItmService.deleteProdTransItmList(prodTransItmId));
    await this.currProdTransItmList.load();
  }

  // Amounts

  protected get isIncTax(): boolean {
    return isIncTax(this.currProdTrans.amtType);
  }

  protected async changeTransAmtType(isOn: boolean): Promise<void> {
    // Kept in a constant because currProdTrans is a getter, and a reload may put another object in
    // its place before the request is built. The request passes only the order, so it relies on
    // saveAtOnce having set the new amtType on it.
    const order = this.currProdTrans;
    const amtType = isOn ? AMOUNT_T_IN_TAX : AMOUNT_T_EX_TAX;
    await this.saveAtOnce(order, { amtType }, () =>
      this.prodTransService.updateProdTransAmtType(order),
    );
    // Loading the lines also reads the order again and then starts the amounts, which all depend
    // on the tax mode.
    await this.currProdTransItmList.load();
  }

  /** The server stores it with the amounts that it works out. */
  protected async changeCurrRedeemPoint(isOn: boolean): Promise<void> {
    await this.saveAtOnce(this.currProdTrans, { redm: isOn ? RS_YES : RS_NO }, async () => {
      await this.amounts.load();
      // The result of the loader is found in its error field, so that is turned into a refusal
      // here. Otherwise saveAtOnce would take a failed calculation for a stored switch.
      const { error } = this.amounts;
      return error ? refusal(error) : success(true);
    });
  }

  /** Runs after the order and after its lines, and waits until both have loaded. */
  private async loadAmounts(): Promise<void> {
    // Both loaders call this when they finish. The first one finds the other still loading and
    // leaves; the last one starts the calculation, so it runs once for the pair and on current
    // data.
    const isLoading = this.loader.loading || this.currProdTransItmList.loading;
    if (this.record && !isLoading && !this.isClosed) await this.amounts.load();
  }

  private get lineTotals() {
    // Worked out here from the lines, and over an empty list until they have loaded, so the totals
    // don't wait for the server's amounts.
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
    // Without valid amounts from the server, only the two sums from the lines are shown.
    if (!this.amounts.value || this.amounts.error) return sums;
    const { mnyAfDisc, vouch, mnyVal2 } = this.amounts.value;
    const reductions = [
      { text: 'Voucher', amount: vouch },
      { text: 'Redeem Point', amount: mnyVal2 },
    ];
    // A reduction of 0 or without a value is dropped. With vouch 5 and mnyVal2 0, the rows are
    // Total, Tax Total, After Discount and Voucher.
    return [
      ...sums,
      { text: 'After Discount', amount: mnyAfDisc },
      ...reductions.filter(({ amount }) => amount),
    ];
  }

  /** Undefined unless it is known to be up to date. */
  protected get amountDue(): number | undefined {
    // One loader that is busy or has failed is enough to withhold the amount, even if an earlier
    // value is still there. This keeps the cash payment from being sent with an outdated sum.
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
    // Both a missing num1 and 0 mean that no table is chosen, and then no table is requested.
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
    // A dialog closed without a result leaves the remark of the order as it was.
    if (!remark) return;
    const order = this.currProdTrans;
    await this.saveAtOnce(order, { rmk: remark.rmk1 }, () =>
      this.prodTransService.updateProdTransRmk(order),
    );
  }

  // Leaving

  protected async showCancalCurrOrderConfirm(): Promise<void> {
    if (await this.dialogs.confirm('Do you want to cancel?')) await this.cancalCurrOrder();
  }

  private async cancalCurrOrder(): Promise<void> {
    const send = () => this.prodTransService.deleteProdTransListByStat(this.prodTransId);
    // The screen closes only if the deletion went through; otherwise the cashier stays in the
    // order.
    if (await this.run(this.requests.hurry(send))) await this.close(this.record);
  }

  protected holdCurrOrder(): Promise<void> {
    // Saving goes through write below, so the order is stored by keepProdTrans.
    return this.saveAndClose();
  }

  protected write(order: ProdTrans): Reply {
    return this.prodTransService.keepProdTrans(order);
  }

  protected paymentOrderByLater(): Promise<void> {
    // The same request as for a payment at the counter, but with the later shipment type, and no
    // payment screen follows.
    const send = (order: ProdTrans) => this.gotoPaymentForPOS(order, SHIP_T_SHIPMENT_LATER);
    return this.sendAndClose(send, false);
  }

  protected async gotoPaymentCurrOrder(): Promise<void> {
    const { prodTransId } = this;
    const isReady = await this.run(
      this.sendRecord((order) => this.gotoPaymentForPOS(order, SHIP_T_COUNTER)),
    );
    // The payment screen gets just the id and reads the order itself, so it must not open before
    // the server has accepted the request above.
    if (isReady) await this.navigation.push('POSPayment', { prodTransId });
  }

  /** The server refuses it if another amount is due by then. */
  protected async paymentOrderByCash(): Promise<void> {
    // Read once, so that the sum sent is the one known at the tap, even if a loader starts again
    // meanwhile. The test is for undefined and not for a falsy value, so an amount of 0 can be
    // paid.
    const { amountDue } = this;
    if (amountDue === undefined) return;
    await this.pay((order) =>
      this.prodTransService.paySaleProdTransForPOSByCash({
        ...cashParams(this.prodTransId, amountDue),
        ...fields('prodTrans', order, ['amtType', 'redm']),
      }),
    );
  }

  private gotoPaymentForPOS(order: ProdTrans, shipType: number): Reply {
    return this.prodTransService.gotoPaymentForPOS({
      ...fields('prodTrans', order, ['prodTransId', 'frId', 'toId', 'amtType', 'prodType', 'redm']),
      'prodTransf.shipType': shipType,
      'prodTransAttr.prodTransId': this.prodTransId,
    });
  }
}
