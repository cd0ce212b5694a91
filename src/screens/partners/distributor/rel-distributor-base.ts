import { Directive } from '@angular/core';
import { Rel } from '@app/crm/entity/rel';
import { salesFilters } from '../relation/rel-bars';
import { RelList } from '../relation/rel-list';

/** What the lists of distributors and of their suppliers have in common. */
@Directive()
export abstract class RelDistributorBase extends RelList {
  protected readonly filters = salesFilters;

  /** The supplier list too is ordered by the buyer's name. */
  protected fetch(query: Rel) {
    const currRel = { ...query, ordering: ' rel.frName ASC ' };
    return this.relService.getRelComListByActionType(currRel, this.currAction);
  }
}
