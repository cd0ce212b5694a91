/*
 * Lists the stock of related companies and narrows it by company and product. The filter dialog, a
 * scanned barcode and the clearing all end in applyFilter, which keeps the filter, copies its two
 * ids into the query and loads again. The names stay in the filter for display, while the query
 * gets only the ids.
 */
import { Component, inject } from '@angular/core';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { barcodeOutline, search } from 'ionicons/icons';
import { StatusParam } from '@app/core/entity/status-param';
import { isRefundInvt } from '@app/erp/entity/type-labels';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { Invt } from '@app/wms/entity/invt';
import { InvtService } from '@app/wms/service/invt-service';
import { ListPage } from '@screens/base/list/list-page';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { kit } from '@screens/shared/page/kit';
import { ALL_STOCK } from './invt-rel-filter';

/** The stock that related companies hold. */
@Component({
  selector: 'invt-mgt-rel',
  templateUrl: './invt-mgt-rel.html',
  imports: [kit, IonToolbar],
})
export class InvtMgtRel extends ListPage<Invt, void, Invt> {
  private readonly invtService = inject(InvtService);
  private readonly prodService = inject(ProdService);
  private readonly scanner = inject(BarcodeScanner);
  protected readonly icons = { barcodeOutline, search };

  /**
   * The same object is kept and changed in place, so the size and ordering survive a change of
   * filter.
   */
  readonly query: Invt = { ...new Invt(), size: 10, ordering: ' invt.prodName ASC ' };
  /** What is in force, whether it was chosen or scanned. */
  protected filterInvt = ALL_STOCK;
  /** Whether the names of the filter are shown above the list. */
  protected showSearchData = false;
  protected readonly letter = (invt: Invt) => this.letterOf(invt.prodName);
  protected readonly isRefundInvt = isRefundInvt;

  protected fetch(query: Invt) {
    return this.invtService.getRelComInvtListByAttr(query);
  }

  async showSearchBar(): Promise<void> {
    // filterInvt can be the shared ALL_STOCK object itself, so the dialog gets a copy to edit.
    const filter = await this.navigation.modal('InvtRelFilter', { filter: { ...this.filterInvt } });
    if (!filter) return;
    // A filter applied with both ids at 0 narrows nothing, so there are no names to show.
    this.showSearchData = !!(filter.entId || filter.prodId);
    await this.applyFilter(filter);
  }

  clearSearchInvt(): Promise<void> {
    this.showSearchData = false;
    return this.applyFilter(ALL_STOCK);
  }

  /** A company that was chosen before stays in force. */
  async openScanProd(): Promise<void> {
    const barcode = await this.scanner.scan();
    if (!barcode) return;
    const query = { ...new Prod(), barcode, stat: StatusParam.COMMON_ACTIVE };
    const prod = await this.run(this.prodService.getProdByAttr(query));
    // Without a product, the filter and the list stay as they were.
    if (!prod) return;
    this.showSearchData = false;
    // Spreading the filter in force keeps its company: with entId 7 chosen earlier and product 12
    // scanned, the query gets entId 7 and prodId 12.
    await this.applyFilter({ ...this.filterInvt, prodId: prod.prodId ?? 0, prodName: prod.name });
  }

  private applyFilter(filter: typeof ALL_STOCK): Promise<void> {
    this.filterInvt = filter;
    // Both ids are written even when they are 0, or an id from an earlier filter would linger in
    // the query.
    Object.assign(this.query, { entId: filter.entId, prodId: filter.prodId });
    return this.load();
  }
}
