import { Directive, inject, viewChildren } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getStringDateOffDays } from '@app/core/util/data-converter';
import { Id, Params } from '@app/core/util/fields';
import { CustomerService } from '@app/crm/service/customer-service';
import { isQuotationTrans } from '@app/erp/entity/type-labels';
import { LookupService } from '@app/erp/service/lookup-service';
import { orderTotals } from '@app/oms/entity/order-totals';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ORDER_BILL, ORDER_SHIPPING } from '@app/oms/service/trans-contact-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Loader, preload } from '@screens/base/loading/loader';
import { CurrencyChoice } from '@screens/shared/document/currency-choice';
import { LineList } from '@screens/shared/document/line-list';
import { isIncTax, subtotalRows } from '@screens/shared/document/order-sums';
import { Total, TotalList } from '@screens/shared/document/total-list';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { OrderAddress } from './order-address';
import { addressForm, headForm } from './order-fields';
import { OrderFormConfig } from './order-form-config';
import { OrderPage, Party } from './order-page';
import { OrderWarehouse } from './order-warehouse';

/** The imports of the components that share `priced-order-page.html`. */
export const orderKit = [
  DocumentAlbum,
  DraftBar,
  LineList,
  OrderAddress,
  OrderWarehouse,
  TotalList,
  formKit,
  kit,
] as const;

const { AMOUNT_T_IN_TAX, AMOUNT_T_EX_TAX } = TypeParam;
const { RS_YES } = SystemParam;

/**
 * The form of a purchase, a sale or a quotation. Currency and tax mode are stored at once, since
 * the prices depend on them. Addresses and photos are stored by their editors, the rest by Save.
 */
@Directive()
export abstract class PricedOrderPage extends OrderPage {
  private readonly customerService = inject(CustomerService);
  private readonly lookupService = inject(LookupService);
  private readonly funcService = inject(FuncService);
  private readonly addresses = viewChildren(OrderAddress);
  protected readonly homeCurr = this.shareDataService.transProfile.curr;

  protected abstract readonly config: OrderFormConfig;

  protected readonly currencies = new CurrencyChoice();
  protected readonly currTransLocationList = preload(() =>
    this.lookupService.get('S_K_TRANS_LOCATION_LIST'),
  );
  protected readonly currTransClassList = preload(() =>
    this.lookupService.get('S_K_TRANS_CLASS_LIST'),
  );
  protected readonly payModeList = preload(() => this.lookupService.getPayModeChoices());
  protected readonly showAmtType = this.siteHas(FuncParam.ORDER_AMTTYPE_CUST);
  protected readonly showWarehouse = this.siteHas(FuncParam.WAREHOUSE);

  // Undefined until loaded, and not sent until then.
  protected transBillAddr?: TransfAddr;
  protected transShippingAddr?: TransfAddr;

  private orderSubMnyTotal = 0;
  private orderTaxMnyTotal = 0;
  /** Undefined until the lines have loaded. */
  protected orderMnyTotal?: number;

