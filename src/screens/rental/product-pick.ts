/*
 * Lets a form choose a product in two ways that end in the same picked event. The modal selector
 * returns the product itself, while a scanned barcode has to be looked up first. The card keeps no
 * product: it shows the name that its parent gives it, so the parent must take the event and pass
 * the new name back.
 */
import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { Prod } from '@app/pms/entity/prod';
import { Requester } from '@screens/base/page/requester';
import { ScanPick } from '@screens/shared/form/scan-pick';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';

/** The card of a form on which a product is chosen, from the list or by its barcode. */
@Component({
  selector: 'product-pick',
  imports: [ScanPick],
  template: `
    <scan-pick
      class="card"
      label="Product"
      [value]="name"
      (pick)="gotoSelectProd()"
      (scan)="openScanProd()"
    />
  `,
})
export class ProductPick extends Requester {
  private readonly barcodeScanner = inject(BarcodeScanner);
  private readonly prodLocalService = inject(ProdLocalService);
  @Input({ required: true }) name?: string;
  @Output() readonly picked = new EventEmitter<Prod>();

  protected async gotoSelectProd(): Promise<void> {
    const prod = await this.navigation.modal('ProdSelectorView');
    // Closing the selector without a choice emits nothing, so the parent keeps what it had.
    if (prod) this.picked.emit(prod);
  }

  protected async openScanProd(): Promise<void> {
    const barcode = await this.barcodeScanner.scan();
    if (!barcode) return;
    // The lookup asks for the active status along with the barcode, so the code alone does not
    // decide the match.
    const query = { barcode, stat: StatusParam.COMMON_ACTIVE };
    const prod = await this.run(this.prodLocalService.getProdByAttr(query));
    if (prod) this.picked.emit(prod);
  }
}
