import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { prodName } from '@app/pms/entity/prod-name';
import { ProdRel } from '@app/pms/entity/prod-rel';
import { ProdRelService } from '@app/pms/service/prod-rel-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** A part of a product, and how many of it go into one. */
@Component({
  selector: 'prod-rel-build-create',
  templateUrl: './prod-rel-build-create.html',
  imports: [formKit, kit],
})
export class ProdRelBuildCreate extends FormPage<ProdRel> {
  private readonly prodRelService = inject(ProdRelService);

  /** The product that the part belongs to. */
  prod!: Needed<Prod>;
  /** Prefills the form. It is still saved as a new part. */
  prodRel?: ProdRel;

  protected read(): Reply<ProdRel> {
    return this.begin(Object.assign(new ProdRel(), this.prodRel));
  }

  protected write(part: ProdRel) {
    const toProdId = this.prod.prodId;
    const type = TypeParam.PRODREL_T_BUILD;
    return this.prodRelService.createProdRel({ ...part, toProdId, type });
  }

  protected async gotoSelectProd(part: ProdRel): Promise<void> {
    const picked = await this.navigation.modal('ProdSelector');
    if (!picked) return;
    const { prodId: frProdId, prodAttrId } = picked;
    Object.assign(part, { frProdId, prodAttrId, name: prodName(picked), num1: 1 });
  }
}
