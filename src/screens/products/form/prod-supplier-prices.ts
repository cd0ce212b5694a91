/*
 * Fills the shared price section with supplier prices, using the supplier calls for reading and
 * deleting.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdPrice } from '@app/pms/entity/prod-price';
import { ProdPrices } from './prod-prices';
import { sectionKit } from './prod-section';

/** The product's price at each supplier. */
@Component({
  selector: 'prod-supplier-prices',
  templateUrl: './prod-section.html',
  imports: [sectionKit],
})
export class ProdSupplierPrices extends ProdPrices {
  readonly heading = 'Supplier Purchase Price';
  readonly addText = 'Add';
  /**
   * The inherited `openEditor` hands this to the form, which picks its company list and save call
   * by it, so it must match the calls below.
   */
  protected readonly type = TypeParam.PRODPRICE_SUPPLIER_MEMBER;

  protected read() {
    const { prodId, prodAttrId } = this.prod;
    return this.prodPriceService.getProdSupplierPriceList({ prodId, prodAttrId });
  }

  protected delete({ prodPriceId }: ProdPrice) {
    return this.prodPriceService.deleteProdSupplierPriceList(prodPriceId);
  }
}
