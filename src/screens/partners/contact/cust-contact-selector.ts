import { Component, inject } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { answer } from '@app/core/entity/result';
import { CustomerContactService } from '@app/crm/service/customer-contact-service';
import { Contact } from '@app/erp/entity/contact';
import { PickerPage } from '@screens/base/list/picker-page';
import { kit } from '@screens/shared/page/kit';

/** Chooses one of a customer's contacts. */
@Component({
  selector: 'cust-contact-selector',
  templateUrl: './cust-contact-selector.html',
  imports: [kit],
})
export class CustContactSelector extends PickerPage<Contact> {
  private readonly customerContactService = inject(CustomerContactService);

  /** The customer's company. Without one there is nobody to choose. */
  custEntId = 0;
  /** They come all at once. */
  readonly query: BaseEntity = { size: Infinity };

  protected fetch() {
    return this.custEntId > 0
      ? this.customerContactService.getCustContactListWithAddrVal({ owner: this.custEntId })
      : answer([]);
  }
}
