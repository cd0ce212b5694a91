import { Component, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdCatgy } from '@app/pms/entity/prod-catgy';
import { ProdCatgyService } from '@app/pms/service/prod-catgy-service';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'prod-catgy-create',
  templateUrl: './prod-catgy-create.html',
  imports: [kit, formKit],
})
export class ProdCatgyCreate extends FormPage<ProdCatgy> {
  private readonly prodCatgyService = inject(ProdCatgyService);

  prodCatgyId?: number;
  protected parents: ProdCatgy[] = [];

  protected async read() {
    void this.loadParents();
    const { prodCatgyId } = this;
    if (prodCatgyId) return this.find(this.prodCatgyService.getProdCatgyByAttr({ prodCatgyId }));
    return Object.assign(new ProdCatgy(), { type: TypeParam.PRODCATGY_T_PROD });
  }

  protected write(catgy: ProdCatgy) {
    return catgy.prodCatgyId
      ? this.prodCatgyService.updateProdCatgy(catgy)
      : this.prodCatgyService.createProdCatgy(catgy);
  }

  private async loadParents(): Promise<void> {
    const catgys = await this.askList(
      this.prodCatgyService.getProdCatgyList({
        type: TypeParam.PRODCATGY_T_PROD,
        stat: StatusParam.COMMON_ACTIVE,
        owner: this.shareDataService.userSession.owner,
      }),
    );
    this.parents = catgys.filter(({ prodCatgyId }) => prodCatgyId !== this.prodCatgyId);
  }
}
