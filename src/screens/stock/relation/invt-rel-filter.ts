/*
 * Edits a filter made of a company and a product, each picked in a dialog of its own. A pick
 * writes the id and the name together, so the two can't drift apart. The state with nothing picked
 * is ALL_STOCK, which the list screen also uses to clear its filter.
 */
import { Component } from '@angular/core';
import { FilterPage } from '@screens/base/page/filter-page';
import { FormPick } from '@screens/shared/form/form-pick';
import { FilterBar } from '@screens/shared/list/filter-bar';
import { kit } from '@screens/shared/page/kit';

/** Any company's stock of any product. */
export const ALL_STOCK = { entId: 0, entName: '', prodId: 0, prodName: '' };

/** Chooses a related company and a product. Leaving a picker without a choice clears that one. */
@Component({
  selector: 'invt-rel-filter',
  imports: [kit, FilterBar, FormPick],
  template: `
    <screen-page heading="Filter">
      <div class="card">
        <form-pick label="Relation" [value]="filter.entName" (click)="gotoSelectRelation()" />
        <form-pick label="Product" [value]="filter.prodName" (click)="gotoSelectProd()" />
      </div>
      <filter-bar footer [screen]="this" />
    </screen-page>
  `,
})
export class InvtRelFilter extends FilterPage<typeof ALL_STOCK> {
  protected blank() {
    // A copy, because picks are written into a filter in place and ALL_STOCK is shared.
    return { ...ALL_STOCK };
  }

  async gotoSelectRelation(): Promise<void> {
    // A dismissal becomes an empty object here, so the defaults apply and entId falls back to 0.
    const { entId = 0, name = '' } = (await this.navigation.modal('PartnerSelector')) ?? {};
    Object.assign(this.filter, { entId, entName: name });
  }

  async gotoSelectProd(): Promise<void> {
    const { prodId = 0, name = '' } = (await this.navigation.modal('ProdFilter')) ?? {};
    Object.assign(this.filter, { prodId, prodName: name });
  }
}
