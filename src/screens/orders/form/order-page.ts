import { Directive, inject } from '@angular/core';
import { scanOutline } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getDayFromDB, getStringDateOffDays } from '@app/core/util/data-converter';
import { Id, Params } from '@app/core/util/fields';
import { CustomerService } from '@app/crm/service/customer-service';
import { Rmk } from '@app/erp/entity/rmk';
import { LookupService } from '@app/erp/service/lookup-service';
import { RmkService } from '@app/erp/service/rmk-service';
import { ExchangeRate } from '@app/fms/entity/exchange-rate';
import { ExchangeRateService } from '@app/fms/service/exchange-rate-service';
import { orderTotals } from '@app/oms/entity/order-totals';
import { isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ORDER_BILL, ORDER_SHIPPING } from '@app/oms/service/trans-contact-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Loader, preload } from '@screens/base/loading/loader';
import { DraftPage } from '@screens/base/page/draft-page';
import { ScreenParams } from '@screens/registry';
import { LineList } from '@screens/shared/document/line-list';
import { Total, TotalList } from '@screens/shared/document/total-list';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { isIncTax, subtotalRows } from '../order-sums';
import { OrderAddress } from './order-address';
import { addressForm, headForm } from './order-fields';
import { OrderFormConfig } from './order-form-config';
import { OrderHead } from './order-head';
import { OrderWarehouse } from './order-warehouse';

/** The imports of the components that share `order-page.html`. */
export const orderKit = [
  DocumentAlbum,
  DraftBar,
  LineList,
  OrderAddress,
  OrderHead,
  OrderWarehouse,
  TotalList,
  formKit,
  kit,
] as const;

const { AMOUNT_T_IN_TAX, AMOUNT_T_EX_TAX } = TypeParam;
const { RS_YES, RS_NO } = SystemParam;

/** The lines, and whether their prices include the tax. */
interface Items {
  lines: ProdTransItm[];
  amtType?: number;
  total: number;
  totals: Total[];
}

/**
 * The form of every kind of order. Partner, currency and tax mode are stored at once, since prices
 * depend on them. Lines, addresses and photos are stored by their editors, the rest by Save.
 */
