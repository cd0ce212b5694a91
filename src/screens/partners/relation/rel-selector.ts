/*
 * Turns a list of relations into a picker: the chosen relation leads to a fetch of the member,
 * which becomes the result. If no member arrives, the screen stays open for another try.
 */
import { Directive, inject } from '@angular/core';
import { Customer } from '@app/crm/entity/customer';
import { Rel } from '@app/crm/entity/rel';
import { CustomerService } from '@app/crm/service/customer-service';
import { openTotals, RelList } from './rel-list';

/** Chooses a customer or supplier; its result is the member. */
@Directive()
export abstract class RelSelector extends RelList<Customer> {
  private readonly customerService = inject(CustomerService);
  readonly totals = openTotals;

  protected async open(rel: Rel): Promise<void> {
    const member = await this.run(this.customerService.getCustomerByEntId(rel[this.side.id]));
    if (member) await this.close(member);
  }
}
