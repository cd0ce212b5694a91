import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply, dataOf, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Id, fields } from '@app/core/util/fields';
import { Customer } from '@app/crm/entity/customer';
import { CustomerService } from '@app/crm/service/customer-service';
import { CustomerLocalService } from '@app/erp/service/customer-local-service';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { TransDataService } from '@app/erp/service/trans-data-service';
import { Voucher } from '@app/fms/entity/voucher';
import { CalculateService } from '@app/fms/service/calculate-service';
import { VoucherService } from '@app/fms/service/voucher-service';
import { orderTotals } from '@app/oms/entity/order-totals';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { RowOption } from '@screens/base/list/row-option';
import { Loader } from '@screens/base/loading/loader';
import { DetailPage } from '@screens/base/page/detail-page';
import { LineList } from '@screens/shared/document/line-list';
import { isIncTax } from '@screens/shared/document/order-sums';
import { TotalList } from '@screens/shared/document/total-list';
import { formKit } from '@screens/shared/form/form-kit';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { DetailLine } from '@screens/shared/page/detail-line';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';

/** The cart of a counter order. Every change is stored at once. */
@Component({
  selector: 'pos-order',
  templateUrl: './pos-order.html',
  imports: [kit, formKit, DetailLine, FooterBar, LineList, TotalList],
})
export class POSOrder extends DetailPage<ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly prodLocalService = inject(ProdLocalService);
  private readonly customerService = inject(CustomerService);
  private readonly customerLocalService = inject(CustomerLocalService);
  private readonly transDataService = inject(TransDataService);
  private readonly voucherService = inject(VoucherService);
  private readonly calculateService = inject(CalculateService);
  private readonly funcService = inject(FuncService);
  private readonly scanner = inject(BarcodeScanner);

  prodTransId: Id;

  protected readonly isIncTax = isIncTax;
  protected readonly showAmtType = this.funcService.checkCurrWebSiteFuncByVal(
    FuncParam.ORDER_AMTTYPE_CUST,
  );
  protected readonly showVoucher = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.VOUCHERMGT);
  protected readonly showPonit = this.funcService.checkCurrWebSiteFuncByVal(
    FuncParam.SYSTEM_MEMBER_POINT_SETTING,
  );
  protected readonly cart = new Loader(() => this.readCart(this.record!));
  protected readonly benefit = new Loader(() => this.readBenefit(this.record!));
  protected readonly currVoucherList = new Loader(() =>
    this.voucherService.getVoucherListByProdTrans(this.prodTransId),
  );
  protected readonly voucherOptions: RowOption<Voucher>[] = [
    {
      text: 'Delete',
      color: 'danger',
      run: (voucher) =>
        this.change(this.voucherService.removeTransVoucher({ ...voucher, num1: this.prodTransId })),
    },
  ];

  protected read() {
    return this.prodTransService.getProdTransByAttr({
      prodTransId: this.prodTransId,
      ref: '',
      custRef: '',
    });
  }

  protected override onLoaded(): void {
    void this.cart.load();
    if (this.showPonit) void this.benefit.load();
    if (this.showVoucher) void this.currVoucherList.load();
  }

  private async readCart(order: ProdTrans) {
    const lines = await dataOf(
      this.prodTransItmService.getProdTransItmList({ prodTransId: order.prodTransId }),
    );
    const {
      mnyAfDisc = 0,
      vouch = 0,
      mnyVal2 = 0,
      mnySale = 0,
    } = await dataOf(
      this.prodTransService.calculatePaymentAmt(
        fields('prodTrans', order, ['prodTransId', 'amtType', 'redm']),
      ),
    );
    const { total, tax } = orderTotals(lines, order.amtType);
    const totals = [
      { text: 'Total', amount: total },
      { text: 'Tax Total', amount: tax },
      { text: 'After Discount', amount: mnyAfDisc },
      ...[
        { text: 'Voucher', amount: vouch },
        { text: 'Redeem Point', amount: mnyVal2 },
      ].filter(({ amount }) => amount),
      { text: 'Amount', amount: mnySale },
    ];
    return success({ lines, totals });
  }

  private async readBenefit({ toId }: ProdTrans) {
    const { owner } = this.shareDataService.userSession;
    const [{ pointTot: custPointTot = 0, disc: custDisc = 0 }, setting] = await Promise.all([
      dataOf(this.customerService.getMemberBenefit(toId, owner)),
      dataOf(this.transDataService.getPointSetting(owner)),
    ]);
    const rate = Math.trunc(Number(setting?.val1));
    const custPointVal = rate > 0 ? this.calculateService.calculatePointVal(custPointTot, rate) : 0;
    return success(custPointTot || custDisc ? { custPointTot, custPointVal, custDisc } : null);
  }

  protected async changeTransAmtType(isIncluded: boolean): Promise<void> {
    const amtType = isIncluded ? TypeParam.AMOUNT_T_IN_TAX : TypeParam.AMOUNT_T_EX_TAX;
    await this.run(
      this.prodTransService.updateProdTransAmtType(Object.assign(this.record!, { amtType })),
    );
    await this.load();
  }

  protected async openScanCustomer(): Promise<void> {
    const userCode = await this.scanner.scan();
    if (!userCode) return;
    const member = {
      userCode,
      custCode: '',
      cust: SystemParam.RS_YES,
      toId: this.shareDataService.transProfile.owner,
      stat: StatusParam.COMMON_ACTIVE,
    };
    await this.changeCustomer(await this.run(this.customerLocalService.getCustomerByAttr(member)));
  }

  protected async gotoSelectCustomer(): Promise<void> {
    await this.changeCustomer(await this.navigation.modal('CustomerSelector'));
  }

  private async changeCustomer(customer?: Customer): Promise<void> {
    if (!customer || customer.entId === this.record?.toId) return;
    await this.change(
      this.prodTransService.updateProdTransToId({
        prodTransId: this.prodTransId,
        toId: customer.entId,
      }),
    );
  }

  protected async openScanProd(order: ProdTrans): Promise<void> {
    const barcode = await this.scanner.scan();
    if (!barcode) return;
    const prod = await this.run(
      this.prodLocalService.getProdByAttr({ barcode, stat: StatusParam.COMMON_ACTIVE }),
    );
    if (!prod) return;
    const { prodTransId, curr } = order;
    const line = {
      prodTransId,
      curr,
      prodId: prod.prodId,
      prodType: TypeParam.TRANS_PROD_T_PROD,
      qty: 1,
      price: prod.price,
      price1: 0,
      taxId: 0,
    };
    if (await this.run(this.prodTransItmService.createProdTransItmForSale(order, line)))
      await this.cart.load();
  }

  protected gotoEditProdTransItm(prodTrans: ProdTrans, prodTransItmId: Id): Promise<void> {
    return this.navigation.push('OrderItmEdit', { prodTrans, prodTransItmId });
  }

  protected deleteProdTransItm({ prodTransItmId }: ProdTransItm): Promise<void> {
    return this.change(this.prodTransItmService.deleteProdTransItmList(prodTransItmId));
  }

  protected async openScanVoucher(): Promise<void> {
    const ref = await this.scanner.scan();
    if (ref)
      await this.change(this.voucherService.checkVoucherAsUsed({ ref, num1: this.prodTransId }));
  }

  protected async saveRmk(order: ProdTrans): Promise<void> {
    await this.ask(this.prodTransService.updateProdTransRmk(order), (text) =>
      this.alertError(text),
    );
  }

  protected async cancalCurrOrder(): Promise<void> {
    if (await this.dialogs.confirm('Do you want to cancel?'))
      await this.changeAndClose(this.prodTransService.deleteProdTransListByStat(this.prodTransId));
  }

  protected holdCurrOrder(): Promise<void> {
    return this.changeAndClose(this.prodTransService.keepProdTrans(this.record!));
  }

  protected paymentOrderByLater(): Promise<void> {
    return this.changeAndClose(this.gotoPayment(TypeParam.SHIP_T_SHIPMENT_LATER));
  }

  protected async gotoPaymentCurrOrder(): Promise<void> {
    if (!(await this.run(this.gotoPayment(TypeParam.SHIP_T_COUNTER)))) return;
    if (await this.navigation.modal('POSPayment', { prodTransId: this.prodTransId }))
      await this.close();
  }

  private gotoPayment(shipType: number): Reply {
    return this.prodTransService.gotoPaymentForPOS({
      ...fields('prodTrans', this.record!, [
        'prodTransId',
        'frId',
        'toId',
        'amtType',
        'prodType',
        'redm',
      ]),
      'prodTransf.shipType': shipType,
      'prodTransAttr.prodTransId': this.prodTransId,
    });
  }
}