  protected readonly Type = TypeParam;
  protected readonly isForeign = oneOf(RS_YES);
  protected readonly isIncTax = isIncTax;
  protected readonly ORDER_BILL = ORDER_BILL;
  protected readonly ORDER_SHIPPING = ORDER_SHIPPING;

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    void this.loadAddresses();
  }

  private async loadAddresses(): Promise<void> {
    await Promise.all(this.addresses().map((address) => address.load()));
  }

  protected override onLinesLoaded(lines: ProdTransItm[]): void {
    const { subtotal, tax, total } = orderTotals(lines, this.record?.amtType);
    this.orderSubMnyTotal = subtotal;
    this.orderTaxMnyTotal = tax;
    this.orderMnyTotal = total;
  }

  protected totalRows({ amtType }: ProdTrans): Total[] {
    const { orderSubMnyTotal: subtotal, orderTaxMnyTotal: tax, orderMnyTotal: total = 0 } = this;
    return [...subtotalRows({ subtotal, tax, total }, amtType), { text: 'Total', amount: total }];
  }

  protected get showLocation(): boolean {
    return this.offers(FuncParam.SYSTEM_TRANSLOCATION_SETTING, this.currTransLocationList);
  }

  protected get showClass(): boolean {
    return this.offers(FuncParam.SYSTEM_TRANSCLASS_SETTING, this.currTransClassList);
  }

  /** Orders between related companies offer locations and classes whenever the company has any. */
  private offers<T>(func: number, { value, error }: Loader<T[]>): boolean {
    return this.config.terms ? this.siteHas(func) : !!(value?.length || error);
  }

  private siteHas(func: number): boolean {
    return this.funcService.checkCurrWebSiteFuncByVal(func);
  }

  // What is stored as soon as it is chosen

  protected async gotoSelectSupplier(order: ProdTrans): Promise<void> {
    const {
      entId,
      fullName: name,
      userId,
    } = (await this.navigation.modal('SupplierSelector')) ?? {};
    const isFirst = !order.frId;
    if (await this.updateCurrPurchaseSupplier(order, { entId, name })) {
      await this.loadingCustomerData(order, userId, isFirst);
    }
  }

  protected async gotoSelectCustomer(order: ProdTrans): Promise<void> {
    const {
      entId,
      fullName: name,
      userId,
    } = (await this.navigation.modal('CustomerSelector')) ?? {};
    const isFirst = !order.toId;
    if (await this.updateCurrSalesCustomer(order, { entId, name })) {
      await this.loadingCustomerData(order, userId, isFirst);
    }
  }

  /** Another buyer has other addresses, and Save must not send the former ones again. */
  protected override async updateCurrSalesCustomer(
    order: ProdTrans,
    party?: Party,
  ): Promise<boolean> {
    const isStored = await super.updateCurrSalesCustomer(order, party);
    if (isStored) {
      this.transBillAddr = this.transShippingAddr = undefined;
      void this.loadAddresses();
    }
    return isStored;
  }

  /**
   * Applies the usual pay mode, terms and currency of a customer or supplier. What the first one
   * hasn't agreed stays as typed; the next one never keeps what was agreed with the former.
   */
  private async loadingCustomerData(order: ProdTrans, userId: Id, isFirst: boolean): Promise<void> {
    const { frId, toId } = order;
    const usual = await this.ask(this.customerService.getCustomerCustAttrById(userId));
    const termDays = usual?.num4 || (await this.daysOf(usual?.num2)) || 0;
    if (!usual || order.frId !== frId || order.toId !== toId) return;
    const { num1: payType = 0, val4: curr } = usual;
    if (payType || !isFirst) order.payType = payType;
    if (termDays || !isFirst) {
      order.termDays = termDays;
      // Without terms a quotation doesn't expire.
      const expires = termDays || !isQuotationTrans(order.transType);
      order.dueDate = expires ? getStringDateOffDays(order.transDate, -termDays) : '';
    }
    if (curr && !order.curr) await this.changeProdTransCurr(order, curr);
  }

  /** Outside China a member has one of the company's terms in place of a number of days. */
  private async daysOf(termsId: Id): Promise<number | undefined> {
    const terms = termsId && (await this.ask(this.lookupService.getTermsChoices(termsId)));
    return terms ? terms.find((one) => one.termsId === termsId)?.days : undefined;
  }

  /** The user enters the rate of a currency that isn't listed. */
  protected async changeProdTransCurr(order: ProdTrans, curr = this.homeCurr): Promise<void> {
    const money = this.currencies.changesFor(order, curr);
    const send = () => this.prodTransService.updateProdTransCurr(order);
    if (await this.storeChoice(order, money, send)) await this.currProdTransItmList.load();
  }

  protected async changeTransAmtType(order: ProdTrans, isIncTax: boolean): Promise<void> {
    const amtType = isIncTax ? AMOUNT_T_IN_TAX : AMOUNT_T_EX_TAX;
    const send = () => this.prodTransService.updateProdTransAmtType(order);
    if (await this.storeChoice(order, { amtType }, send)) await this.currProdTransItmList.load();
  }

  // Lines and addresses: their editors store them

  /** A line needs both companies, since its price depends on them. */
  protected gotoAddProdTransItm(order: ProdTrans): Promise<void> {
    if (order.frId && order.toId) return this.gotoEditProdTransItm(order, { prodTransItmId: 0 });
    return this.dialogs.alert(
      this.isPurchase ? 'Please select the supplier' : 'Please select the customer',
    );
  }

  protected gotoEditProdTransItm(
    prodTrans: ProdTrans,
    { prodTransItmId }: Partial<ProdTransItm>,
  ): Promise<void> {
    return this.navigation.push('OrderItmEdit', { prodTrans, prodTransItmId });
  }

  protected gotoUpdateBillInfo(prodTrans: ProdTrans): Promise<void> {
    const { transBillAddr } = this;
    return this.navigation.push('OrderBillEdit', { prodTrans, transBillAddr });
  }

  protected gotoUpdateShippingInfo(prodTrans: ProdTrans): Promise<void> {
    const { transShippingAddr } = this;
    return this.navigation.push('OrderShippingEdit', { prodTrans, transShippingAddr });
  }

  // The whole form

  protected override async write(order: ProdTrans): Reply {
    return this.prodTransService.saveProdTransAllData(await this.form(order));
  }

  protected async submit(order: ProdTrans): Reply {
    const form = await this.form(order, this.config.lockedOnSubmit);
    return this.prodTransService.doneProdTransAllData(form);
  }

  /** Saves a new draft silently. An older order waits for Save, so that Cancel leaves it as it was. */
  protected saveCurrProdTrans(order: ProdTrans): void {
    if (this.isNew) void this.ask(this.write(order));
  }

  private async form(edited: ProdTrans, locked?: (keyof ProdTrans)[]): Promise<Params> {
    const { order, memo } = await this.merge(edited);
    // A colleague may have stored another address meanwhile.
    if (!this.isNew) await this.loadAddresses();
    const { transBillAddr: bill, transShippingAddr: shipping } = this;
    return {
      ...headForm(order, locked),
      'transRmk.rmk1': memo?.rmk1,
      ...(bill && addressForm('transBillAddr', bill)),
      ...(shipping && addressForm('transShippingAddr', shipping)),
      ...(this.isPurchase && { 'transShippingAddr.warehouseId': shipping?.warehouseId }),
    };
  }

  protected get isPurchase(): boolean {
    return this.config.party === 'Supplier';
  }
}
