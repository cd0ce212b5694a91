import { Directive, inject } from '@angular/core';
import { barcodeOutline } from 'ionicons/icons';
import { Code } from '@app/core/entity/code';
import { Id } from '@app/core/util/fields';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { Prod } from '@app/pms/entity/prod';
import { Invt } from '@app/wms/entity/invt';
import { InvtService } from '@app/wms/service/invt-service';
import { ListPage } from '@screens/base/list/list-page';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';

/**
 * The stock of the company or of its warehouses: `stock-list.html`. A search or a scan narrows it,
 * further pages included, until it is pulled down or shown again.
 */
@Directive()
export abstract class StockList extends ListPage<Invt, void, Invt> {
  private readonly prodLocalService = inject(ProdLocalService);
  private readonly scanner = inject(BarcodeScanner);
  protected readonly invtService = inject(InvtService);
  protected readonly icons = { barcodeOutline };

  readonly query: Invt = { ...new Invt(), size: 10, ordering: ' invt.prodName ASC ' };
  protected readonly letter = (invt: Invt) => this.letterOf(invt.prodName);

  protected abstract readonly title: string;
  protected abstract readonly isRefund: (type: Code) => boolean;
  abstract gotoInvtDetail(invtId: Id): Promise<void>;

  override load(): Promise<void> {
    return this.loadingInvtData();
  }

  override refresh(): Promise<void> {
    return this.query.prodName || this.query.prodId ? this.load() : super.refresh();
  }

  searchCurrData(keywords: string): Promise<void> {
    return this.loadingInvtData({ prodName: keywords });
  }

  async openScanProd(): Promise<void> {
    const barcode = await this.scanner.scan();
    if (!barcode) return;
    const prod = await this.run(this.prodLocalService.getProdByAttr({ ...new Prod(), barcode }));
    if (prod) await this.loadingInvtData({ prodId: prod.prodId });
  }

  /** The lines below a product's name. */
  protected details({ prodBrandName, prodModel }: Invt): (string | undefined)[] {
    return [[prodBrandName, prodModel].filter(Boolean).join(' · ')];
  }

  private loadingInvtData({ prodName = '', prodId }: Partial<Invt> = {}): Promise<void> {
    Object.assign(this.query, { prodName, prodId });
    return super.load();
  }
}
