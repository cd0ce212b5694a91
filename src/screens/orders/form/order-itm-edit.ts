/*
 * Edits one line of an order, from the choice of its product to its price, discount, tax and
 * remark. A picked or scanned product goes through `storeProd`, which asks for the price that
 * applies to the other company, converts it into the order's currency and stores the line at once.
 * If no price is found nothing changes, and if storing is refused the former product returns.
 * Purchases from a related company differ throughout: in the selector, the source of the price,
 * the rounding and the discount.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { round } from '@app/core/entity/money';
import { dataOf, mapReply, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { RemarkPipe } from '@app/core/util/pipes';
import { isPurchaseTrans, isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { RmkService } from '@app/erp/service/rmk-service';
import { Tax } from '@app/fms/entity/tax';
import { ExchangeRateService } from '@app/fms/service/exchange-rate-service';
import { TaxService } from '@app/fms/service/tax-service';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { prodName } from '@app/pms/entity/prod-name';
import { Loader } from '@screens/base/loading/loader';
import { formKit } from '@screens/shared/form/form-kit';
import { ScanPick } from '@screens/shared/form/scan-pick';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { OrderLineForm } from './order-line-form';

/**
 * Goes as `stat` into the queries below, which thus ask for active taxes and products.
 */
const { COMMON_ACTIVE: stat } = StatusParam;
const { AMOUNT_T_IN_TAX, RMK_T_PT_PRODITM, TAX_T_PURCHASE, TAX_T_SALES } = TypeParam;

/** One line of an order. It is stored as soon as its product is known, and again by Done. */
@Component({
  selector: 'order-itm-edit',
  templateUrl: './order-itm-edit.html',
  imports: [DetailLine, formKit, kit, RemarkPipe, ScanPick],
})
export class OrderItmEdit extends OrderLineForm {
  private readonly prodService = inject(ProdService);
  private readonly prodLocalService = inject(ProdLocalService);
  private readonly taxService = inject(TaxService);
  private readonly exchangeRateService = inject(ExchangeRateService);
  private readonly rmkService = inject(RmkService);
  private readonly funcService = inject(FuncService);
  private readonly barcodeScanner = inject(BarcodeScanner);

