/*
 * Lists the project categories by name, ten to a page, and lets the user add, edit, publish,
 * unpublish or delete them. The row options lead to the private methods at the end, which pass an
 * id to the service and return its reply. Adding and editing open the same form, with or without
 * an id.
 */
import { Component, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { Reply } from '@app/core/entity/result';
import { CatgyData } from '@app/erp/entity/catgy-data';
import { CatgyDataService } from '@app/erp/service/catgy-data-service';
import { ListPage } from '@screens/base/list/list-page';
import { statusOptions } from '@screens/base/list/status-options';
import { kit } from '@screens/shared/page/kit';

@Component({ selector: 'prj-catgy-mgt', templateUrl: './prj-catgy-mgt.html', imports: [kit] })
export class PrjCatgyMgt extends ListPage<CatgyData, void, CatgyData> {
  private readonly service = inject(CatgyDataService);
  protected readonly icons = { add };

  readonly query = Object.assign(new CatgyData(), { ordering: 'catgyData.name ASC', size: 10 });
  /**
   * The callbacks are arrow functions, so that `this` is still the page when an option is chosen.
   * Only enabling and disabling get their own words here.
   */
  override readonly options = statusOptions<CatgyData>(this, {
    enable: (catgy) => this.enablePrjCatgy(catgy),
    disable: (catgy) => this.disablePrjCatgy(catgy),
    delete: (catgy) => this.deletePrjCatgy(catgy),
    texts: { enable: 'Published', disable: 'Unpublished' },
  });
  /**
   * Uses the name, the field by which the list is ordered, so rows with the same letter stand
   * together.
   */
  protected readonly letter = ({ name }: CatgyData) => this.letterOf(name);

  override remove(reply: Reply): Promise<void> {
    return this.changeAndLoad(reply);
  }

  protected fetch(query: CatgyData) {
    return this.service.getPrjCatgyDataList(query);
  }

  protected gotoAddPrjCatgy(): void {
    void this.navigation.push('PrjCatgyCreate');
  }

  /**
   * Hands over the id alone and not the row, so the form doesn't share an object with the list.
   */
  protected selectCurrPrjCatgy({ catgyId }: CatgyData): void {
    void this.navigation.push('PrjCatgyCreate', { catgyId });
  }

  private enablePrjCatgy({ catgyId }: CatgyData): Reply {
    return this.service.enableCatgyDataList(catgyId);
  }

  private disablePrjCatgy({ catgyId }: CatgyData): Reply {
    return this.service.disableCatgyDataList(catgyId);
  }

  private deletePrjCatgy({ catgyId }: CatgyData): Reply {
    return this.service.deleteCatgyDataList(catgyId);
  }
}
