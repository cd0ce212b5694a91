import { Component, inject, viewChild } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import { scanOutline } from 'ionicons/icons';
import { cents, round } from '@app/core/entity/money';
import { answer, dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Rmk } from '@app/erp/entity/rmk';
import { isPurchaseTrans, isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { RmkService } from '@app/erp/service/rmk-service';
import { Tax } from '@app/fms/entity/tax';
import { ExchangeRateService } from '@app/fms/service/exchange-rate-service';
import { TaxService } from '@app/fms/service/tax-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { prodName } from '@app/pms/util/prod-name';
import { Loader } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { kit } from '@screens/shared/page/kit';

const { COMMON_ACTIVE: stat } = StatusParam;
const { AMOUNT_T_IN_TAX, RMK_T_PT_PRODITM, TAX_T_PURCHASE, TAX_T_SALES } = TypeParam;

/** One line of an order. It is stored as soon as its product is known, and again by Save. */
@Component({
  selector: 'order-itm-edit',
  templateUrl: './order-itm-edit.html',
  imports: [IonInput, formKit, kit],
})
export class OrderItmEdit extends FormPage<ProdTransItm> {
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly prodService = inject(ProdService);
  private readonly prodLocalService = inject(ProdLocalService);
  private readonly taxService = inject(TaxService);
  private readonly exchangeRateService = inject(ExchangeRateService);
  private readonly rmkService = inject(RmkService);
  private readonly scanner = inject(BarcodeScanner);
  protected readonly icons = { scanOutline };

  prodTrans!: ProdTrans;
  /** Absent for a new line. */
  prodTransItmId?: number;
  /** A new line starts with this product, or with a barcode scan. */
  prod?: Prod;
  scan = false;

  protected readonly taxes = new Loader(() => this.readTaxes(this.record!));
  protected readonly remark = new Loader(() => this.readRemark(this.record!));
  /** In percent of the list price. */
  protected discount = 0;
  private readonly qty = viewChild<IonInput>('qty');

  protected read(): Reply<ProdTransItm> {
    const { prodTransItmId, curr } = this;
    return prodTransItmId
      ? this.prodTransItmService.getProdTransItmByAttr({ prodTransItmId })
      : answer(Object.assign(new ProdTransItm(), { curr }));
  }

  protected override async onLoaded(line: ProdTransItm): Promise<void> {
    // Old lines have no list price.
    line.price1 ||= line.price;
    this.deriveDiscount(line);
    void this.taxes.load();
    void this.remark.load();
    if (this.prod) await this.setProd(this.prod);
    if (!this.scan) return;
    await this.openScanProd();
    if (!line.prodId) await this.close();
  }

  /** A line written by another company can have a tax that isn't in the user's list. */
  private async readTaxes({ taxId, taxName: name }: ProdTransItm): Reply<Tax[]> {
    const { owner } = this.shareDataService.userSession;
    const type = this.isPurchase ? TAX_T_PURCHASE : TAX_T_SALES;
    const taxes = await dataOf(this.taxService.getCompanyTaxList({ type, stat, owner }));
    const isKnown = !taxId || taxes.some((tax) => tax.taxId === taxId);
    return success(isKnown ? taxes : [...taxes, { taxId, name }]);
  }

  private readRemark({ prodTransItmId: owner }: ProdTransItm): Reply<Rmk> {
    const query = { owner, type: RMK_T_PT_PRODITM, rmk1: '' };
    return owner ? this.rmkService.getRmkByAttr(query) : answer(new Rmk());
  }

  // The product

  protected async gotoSelectProd(): Promise<void> {
    const { prodTrans } = this;
    const picker = isRelPurchaseTrans(prodTrans.transType) ? 'ProdSelectorForRel' : 'ProdSelector';
    const prod = await this.navigation.modal(picker, { prodTrans });
    if (prod) await this.setProd(prod);
  }

  protected async openScanProd(): Promise<void> {
    const barcode = await this.scanner.scan();
    if (!barcode) return;
    const prod = isRelPurchaseTrans(this.prodTrans.transType)
      ? await this.findAtSupplier(barcode)
      : await this.run(this.prodLocalService.getProdByAttr({ barcode, stat }));
    if (prod) await this.setProd(prod);
  }

  /**
   * A distributor orders from the supplier's catalogue, whose name search also matches barcodes.
   */
  private async findAtSupplier(name: string): Promise<Prod | undefined> {
    const { frId } = this.prodTrans;
    const prods = await this.run(this.prodService.getProdList({ name, stat, frId }));
    if (prods?.length === 0) void this.dialogs.alertError('No Data');
    return prods?.[0];
  }

  /** Sets the line's product with a quantity of 1 and the price for the order's partner. */
  private async setProd(prod: Prod): Promise<void> {
    const { record: line } = this;
    const offer = line && (await this.offer(prod));
    if (!offer) return;
    const price1 = await this.inOrderCurr(offer.price, prod.curr);
    if (price1 === undefined) return;
    const { prodId, prodAttrId } = prod;
    Object.assign(line, { prodId, prodAttrId, prodName: prodName(prod), qty: 1, price1 });
    line.taxId = offer.taxId ?? 0;
    this.applyDiscount(line);
    if (!(await this.run(this.write(line)))) return;
    await this.taxes.load();
    // Selects the 1, so that typing replaces it.
    (await this.qty()?.getInputElement())?.select();
  }

  private async offer(prod: Prod): Promise<{ price?: number; taxId?: number } | undefined> {
    const { transType, frId, toId, amtType } = this.prodTrans;
    if (isRelPurchaseTrans(transType)) {
      return { price: prod.distributeCost || prod.price, taxId: prod.salesTaxId };
    }
    const isIncluded = amtType === AMOUNT_T_IN_TAX;
    const asked = (entId?: number) => ({ 'prod.prodId': prod.prodId, 'member.entId': entId });
    if (this.isPurchase) {
      const found = await this.run(this.prodService.getProdByAttrWithInvtForPurchase(asked(frId)));
      const price = isIncluded ? found?.costHasTax : found?.cost;
      return found && { price, taxId: found.purchaseTaxId };
    }
    const found = await this.run(this.prodService.getProdByAttrWithInvtForSales(asked(toId)));
    const price = isIncluded ? found?.priceHasTax : found?.price;
    return found && { price, taxId: found.salesTaxId };
  }

  /** Converts by way of the company's own currency, which has no entry among the rates. */
  private async inOrderCurr(price = 0, curr = ''): Promise<number | undefined> {
    if (!curr || curr === this.curr) return price;
    const rates = await this.run(this.exchangeRateService.getCompanyExchangeRateList());
    if (!rates) return undefined;
    const listed = rates.find(({ frCurr }) => frCurr === curr);
    return cents((price * (listed?.rate ?? 1)) / (this.prodTrans.toCurrRate || 1));
  }

  // The prices

  /** Fractions of a cent are kept, since they add up in large quantities. */
  protected applyDiscount(line: ProdTransItm): void {
    line.price = round(line.price1 * (1 - this.discount / 100), 6);
  }

  protected deriveDiscount({ price, price1 }: ProdTransItm): void {
    this.discount = price1 ? round((1 - price / price1) * 100, 2) : 0;
  }

  protected async gotoOrderRmk({ prodTransItmId: owner }: ProdTransItm): Promise<void> {
    const params = { owner, ownerType: RMK_T_PT_PRODITM };
    const saved = await this.navigation.modal('OrderRmk', params);
    if (saved) this.remark.value = saved;
  }

  /** Creates the line on the first call and updates it on later ones. */
  protected async write(line: ProdTransItm): Reply<unknown> {
    const { prodTrans: order, prodTransItmService: service } = this;
    if (line.prodTransItmId) return service.updateProdTransItmAllData(line);
    const created = await (this.isPurchase
      ? service.createProdTransItmForPurchase(order, line)
      : service.createProdTransItmForSale(order, line));
    if (created.ok) {
      const { prodTransItmId, prodTransId, unit, taxName } = created.data;
      Object.assign(line, { prodTransItmId, prodTransId, unit, taxName });
    }
    return created;
  }

  /** An order without a currency is in the company's own. */
  protected get curr(): string {
    return this.prodTrans.curr || this.shareDataService.transProfile.curr;
  }

  private get isPurchase(): boolean {
    return isPurchaseTrans(this.prodTrans.transType);
  }
}
