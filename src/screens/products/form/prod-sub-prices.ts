/*
 * Lists, deletes and edits the sub prices of the product given to the section. The shared base and
 * template show the rows, while editing and adding both open the same modal.
 */
import { Component, inject } from '@angular/core';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { ProdSection, sectionKit } from './prod-section';

/** The product's sub prices: variants with prices of their own. */
@Component({
  selector: 'prod-sub-prices',
  templateUrl: './prod-section.html',
  imports: [sectionKit],
})
export class ProdSubPrices extends ProdSection<Prod> {
  private readonly prodService = inject(ProdService);
  private readonly shareDataService = inject(ShareDataService);
  readonly heading = 'Price List';
  readonly addText = 'Add';
  readonly options = [this.editOption, this.deleteOption];

  protected read() {
    return this.prodService.getProdMultiPriceList(this.prod);
  }

  protected delete({ prodAttrId }: Prod) {
    // Deleting goes through `changeProd`, as in the product list, so the session learns that
    // products have changed.
    return this.shareDataService.changeProd(this.prodService.deleteProdList(prodAttrId));
  }

  protected openEditor(currProd?: Prod) {
    // The parent goes along even for an existing row, because the form saves the parent's id with
    // it.
    return this.navigation.modal('ProdSubPriceCreate', { currParProd: this.prod, currProd });
  }

  protected nameOf({ subName }: Prod) {
    return subName;
  }
}
