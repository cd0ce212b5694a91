import { Component, inject } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdRel } from '@app/pms/entity/prod-rel';
import { ProdRelService } from '@app/pms/service/prod-rel-service';
import { ProdSection, sectionKit } from './prod-section';

/** What the product is built from. */
@Component({ selector: 'prod-parts', templateUrl: './prod-section.html', imports: [sectionKit] })
export class ProdParts extends ProdSection<ProdRel> {
  private readonly prodRelService = inject(ProdRelService);
  readonly heading = 'Build';
  override readonly label = 'Add Source Product';

  protected fetch() {
    const { prodId: toProdId } = this.prod;
    return this.prodRelService.getProdRelList({ toProdId, relType: TypeParam.PRODREL_T_BUILD });
  }

  protected delete({ prodRelId }: ProdRel) {
    return this.prodRelService.deleteProdRelList(prodRelId);
  }

  protected openEditor(prodRel?: ProdRel) {
    return this.navigation.modal('ProdRelBuildCreate', { prod: this.prod, prodRel });
  }

  protected nameOf({ name }: ProdRel) {
    return name;
  }

  protected numberOf({ relNum1 }: ProdRel) {
    return String(relNum1);
  }
}
