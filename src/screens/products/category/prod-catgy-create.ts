import { Component, inject } from '@angular/core';
import { answer, dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdCatgy } from '@app/pms/entity/prod-catgy';
import { ProdCatgyService } from '@app/pms/service/prod-catgy-service';
import { preload } from '@screens/base/loading/loader';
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
  protected readonly parents = preload(() => this.readParents());

  protected read(): Reply<ProdCatgy> {
    const { prodCatgyId } = this;
    if (prodCatgyId) return this.prodCatgyService.getProdCatgyByAttr({ prodCatgyId });
    return answer(Object.assign(new ProdCatgy(), { type: TypeParam.PRODCATGY_T_PROD }));
  }

  protected write(catgy: ProdCatgy) {
    return catgy.prodCatgyId
      ? this.prodCatgyService.updateProdCatgy(catgy)
      : this.prodCatgyService.createProdCatgy(catgy);
  }

  private async readParents(): Reply<ProdCatgy[]> {
    const catgys = await dataOf(
      this.prodCatgyService.getProdCatgyList({
        type: TypeParam.PRODCATGY_T_PROD,
        stat: StatusParam.COMMON_ACTIVE,
        owner: this.shareDataService.userSession.owner,
      }),
    );
    return success(catgys.filter(({ prodCatgyId }) => prodCatgyId !== this.prodCatgyId));
  }
}
