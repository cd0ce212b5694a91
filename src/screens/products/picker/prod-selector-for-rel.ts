/*
 * Picks a product from another company's catalogue by adding that company's id to the product
 * query. It reads from the server and turns off the refreshing of a local copy.
 */
import { Component, inject } from '@angular/core';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { Needed } from '@screens/base/navigation/params';
import { ProdPicker, prodPickerKit } from '@screens/shared/product/prod-picker';

/** Chooses from the catalogue of a distribute purchase's supplier. The device has no copy of it. */
@Component({
  selector: 'prod-selector-for-rel',
  templateUrl: '../../shared/product/prod-picker.html',
  imports: [prodPickerKit],
})
export class ProdSelectorForRel extends ProdPicker {
  private readonly prodService = inject(ProdService);
  prodTrans!: Needed<Pick<ProdTrans, 'frId'>>;

  protected override get updateLocalProd(): boolean {
    return false;
  }

  protected override fetch(query: Prod) {
    // `frId` comes after the query's own fields, so the supplier of the order wins over one set
    // there.
    return this.prodService.getProdList({ ...query, frId: this.prodTrans.frId });
  }
}
