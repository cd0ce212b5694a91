import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { answer, dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Id, Params } from '@app/core/util/fields';
import { Customer } from '@app/crm/entity/customer';
import { CustomerService } from '@app/crm/service/customer-service';
import { AddressKind } from '@app/erp/service/addr-service';
import { LookupService } from '@app/erp/service/lookup-service';
import { orderTotals, OrderTotals } from '@app/oms/entity/order-totals';
import { termsOfNextPartner } from '@app/oms/entity/partner-terms';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { OrderAddressReader } from '@app/oms/service/order-address-reader';
import { ORDER_BILL, ORDER_SHIPPING } from '@app/oms/service/trans-contact-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Warehouse } from '@app/wms/entity/warehouse';
import { WarehouseService } from '@app/wms/service/warehouse-service';
import { Loader, preload } from '@screens/base/loading/loader';
import { CurrencyChoice } from '@screens/shared/document/currency-choice';
import { LineList } from '@screens/shared/document/line-list';
import { isIncTax, subtotalRows } from '@screens/shared/document/order-sums';
import { Total, TotalList } from '@screens/shared/document/total-list';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { AddressCard } from '@screens/shared/address/address-card';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { addressForm, headForm } from './order-fields';
import { OrderFormConfig } from './order-form-config';
import { isOther, OrderDraft, OrderPage } from './order-page';

/** The imports of the components that share `priced-order-page.html`. */
export const orderKit = [
  AddressCard,
  DocumentAlbum,
  DraftBar,
  LineList,
  TotalList,
  formKit,
  kit,
] as const;

const { AMOUNT_T_IN_TAX, AMOUNT_T_EX_TAX, WAREHOUSE_T_STORAGE } = TypeParam;
const { COMMON_ACTIVE: stat } = StatusParam;
const { RS_YES } = SystemParam;

interface PricedDraft extends OrderDraft {
  bill: TransfAddr;
  shipping: TransfAddr;
  totals: OrderTotals;
}

/**
 * The form of a purchase, a sale or a quotation. Currency and tax mode are stored at once, since
 * the prices depend on them. Addresses and photos are stored by their editors, the rest by Save.
 */
@Directive()
export abstract class PricedOrderPage extends OrderPage<PricedDraft> {
  private readonly orderAddressReader = inject(OrderAddressReader);
  private readonly customerService = inject(CustomerService);
  private readonly lookupService = inject(LookupService);
  private readonly funcService = inject(FuncService);
  private readonly warehouseService = inject(WarehouseService);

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
  protected readonly currWarehouseList = new Loader(
    () => {
      const { owner } = this.shareDataService.userSession;
      return this.warehouseService.getWarehouseListByAttr({ owner, stat });
    },
    (warehouses) => this.chooseWarehouse(warehouses),
  );

  /** The usual currency of the next customer or supplier, which an order without one takes over. */
  private nextCurr?: string;
  /** A line stays in the currency with which it was opened, so the order takes no other meanwhile. */
  private isLineOpen = false;

  protected readonly Type = TypeParam;
  protected readonly isForeign = oneOf(RS_YES);
  protected readonly isIncTax = isIncTax;

  override ionViewWillEnter(): void {
    this.isLineOpen = false;
    const { record } = this;
    if (record) void this.needs(() => this.takeCurr(record.order));
    super.ionViewWillEnter();
  }

  protected async read(): Reply<PricedDraft> {
    const opened = this.readOrder();
    const [draft, bill, shipping] = await Promise.all([
      opened,
      this.readAddress(ORDER_BILL, opened),
      this.readAddress(ORDER_SHIPPING, opened),
    ]);
    const totals = orderTotals(draft.lines, draft.order.amtType);
    return success({ ...draft, bill, shipping, totals });
  }

  /**
   * Until the order has an address of its own, its buyer's usual one is offered. A new order opens before
   * that has come.
   */
  private async readAddress(kind: AddressKind, opened: Promise<OrderDraft>): Promise<TransfAddr> {
    const own = await this.orderAddressReader.find(this.prodTransId, kind);
    if (own) return own;
    if (this.isNew && !this.record) return new TransfAddr();
    return this.orderAddressReader.findUsual((await opened).order.toId, kind);
  }

  /** The first storage warehouse is the default. */
  private chooseWarehouse(warehouses: Warehouse[]): void {
    const storage = warehouses.find(({ type }) => type === WAREHOUSE_T_STORAGE);
    this.record!.shipping.warehouseId ||= storage?.warehouseId ?? 0;
  }

  protected override onLoaded({ order }: PricedDraft): void {
    if (this.config.warehouse && this.showWarehouse) {
      void this.needs(() => this.currWarehouseList.load());
    }
    if (this.isNew && order.toId) void this.needs(() => this.refresh.load());
  }

  protected totalRows({ order, totals }: PricedDraft): Total[] {
    return [...subtotalRows(totals, order.amtType), { text: 'Total', amount: totals.total }];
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
    const supplier = await this.navigation.modal('SupplierSelector');
    if (isOther(supplier, order.frId)) await this.changePartner(order, supplier);
  }

  protected async gotoSelectCustomer(order: ProdTrans): Promise<void> {
    const customer = await this.navigation.modal('CustomerSelector');
    if (isOther(customer, order.toId)) await this.changePartner(order, customer);
  }

