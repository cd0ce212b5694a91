/*
 * Lists stock by product name, a page of 10 at a time, and narrows it by a typed word or by a
 * scanned barcode. Both work through the one `query` that the list is fetched with, and each
 * replaces the other. Subclasses supply the title, the fetch and the detail screen.
 */
import { Directive, inject, viewChild } from '@angular/core';
import { barcodeOutline } from 'ionicons/icons';
import { Code } from '@app/core/entity/code';
import { Id } from '@app/core/util/fields';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { Prod } from '@app/pms/entity/prod';
import { Invt } from '@app/wms/entity/invt';
import { InvtService } from '@app/wms/service/invt-service';
import { ListPage } from '@screens/base/list/list-page';
import { SearchBox } from '@screens/shared/list/search-box';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';

/**
 * The stock of the company or of its warehouses: `stock-list.html`. A scan, of which the screen shows
 * nothing, narrows it until it is pulled down or shown again.
 */
@Directive()
export abstract class StockList extends ListPage<Invt, void, Invt> {
  private readonly prodLocalService = inject(ProdLocalService);
  private readonly scanner = inject(BarcodeScanner);
  protected readonly invtService = inject(InvtService);
  protected readonly icons = { barcodeOutline };
  private readonly searchBox = viewChild.required(SearchBox);

  readonly query: Invt = { ...new Invt(), size: 10, ordering: ' invt.prodName ASC ' };
  protected readonly letter = (invt: Invt) => this.letterOf(invt.prodName);

  protected abstract readonly title: string;
  protected abstract readonly isRefund: (type: Code) => boolean;
  abstract gotoInvtDetail(invtId: Id): Promise<void>;

  /**
   * An ordinary load forgets the scanned product, so a new search is not limited to it.
   */
  override load(): Promise<void> {
    this.query.prodId = undefined;
    return super.load();
  }

  /**
   * With a scan in force the list starts afresh through `load`, which lifts it. Otherwise the
   * refresh keeps the query, and with it the search word.
   */
  override refresh(): Promise<void> {
    return this.query.prodId ? this.load() : super.refresh();
  }

  searchCurrData(keywords: string): Promise<void> {
    this.query.prodName = keywords;
    return this.load();
  }

  /**
   * An abandoned scan or an unknown barcode returns early, before the query is touched, so the
   * rows stay as they are.
   */
  async openScanProd(): Promise<void> {
    const barcode = await this.scanner.scan();
    if (!barcode) return;
    const prod = await this.run(this.prodLocalService.getProdByAttr({ ...new Prod(), barcode }));
    if (!prod) return;
    // The box is emptied along with `prodName`, or it would show a word that no longer applies.
    this.searchBox().keywords = '';
    Object.assign(this.query, { prodName: '', prodId: prod.prodId });
    // This must be the inherited load, as the one in this class would clear the `prodId` just set.
    await super.load();
  }

  /** The lines below a product's name. */
  protected details({ prodBrandName, prodModel }: Invt): (string | undefined)[] {
    // Missing parts are left out before joining, so a product with only a model gets no stray dot.
    return [[prodBrandName, prodModel].filter(Boolean).join(' · ')];
  }
}
