import { Directive, inject } from '@angular/core';
import { Rel } from '@app/crm/entity/rel';
import { RelService } from '@app/crm/service/rel-service';
import { ListPage } from '@screens/base/list/list-page';

/** A list of the companies that the user's own trades with. `R` is its result as a picker. */
@Directive()
export abstract class RelList<R = unknown> extends ListPage<Rel, R, Rel> {
  protected readonly relService = inject(RelService);

  /** The fields of a relation that hold the other company. */
  abstract readonly other: { id: 'frId' | 'toId'; name: 'frName' | 'toName' };
  /** The code of the chosen filter; 0 for all relations. */
  currAction = 0;
  showSearch = false;

  readonly initial = (rel: Rel) => this.initialOf(rel[this.other.name]);

  changeCurrActionData(action: number): Promise<void> {
    this.currAction = action;
    return this.load();
  }

  showSearchBar(): void {
    this.showSearch = !this.showSearch;
  }

  searchCurrData(name: string): Promise<void> {
    this.query[this.other.name] = name;
    return this.load();
  }

  cancalSearchCurrData(): Promise<void> {
    this.showSearch = false;
    return this.searchCurrData('');
  }
}