  /** The terms of the next customer or supplier follow, unless yet another one is chosen meanwhile. */
  private async changePartner(order: ProdTrans, partner: Customer): Promise<void> {
    const { entId, fullName: name, userId } = partner;
    const former = { ...order };
    const stored = this.isPurchase
      ? this.updateCurrPurchaseSupplier(order, { entId, name })
      : this.updateCurrSalesCustomer(order, { entId, name });
    await this.needs(async () => {
      // Without an answer it may be stored, too.
      if (!(await stored)) await this.readAgain();
      const presentId = this.isPurchase ? order.frId : order.toId;
      if (presentId === entId) await this.loadingCustomerData(order, userId, former);
      if (!this.isClosed) await this.refresh.load();
    });
  }

  /**
   * Applies the usual pay mode, terms and currency of a customer or supplier, except where the user has
   * typed something since.
   */
  private async loadingCustomerData(
    order: ProdTrans,
    userId: Id,
    former: ProdTrans,
  ): Promise<void> {
    const usual = await dataOf(this.customerService.getCustomerCustAttrById(userId));
    this.nextCurr = usual?.val4;
    if (!usual) return;
    const { num1: payType, num2, num4 } = usual;
    const termDays = num4 || (await this.daysOf(num2));
    const { transDate } = order;
    const terms = termsOfNextPartner({ ...former, transDate }, { payType, termDays });
    const typed = Object.entries(order).filter(
      ([name, value]) => value !== former[name as keyof ProdTrans],
    );
    Object.assign(order, terms, Object.fromEntries(typed));
    await this.takeCurr(order);
  }

  /** Outside China a member has one of the company's terms in place of a number of days. */
  private async daysOf(termsId: Id): Promise<number> {
    const terms = termsId ? await this.lookupService.getTermsChoices(termsId) : undefined;
    return terms?.data?.find((one) => one.termsId === termsId)?.days ?? 0;
  }

  /**
   * Stores the currency of the next customer or supplier. The form shows it only once the server has it,
   * or lines would be converted twice.
   */
  private async takeCurr(order: ProdTrans): Promise<void> {
    if (!this.nextCurr || order.curr || this.isLineOpen) return;
    // A colleague may have chosen one meanwhile.
    if (!this.isNew) await this.readAgain();
    if (order.curr || this.isClosed) return;
    // Where the list of rates hasn't come, the server finds the rate itself.
    const money = this.currencies.changesFor({}, this.nextCurr);
    await dataOf(this.prodTransService.updateProdTransCurr({ ...order, ...money }));
  }

  /** The user enters the rate of a currency that isn't listed. */
  protected changeProdTransCurr(order: ProdTrans, curr = this.homeCurr): Promise<void> {
    const money = this.currencies.changesFor(order, curr);
    const send = () => this.prodTransService.updateProdTransCurr(order);
    return this.refreshAfter(this.saveAtOnce(order, money, send));
  }

  protected changeTransAmtType(order: ProdTrans, isIncTax: boolean): Promise<void> {
    const amtType = isIncTax ? AMOUNT_T_IN_TAX : AMOUNT_T_EX_TAX;
    const send = () => this.prodTransService.updateProdTransAmtType(order);
    return this.refreshAfter(this.saveAtOnce(order, { amtType }, send));
  }

  // Lines and addresses: their editors store them

  /** A line needs both companies, since its price depends on them. */
  protected gotoAddProdTransItm(order: ProdTrans): Promise<void> {
    if (order.frId && order.toId) return this.gotoEditProdTransItm(order, { prodTransItmId: 0 });
    return this.dialogs.alert(
      this.isPurchase ? 'Please select the supplier' : 'Please select the customer',
    );
  }

  /**
   * A line is priced in the currency that the form shows. Where the server may have another one, the form
   * reads the order again first.
   */
  protected async gotoEditProdTransItm(
    prodTrans: ProdTrans,
    { prodTransItmId }: Partial<ProdTransItm>,
  ): Promise<void> {
    const { refresh, work, homeCurr, nextCurr } = this;
    const hasFailed = work.hasFailed || refresh.error;
    const isUpToDate = !hasFailed && (prodTrans.curr || !nextCurr || nextCurr === homeCurr);
    const update = () => this.sendRecord(answer);
    if (!isUpToDate && !(await this.run(this.requests.hurry(update)))) return;
    this.isLineOpen = true;
    await this.navigation.push('OrderItmEdit', { prodTrans, prodTransItmId });
  }

  protected gotoUpdateBillInfo(prodTrans: ProdTrans): Promise<void> {
    return this.navigation.push('OrderBillEdit', { prodTrans });
  }

  protected gotoUpdateShippingInfo(prodTrans: ProdTrans): Promise<void> {
    return this.navigation.push('OrderShippingEdit', { prodTrans });
  }

  // The whole form

  protected override write(draft: PricedDraft): Reply {
    return this.prodTransService.saveProdTransAllData(this.form(draft));
  }

  protected submit(draft: PricedDraft): Reply {
    const form = this.form(draft, this.config.lockedOnSubmit);
    return this.prodTransService.doneProdTransAllData(form);
  }

  /** Saves a new draft silently. An older order waits for Save, so that Cancel leaves it as it was. */
  protected saveCurrProdTrans(): void {
    if (!this.isNew) return;
    void this.needs(async () => {
      await this.readAgain();
      if (!this.isClosed) await this.ask(this.write(this.record!));
    });
  }

  private form({ order, memo, bill, shipping }: PricedDraft, locked?: (keyof ProdTrans)[]): Params {
    return {
      ...headForm(order, locked),
      'transRmk.rmk1': memo.rmk1,
      ...addressForm('transBillAddr', bill),
      ...addressForm('transShippingAddr', shipping),
      ...(this.isPurchase && { 'transShippingAddr.warehouseId': shipping.warehouseId }),
    };
  }

  protected get isPurchase(): boolean {
    return this.config.party === 'Supplier';
  }
}
