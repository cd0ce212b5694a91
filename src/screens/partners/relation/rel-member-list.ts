/*
 * Loads relations by the chosen filter, and opens, edits or picks the company on the other side.
 * The subclasses say through `other` which side that is, so one set of methods serves customers
 * and suppliers.
 */
import { Directive, inject } from '@angular/core';
import { search } from 'ionicons/icons';
import { Customer } from '@app/crm/entity/customer';
import { Rel } from '@app/crm/entity/rel';
import { CustomerService } from '@app/crm/service/customer-service';
import { RowOption } from '@screens/base/list/row-option';
import { RelList } from './rel-list';

/** What the lists of customers and of suppliers have in common. A picker's result is the member. */
@Directive()
export abstract class RelMemberList extends RelList<Customer> {
  private readonly customerService = inject(CustomerService);
  protected readonly icons = { search };

  /**
   * Not offered by itself: the lists that allow editing put it in their `options`, and the
   * selectors leave it out.
   */
  protected readonly editOption: RowOption<Rel> = {
    text: 'Edit',
    color: 'medium',
    run: (rel) => this.gotoEditCustomer(rel),
  };

  protected fetch(query: Rel) {
    return this.relService.getRelListByActionType(query, this.currAction);
  }

  gotoCustomerDetail(rel: Rel): Promise<void> {
    // Takes `frId` in a customer list and `toId` in a supplier list.
    return this.navigation.push('CustDetail', { entId: rel[this.other.id] });
  }

  gotoEditCustomer(rel: Rel): Promise<void> {
    return this.navigation.push('CustCreate', { entId: rel[this.other.id] });
  }

  /** Stays open if the member can't be fetched. */
  protected async closeWithMember(entId?: number): Promise<void> {
    const member = await this.run(this.customerService.getCustomerByEntId(entId));
    // Without this check a failed fetch would close the picker with no member.
    if (member) await this.close(member);
  }
}
