import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RentalService } from '@app/oas/entity/rental-service';
import { RentalServiceItm } from '@app/oas/entity/rental-service-itm';
import { RentalServiceItmService } from '@app/oas/service/rental-service-itm-service';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { ProductPick } from '../product-pick';

/** One part or consumable of a service order. It is stored at once, apart from the order. */
@Component({
  selector: 'rental-service-itm-edit',
  templateUrl: './rental-service-itm-edit.html',
  imports: [ProductPick, formKit, kit],
})
export class RentalServiceItmEdit extends FormPage<RentalServiceItm> {
  private readonly rentalServiceItmService = inject(RentalServiceItmService);
  private readonly prodService = inject(ProdService);

  currRentalService!: Needed<Partial<RentalService>>;
  /** Absent for a new line. */
  currRentalServiceItm?: RentalServiceItm;

  override ionViewWillEnter(): void {
    if (this.currRentalService.rentalServiceId) super.ionViewWillEnter();
    else void this.close();
  }

  protected read(): Reply<RentalServiceItm> {
    const line = this.currRentalServiceItm;
    return line?.rentalServiceItmId
      ? this.rentalServiceItmService.getRentalServiceItmByAttr(line)
      : this.begin(new RentalServiceItm());
  }

  /** Fills the line with one of the product, at its price including tax. */
  async getProdDetailData(line: RentalServiceItm, { prodId }: Prod): Promise<void> {
    const prod = await this.run(
      this.prodService.getProdByAttrWithInvtForSales({ 'prod.prodId': prodId }),
    );
    if (!prod) return;
    const { name: prodName, brandName: prodBrand, text2: prodModel, priceHasTax: price } = prod;
    Object.assign(line, { prodId, prodName, prodBrand, prodModel, qtyProd: 1, price });
    this.isEdited = true;
  }

  protected write(edited: RentalServiceItm): Reply {
    const line = { ...edited, rentalServiceId: this.currRentalService.rentalServiceId };
    return line.rentalServiceItmId
      ? this.rentalServiceItmService.updateRentalServiceItmProd(line)
      : this.rentalServiceItmService.createRentalServiceItmProd(line);
  }
}
