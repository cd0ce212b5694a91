/*
 * Supplies a list page with the contacts of one company. `fetch` gives the base class the whole
 * list at once, either from the contact service or as a ready empty answer.
 */
import { Component, inject } from '@angular/core';
import { answer } from '@app/core/entity/result';
import { CustomerContactService } from '@app/crm/service/customer-contact-service';
import { Contact } from '@app/erp/entity/contact';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';

/** Chooses one of a customer's contacts. */
@Component({
  selector: 'cust-contact-selector',
  templateUrl: './cust-contact-selector.html',
  imports: [kit],
})
export class CustContactSelector extends WholeListPage<Contact, Contact> {
  private readonly customerContactService = inject(CustomerContactService);

  /** The customer's company. Without one there is nobody to choose. */
  custEntId!: Needed<number>;

  protected fetch() {
    // The comparison is false for undefined as well as for 0, so a missing id ends in the empty
    // list and the service is not called.
    return this.custEntId > 0
      ? this.customerContactService.getCustContactListWithAddrVal({ owner: this.custEntId })
      : answer([]);
  }
}
