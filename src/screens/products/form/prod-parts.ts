/*
 * Lists the parts a product is built from, with their quantities, and lets the user add or delete
 * them. Adding opens a separate page that receives the product; the parts are read by the
 * product's prodId.
 */
import { Component, inject, Input } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Prod } from '@app/pms/entity/prod';
import { ProdRel } from '@app/pms/entity/prod-rel';
import { ProdRelService } from '@app/pms/service/prod-rel-service';
import { ListSection } from '@screens/base/list/list-section';
import { SectionCard } from '@screens/shared/list/section-card';
import { kit } from '@screens/shared/page/kit';

/** What the product is built from. A part can't be edited, since the server only adds and deletes. */
@Component({
  selector: 'prod-parts',
  imports: [SectionCard, kit],
  template: `
    <section-card [section]="this">
      <ion-item *row="loader; let part">
        <ion-label>{{ part.name }}</ion-label>
        <span slot="end" class="amount">{{ part.relNum1 }}</span>
      </ion-item>
    </section-card>
  `,
})
export class ProdParts extends ListSection<ProdRel> {
  private readonly prodRelService = inject(ProdRelService);
  readonly heading = 'Build';
  readonly addText = 'Add Source Product';
  /**
   * The inherited delete option stands alone here, so a row offers nothing else.
   */
  readonly options = [this.deleteOption];
  @Input({ required: true }) prod!: Prod;

  get owner(): Id {
    return this.prod.prodAttrId;
  }

  protected read() {
    // The product is the target of the relation, so this finds the parts that go into it and not
    // the products it is itself a part of.
    const { prodId: toProdId } = this.prod;
    return this.prodRelService.getProdRelList({ toProdId, relType: TypeParam.PRODREL_T_BUILD });
  }

  protected delete({ prodRelId }: ProdRel) {
    return this.prodRelService.deleteProdRelList(prodRelId);
  }

  protected openEditor() {
    // Takes no part as an argument, so it can only open the page for a new one.
    return this.navigation.modal('ProdRelBuildCreate', { prod: this.prod });
  }
}
