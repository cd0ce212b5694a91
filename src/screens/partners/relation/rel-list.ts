import { Directive, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Rel } from '@app/crm/entity/rel';
import { RelService } from '@app/crm/service/rel-service';
import { ListPage } from '@screens/base/list/list-page';
import { Filter, ListFilter } from '@screens/shared/list/list-filter';
import { ListSearch } from '@screens/shared/list/list-search';
import { kit } from '@screens/shared/page/kit';

const { RS_YES } = SystemParam;

/** The imports of the components that share `rel-list.html`. */
export const relKit = [kit, ListFilter, ListSearch] as const;

/** A total of a relation with its label. */
export interface Total {
  field: { [F in keyof Rel]-?: Rel[F] extends number ? F : never }[keyof Rel];
  text: string;
}

/** The outstanding amounts between two companies. */
export const openTotals: Total[] = [
  { field: 'invTotPending', text: 'Pending Invoice' },
  { field: 'invTotPendingPaid', text: 'Pending Paid' },
  { field: 'invTotDue', text: 'Due Paid' },
];

export const supplierFilters: Filter[] = [
  { code: 0, text: 'All' },
  { code: TypeParam.REL_PENDING_PAYMENT, text: 'Pending Paid' },
  { code: TypeParam.REL_OVERDUE, text: 'Due to Paid' },
  { code: TypeParam.REL_LATEST_MON_PURCHASE, text: '30 Days Purchase' },
  { code: TypeParam.REL_LATEST_MON_PAID, text: '30 Days Paid' },
];

/** For customers and for suppliers: the fields that name the partner, and the list's criteria. */
export const sides = {
  customer: {
    id: 'frId',
    name: 'frName',
    heading: 'Customer List',
    role: 'forCust',
    of: (toId: number) => ({ toId, cust: RS_YES, ordering: 'rel.frName ASC' }),
  },
  supplier: {
    id: 'toId',
    name: 'toName',
    heading: 'Supplier List',
    role: 'forSupplier',
    of: (frId: number) => ({ frId, supplier: RS_YES, ordering: 'rel.toName ASC' }),
  },
} as const;

/** The company's customers or suppliers with their outstanding amounts. */
@Directive()
export abstract class RelList<R = void> extends ListPage<Rel, R, Rel> {
  private readonly relService = inject(RelService);
  protected readonly icons = { add };
  private readonly owner = this.shareDataService.userSession.owner;

  abstract readonly side: (typeof sides)[keyof typeof sides];
  abstract readonly filters: Filter[];
  abstract readonly totals: Total[];

  readonly query = new Rel();
  /** The code of the chosen filter. */
  currAction = 0;
  protected readonly letter = (rel: Rel) => this.letterOf(rel[this.side.name]);

  /** What a tap on a company does. */
  protected abstract open(rel: Rel): unknown;
  /** Undefined for a list without an Add button. */
  protected readonly add?: () => unknown;

  protected fetch(query: Rel) {
    const asked = { ...query, ...this.side.of(this.owner) };
    return this.relService.getRelListByActionType(asked, this.currAction);
  }
}
