import { Directive, inject } from '@angular/core';
import { search } from 'ionicons/icons';
import { Customer } from '@app/crm/entity/customer';
import { Rel } from '@app/crm/entity/rel';
import { CustomerService } from '@app/crm/service/customer-service';
import { RelService } from '@app/crm/service/rel-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';

/** What the lists of customers and of suppliers have in common. A picker's result is the member. */
@Directive()
export abstract class RelList extends ListPage<Rel, Customer, Rel> {
  private readonly relService = inject(RelService);
  private readonly customerService = inject(CustomerService);
  protected readonly icons = { search };

  /** The fields of a relation that hold the other company. */
  abstract readonly other: { id: 'frId' | 'toId'; name: 'frName' | 'toName' };
  /** The code of the chosen filter; 0 for all relations. */
  currAction = 0;
  showSearch = false;

  protected readonly editOption: RowOption<Rel> = {
    text: 'Edit',
    color: 'medium',
    run: (rel) => this.gotoEditCustomer(rel),
  };

  readonly initial = (rel: Rel) => this.initialOf(rel[this.other.name]);

  protected fetch(query: Rel) {
    return this.relService.getRelListByActionType(query, this.currAction);
  }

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

  gotoCustomerDetail(rel: Rel): Promise<void> {
    return this.navigation.push('CustDetail', { entId: rel[this.other.id] });
  }

  gotoEditCustomer(rel: Rel): Promise<void> {
    return this.navigation.push('CustCreate', { entId: rel[this.other.id] });
  }

  /** Stays open if the member can't be fetched. */
  protected async closeWithMember(entId?: number): Promise<void> {
    const member = await this.run(this.customerService.getCustomerByEntId(entId));
    if (member) await this.close(member);
  }
}
