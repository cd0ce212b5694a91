/*
 * Gives sections of agreed prices their editor, row options and row name, and leaves the price
 * type, reading and deleting to subclasses.
 */
import { Directive, inject } from '@angular/core';
import { ProdPrice } from '@app/pms/entity/prod-price';
import { ProdPriceService } from '@app/pms/service/prod-price-service';
import { ProdSection } from './prod-section';

/** The prices that are agreed for a product with other companies. */
@Directive()
export abstract class ProdPrices extends ProdSection<ProdPrice> {
  protected readonly prodPriceService = inject(ProdPriceService);
  /**
   * Subclasses assign this after the fields here are set, so read it in methods, not in an
   * initializer.
   */
  protected abstract readonly type: number;
  readonly options = [this.editOption, this.deleteOption];

  protected openEditor(currProdPrice?: ProdPrice) {
    return this.navigation.modal('ProdRelPriceCreate', {
      currProdPriceType: this.type,
      currProd: this.prod,
      currProdPrice,
    });
  }

  protected nameOf({ ownerName }: ProdPrice) {
    return ownerName;
  }
}
