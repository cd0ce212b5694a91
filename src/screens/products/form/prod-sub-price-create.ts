import { Component, inject } from '@angular/core';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** The form of a sub price: a variant of a product with a price of its own. */
@Component({
  selector: 'prod-sub-price-create',
  templateUrl: './prod-sub-price-create.html',
  imports: [formKit, kit],
})
export class ProdSubPriceCreate extends FormPage<Prod> {
  private readonly prodService = inject(ProdService);

  currParProd!: Prod;
  /** Absent for a new sub price. */
  currProd?: Prod;

  protected async read(): Promise<Prod | undefined> {
    if (this.currProd) {
      const { prodAttrId } = this.currProd;
      return this.find(this.prodService.getProdByAttr({ prodAttrId }));
    }
    const text1 = (await this.ask(this.prodService.getProdAutoRef())) ?? '';
    return Object.assign(new Prod(), { text1 });
  }

  protected write(prod: Prod) {
    const parProdAttrId = this.currParProd.prodAttrId;
    return this.shareDataService.changeProd(
      this.prodService.saveProdPrice({ ...prod, parProdAttrId }),
    );
  }
}