  /** The line itself stays in the order if its product is known. */
  protected override readonly question = 'Leave without saving your changes?';
  /**
   * Needs a record, so it is loaded from `onLoaded` and after a choice of product, not when the
   * screen is created.
   */
  protected readonly currTaxList = new Loader(() => this.loadingTaxData(this.record!));
  protected readonly currProdTransItmRmk = new Loader(() => {
    const owner = this.record?.prodTransItmId;
    return this.rmkService.getRmkByAttr({ owner, type: RMK_T_PT_PRODITM, rmk1: '' });
  });
  protected readonly showProdNote = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.PROD_NOTE);
  protected readonly isProdExtend = this.funcService.checkCurrWebSiteFuncByVal(
    FuncParam.PROD_EXTEND,
  );
  /** In percent of the list price. */
  protected discount = 0;

  /** Old lines have no list price. */
  protected override read(): Reply<ProdTransItm> {
    // A line with price 8 and list price 0 gets 8 as its list price. Its discount then starts at 0
    // percent, and `updatePrice` has a price to start from.
    return mapReply(super.read(), (line) => ({
      ...line,
      price1: line.price1 > 0 ? line.price1 : line.price,
    }));
  }

  protected override onLoaded(line: ProdTransItm): void {
    // List price 20 and price 17 give 15 percent. A list price of 0 gives 0 and avoids dividing by
    // it.
    this.discount = line.price1 && round((1 - line.price / line.price1) * 100, 2);
    void this.currTaxList.load();
    // A new line has no id yet by which a remark could be found.
    if (line.prodTransItmId) void this.currProdTransItmRmk.load();
  }

  /** A line that is bought from a related company has that company's tax. */
  private async loadingTaxData({ taxId, taxName: name }: ProdTransItm): Reply<Tax[]> {
    const { owner } = this.shareDataService.userSession;
    const type = this.isPurchase ? TAX_T_PURCHASE : TAX_T_SALES;
    const taxes = await dataOf(this.taxService.getCompanyTaxList({ type, stat, owner }));
    // A line without a tax counts as known. A tax missing from the company's own list is added
    // with the name that the line carries, so that the choice can still show it.
    const isKnown = !taxId || taxes.some((tax) => tax.taxId === taxId);
    return success(isKnown ? taxes : [...taxes, { taxId, name }]);
  }

  // The product

  protected async gotoSelectProd(line: ProdTransItm): Promise<void> {
    const { prodTrans } = this;
    const prod = this.isRelPurchase
      ? await this.navigation.modal('ProdSelectorForRel', { prodTrans })
      : await this.navigation.modal('ProdSelector', { prodTrans });
    if (prod) await this.initCurrProdTransItmByProd(line, prod);
  }

  protected async openScanProd(line: ProdTransItm): Promise<void> {
    // An empty result ends the scan without a search or a message.
    const barcode = await this.barcodeScanner.scan();
    if (!barcode) return;
    // A related supplier's products are searched by that supplier's id, the company's own by way
    // of the local service.
    const prod = await this.run(
      this.isRelPurchase
        ? this.prodService.getSupplierProdByBarcode({ frId: this.prodTrans.frId, barcode, stat })
        : this.prodLocalService.getProdByAttr({ barcode, stat }),
    );
    if (prod) await this.initCurrProdTransItmByProd(line, prod);
  }

  /** What is refused may have left the catalogue since the device copied that. */
  private async initCurrProdTransItmByProd(line: ProdTransItm, prod: Prod): Promise<void> {
    // The update isn't awaited, so the user can go on at once. It also runs when the price or the
    // exchange rates couldn't be read.
    if (!(await this.storeProd(line, prod))) void this.prodLocalService.updateProdData();
  }

  /** Stores the line with one of the product, at the price for the order's other company. */
  private async storeProd(line: ProdTransItm, prod: Prod): Promise<boolean> {
    // Nothing on the line is touched until the price is known, so a failure up to here needs no
    // undoing.
    const offer = await this.offer(prod);
    const price = offer && (await this.inOrderCurr(offer.price, prod.curr));
    if (price === undefined) return false;
    const { prodId, prodAttrId } = prod;
    const choice = {
      prodId,
      prodAttrId,
      prodName: prodName(prod),
      qty: 1,
      price,
      price1: price,
      taxId: offer?.taxId ?? 0,
    };
    // The former values are taken for exactly the fields that the choice sets, so a field added to
    // `choice` is restored as well. This must happen before the assignment below.
    const names = Object.keys(choice) as (keyof typeof choice)[];
    const former = Object.fromEntries(names.map((name) => [name, line[name]]));
    Object.assign(line, choice);
    // Only a distributor's discount carries over to another product.
    if (this.isRelPurchase && this.discount > 0) this.updatePrice(line);
    // A refused product is undone inside the callback, on the record being sent. Since `price` is
    // among the former values, a discount applied just before is undone too.
    const sent = this.sendRecord(async (edited) => {
      const result = await this.write(edited);
      if (!result.ok) Object.assign(edited, former);
      return result;
    });
    const isStored = !!(await this.run(sent));
    if (isStored) {
      // A new line gets its id by being stored. Keeping it here lets the next product or Done
      // change that line instead of creating another.
      this.prodTransItmId = line.prodTransItmId;
      this.markStored();
      void this.dialogs.showSuccess('Save successfully');
    }
    // Runs after a refusal too, since either way the line's tax was changed and the list must
    // contain the one it has now.
    void this.currTaxList.load();
    return isStored;
  }

  /**
   * Finds price and tax by the kind of order; related purchases are tested first and need no
   * request. Other purchases ask by the supplier in `frId`, sales by the customer in `toId`. A
   * failed request gives undefined, which stops `storeProd`.
   */
  private async offer(prod: Prod): Promise<{ price?: number; taxId?: number } | undefined> {
    const { frId, toId, amtType } = this.prodTrans;
    if (this.isRelPurchase) {
      // A distribution cost of 0 counts as none: with 0 and a price of 12 the line gets 12.
      return { price: prod.distributeCost || prod.price, taxId: prod.salesTaxId };
    }
    // The price must match the order's tax mode, with tax or without, since the line doesn't
    // record which one it took.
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
    // The price stays as it is, without rounding, if there is nothing to convert.
    if (!curr || curr === this.curr) return price;
    const rates = await this.run(this.exchangeRateService.getCompanyExchangeRateList());
    // Without rates the price is unknown. Going on with a rate of 1 would store an amount in the
    // wrong currency.
    if (!rates) return undefined;
    const listed = rates.find(({ frCurr }) => frCurr === curr);
    // A price of 10 at rate 1.5 is 15 in the company's currency, and at an order rate of 1.25 that
    // makes 12. A price in the company's own currency isn't listed and uses 1, so 10 becomes 8.
    const converted = (price * (listed?.rate ?? 1)) / (this.prodTrans.toCurrRate || 1);
    return round(converted, this.isRelPurchase ? 2 : 6);
  }

  // Prices, remark and saving

  /** Fractions of a cent are kept, since they add up in large quantities. */
  protected updatePrice(line: ProdTransItm): void {
    // Always starts from the list price, so repeated changes don't add up: 20 with 15 percent
    // gives 17, and then with 10 percent 18.
    line.price = round(line.price1 * (1 - this.discount / 100), 6);
  }

  protected async gotoOrderRmk({ prodTransItmId: owner }: ProdTransItm): Promise<void> {
    const isSaved = await this.navigation.modal('OrderRmk', { owner, ownerType: RMK_T_PT_PRODITM });
    // A remark that was closed without saving leaves the shown one valid.
    if (isSaved) await this.currProdTransItmRmk.load();
  }

  /**
   * Purchases and sales have separate requests for a new line; this picks one by the type of the
   * order.
   */
  protected create(line: ProdTransItm): Reply<ProdTransItm> {
    return this.isPurchase
      ? this.prodTransItmService.createProdTransItmForPurchase(this.prodTrans, line)
      : this.prodTransItmService.createProdTransItmForSale(this.prodTrans, line);
  }

  private get isPurchase(): boolean {
    return isPurchaseTrans(this.prodTrans.transType);
  }

  private get isRelPurchase(): boolean {
    return isRelPurchaseTrans(this.prodTrans.transType);
  }
}
