import { Directive, Input } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { Prod } from '@app/pms/entity/prod';
import { ListSection } from '@screens/base/list/list-section';
import { SectionCard } from '@screens/shared/list/section-card';
import { kit } from '@screens/shared/page/kit';

/** The imports of the components that share `prod-section.html`. */
export const sectionKit = [SectionCard, kit] as const;

/** A section of the product form whose rows have a name and a price. */
@Directive()
export abstract class ProdSection<T extends { price?: number }> extends ListSection<T> {
  @Input({ required: true }) prod!: Prod;

  protected abstract nameOf(row: T): string | undefined;

  get owner(): Id {
    return this.prod.prodAttrId;
  }
}