@Directive()
export abstract class OrderPage extends DraftPage<ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly customerService = inject(CustomerService);
  private readonly exchangeRateService = inject(ExchangeRateService);
  private readonly lookupService = inject(LookupService);
  private readonly rmkService = inject(RmkService);
  private readonly funcService = inject(FuncService);
  protected readonly icons = { scanOutline };
  protected readonly homeCurr = this.shareDataService.transProfile.curr;

  protected abstract readonly config: OrderFormConfig;
  prodTransId?: number;

  protected readonly items = new Loader(() => this.readItems(this.record!));
  protected readonly transRmk = preload(() => this.readMemo());
  protected readonly currExchangeRateList = preload(() => this.readRates());
  // Undefined until loaded, and not sent until then.
  protected transBillAddr?: TransfAddr;
  protected transShippingAddr?: TransfAddr;

  protected readonly Func = FuncParam;
  protected readonly Type = TypeParam;
  protected readonly isForeign = oneOf(RS_YES);
  protected readonly isIncTax = isIncTax;
  protected readonly ORDER_BILL = ORDER_BILL;
  protected readonly ORDER_SHIPPING = ORDER_SHIPPING;

  protected has(func: number): boolean {
    return this.funcService.checkCurrWebSiteFuncByVal(func);
  }

  // Loading

  protected async read(): Reply<ProdTrans> {
    const { prodTransId } = this;
    const order = await dataOf(this.prodTransService.getProdTransByAttr({ prodTransId }));
    order.transDate = getDayFromDB(order.transDate);
    order.dueDate = getDayFromDB(order.dueDate);
    return success(order);
  }

  protected override onLoaded(): Promise<void> {
    return this.items.load();
  }

  private async readItems({ prodTransId, amtType }: ProdTrans): Reply<Items> {
    const lines = await dataOf(this.prodTransItmService.getProdTransItmList({ prodTransId }));
    const sums = orderTotals(lines, amtType);
    const totals = [...subtotalRows(sums, amtType), { text: 'Total', amount: sums.total }];
    return success({ lines, amtType, total: sums.total, totals });
  }

  private readMemo(): Reply<Rmk> {
    const query = { owner: this.prodTransId, type: TypeParam.RMK_T_TRANS, rmk1: '' };
    return this.rmkService.getRmkByAttr(query);
  }

  private async readRates(): Reply<ExchangeRate[]> {
    const rates = await dataOf(this.exchangeRateService.getCompanyExchangeRateList());
    return success([{ frCurr: this.homeCurr, rate: 1 }, ...rates]);
  }

  // What is stored as soon as it is chosen

  protected partyOf({ frId, frName, toId, toName }: ProdTrans) {
    return this.isPurchase ? { entId: frId, name: frName } : { entId: toId, name: toName };
  }

  protected async selectParty(order: ProdTrans): Promise<void> {
    const party = await this.navigation.modal(this.config.picker);
    if (!party?.entId || party.entId === this.partyOf(order).entId) return;
    const { entId } = party;
    const name = 'name' in party ? party.name : party.fullName;
    const service = this.prodTransService;
    const isStored = this.isPurchase
      ? await this.saveAtOnce(order, { frId: entId, frName: name }, () =>
          service.updateProdTransFrId(order),
        )
      : await this.saveAtOnce(order, { toId: entId, toName: name }, () =>
          service.updateProdTransToId(order),
        );
    if (isStored && 'userId' in party) await this.takeTerms(order, party.userId);
  }

  /** Applies the partner's usual pay mode, terms and currency. */
  private async takeTerms(order: ProdTrans, userId: number): Promise<void> {
    const { entId } = this.partyOf(order);
    const usual = await this.ask(this.customerService.getCustomerCustAttrById(userId));
    const termDays = usual?.num4 || (await this.daysOf(usual?.num2));
    if (!usual || this.partyOf(order).entId !== entId) return;
    const { num1: payType, val4: curr } = usual;
    if (payType) order.payType = payType;
    if (termDays && this.config.terms?.termDays) {
      const dueDate = getStringDateOffDays(order.transDate, -termDays);
      Object.assign(order, { termDays, dueDate });
    }
    if (curr && !order.curr) await this.changeProdTransCurr(order, curr);
  }

  private async daysOf(termsId: Id): Promise<number | undefined> {
    const terms = termsId && (await this.ask(this.lookupService.get('S_K_TRANS_TERMS_LIST')));
    return terms ? terms.find((one) => one.termsId === termsId)?.days : undefined;
  }

  /** The user enters the rate of a currency that isn't listed. */
  protected async changeProdTransCurr(order: ProdTrans, curr = this.homeCurr): Promise<void> {
    const isForeign = curr !== this.homeCurr;
    const money = {
      curr,
      otherCurr: isForeign ? RS_YES : RS_NO,
      toCurr: isForeign ? this.homeCurr : '',
      toCurrRate: this.currExchangeRateList.value?.find(({ frCurr }) => frCurr === curr)?.rate,
    };
    await this.saveAtOnce(order, money, () => this.prodTransService.updateProdTransCurr(order));
    await this.items.load();
  }

  protected async changeTransAmtType(order: ProdTrans, isIncTax: boolean): Promise<void> {
    const amtType = isIncTax ? AMOUNT_T_IN_TAX : AMOUNT_T_EX_TAX;
    await this.saveAtOnce(order, { amtType }, () =>
      this.prodTransService.updateProdTransAmtType(order),
    );
    await this.items.load();
  }

  // Lines and addresses: their editors store them

  protected async gotoAddProdTransItm(order: ProdTrans): Promise<void> {
    if (!this.hasParty(order)) return;
    const picker = isRelPurchaseTrans(order.transType) ? 'ProdSelectorForRel' : 'ProdSelector';
    const prod = await this.navigation.modal(picker, { prodTrans: order });
    if (prod) await this.editLine(order, { prod });
  }

  protected async scanProdTransItm(order: ProdTrans): Promise<void> {
    if (this.hasParty(order)) await this.editLine(order, { scan: true });
  }

  protected async editLine(order: ProdTrans, line: ScreenParams<'OrderItmEdit'>): Promise<void> {
    await this.navigation.modal('OrderItmEdit', { prodTrans: order, ...line });
    await this.items.load();
  }

  protected async deleteProdTransItm({ prodTransItmId }: ProdTransItm): Promise<void> {
    const answer = this.prodTransItmService.deleteProdTransItmList(prodTransItmId);
    if (await this.run(answer)) await this.items.load();
  }

  protected async gotoUpdateBillInfo(prodTrans: ProdTrans, addr: TransfAddr): Promise<void> {
    const saved = await this.navigation.modal('OrderBillEdit', { prodTrans, transBillAddr: addr });
    this.transBillAddr = saved ?? addr;
  }

  protected async gotoUpdateShippingInfo(prodTrans: ProdTrans, addr: TransfAddr): Promise<void> {
    const params = { prodTrans, transShippingAddr: addr };
    const saved = await this.navigation.modal('OrderShippingEdit', params);
    this.transShippingAddr = saved ?? addr;
  }

  /** Lines need a partner, since prices depend on it. */
  private hasParty(order: ProdTrans): boolean {
    const { entId } = this.partyOf(order);
    if (!entId) void this.dialogs.alert(this.missingParty);
    return !!entId;
  }

  // The form

  protected write(order: ProdTrans): Reply {
    return this.prodTransService.saveProdTransAllData({
      ...headForm(order),
      ...this.memoAndAddressFields(),
    });
  }

  protected submit(order: ProdTrans): Reply {
    return this.prodTransService.doneProdTransAllData({
      ...headForm(order, this.config.lockedOnSubmit),
      ...this.memoAndAddressFields(),
    });
  }

  protected delete(): Reply {
    return this.prodTransService.deleteProdTransListByStat(this.prodTransId);
  }

  /** A new draft is stored at once; an existing order only by Save. */
  protected saveCurrProdTrans(order: ProdTrans): void {
    if (this.isNew) void this.ask(this.prodTransService.saveProdTransAllData(headForm(order)));
  }

  /** The memo and the addresses, as far as they have loaded. */
  private memoAndAddressFields(): Params {
    const { transRmk, transBillAddr: bill, transShippingAddr: shipping } = this;
    return {
      'transRmk.rmk1': transRmk.value?.rmk1,
      ...(bill && addressForm('transBillAddr', bill)),
      ...(shipping && addressForm('transShippingAddr', shipping)),
      ...(this.isPurchase && { 'transShippingAddr.warehouseId': shipping?.warehouseId }),
    };
  }

  protected get missingParty(): string {
    return this.isPurchase ? 'Please select the supplier' : 'Please select the customer';
  }

  private get isPurchase(): boolean {
    return this.config.party === 'Supplier';
  }
}
