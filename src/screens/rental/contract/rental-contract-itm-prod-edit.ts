/*
 * Puts a product from the catalogue under a machine line, or changes one that is there. Products
 * and machine lines share one entity and are read by the same service call; what sets a product
 * apart on saving is the id of its parent line. Picking a product copies its data into the record,
 * which the user can then complete before saving.
 */
import { Component, inject } from '@angular/core';
import { RentalContract } from '@app/oas/entity/rental-contract';
import { RentalContractItm } from '@app/oas/entity/rental-contract-itm';
import { RentalContractItmService } from '@app/oas/service/rental-contract-itm-service';
import { Prod } from '@app/pms/entity/prod';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { ProductPick } from '../product-pick';
import { ItemFields } from './item-fields';

/** A product of the catalogue under one of a contract's machine lines. */
@Component({
  selector: 'rental-contract-itm-prod-edit',
  imports: [ItemFields, ProductPick, formKit, kit],
  template: `
    <screen-page heading="Product Setup">
      @if (record; as product) {
        <product-pick [name]="product.prodName" (picked)="take(product, $event)" />
        <item-fields [item]="product" />
      }
      <save-bar footer text="Save" [screen]="this" />
    </screen-page>
  `,
})
export class RentalContractItmProdEdit extends FormPage<RentalContractItm> {
  private readonly service = inject(RentalContractItmService);

  currRentalContract!: Needed<RentalContract>;
  /** The machine line. */
  currRentalContractItm!: Needed<RentalContractItm>;
  /** Missing for a new product. */
  currRentalContractItmProd?: RentalContractItm;

  protected read() {
    const product = this.currRentalContractItmProd;
    return product
      ? this.service.getRentalContractItmByAttr(product)
      : this.begin(new RentalContractItm());
  }

  protected take(product: RentalContractItm, { prodId, name, brandName, text2 }: Prod): void {
    // A brand or model that the catalogue lacks becomes an empty text. After a change from a
    // product with a brand to one without, prodBrand is '' and not the former brand. Quantity and
    // remark are not touched.
    Object.assign(product, {
      prodId,
      prodName: name,
      prodBrand: brandName ?? '',
      prodModel: text2 ?? '',
    });
    // The pick changes the record in code and not through an input, so the edit is noted here by
    // hand.
    this.isEdited = true;
  }

  protected write(edited: RentalContractItm) {
    const { rentalContractId } = this.currRentalContract;
    // Renamed because both records call their id rentalContractItmId. The id of the machine line
    // goes into the parent field, while the product keeps its own, which decides below between
    // update and create.
    const { rentalContractItmId: rentalContractItmIdParId } = this.currRentalContractItm;
    const product = { ...edited, rentalContractId, rentalContractItmIdParId };
    return product.rentalContractItmId
      ? this.service.updateRentalContractItmProd(product)
      : this.service.createRentalContractItmProd(product);
  }
}
