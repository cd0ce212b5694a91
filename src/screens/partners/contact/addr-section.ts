/*
 * Lists the addresses of one company and lets them be added, edited and deleted. The `own` flag
 * picks the service in each method: the company's own address book or that of a member. Reading,
 * deleting and editing must agree on it, or an id from one book would be used in the other.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { Addr } from '@app/erp/entity/addr';
import { AddressPipe } from '@app/erp/util/pipes';
import { SectionCard } from '@screens/shared/list/section-card';
import { kit } from '@screens/shared/page/kit';
import { AddressBookSection } from './address-book-section';

const { ADDR_T_COM_LIST, ADDR_T_MEMBER_LIST } = TypeParam;

/** The addresses of a company. */
@Component({
  selector: 'addr-section',
  imports: [AddressPipe, SectionCard, kit],
  template: `
    <section-card [section]="this">
      <ion-item *row="loader; let addr">
        <ion-label>
          <h3>{{ addr.text1 }}</h3>
          <p class="lines">{{ addr | address }}</p>
        </ion-label>
      </ion-item>
    </section-card>
  `,
})
export class AddrSection extends AddressBookSection<Addr> {
  readonly heading = 'Address List';

  protected read() {
    return this.own
      ? this.comContactService.getComAddrList(this.owner)
      : this.customerContactService.getCustAddrList(this.owner);
  }

  /**
   * Only the address's id is sent; the owner is not needed.
   */
  protected delete({ addrId }: Addr) {
    return this.own
      ? this.comContactService.deleteComAddrList(addrId)
      : this.customerContactService.deleteCustAddrList(addrId);
  }

  /**
   * Called without an address it passes `addrId` 0, which the form takes as a new one. The type
   * tells the form which service to use, as `own` does here.
   */
  protected openEditor({ addrId = 0 }: Partial<Addr> = {}) {
    const type = this.own ? ADDR_T_COM_LIST : ADDR_T_MEMBER_LIST;
    return this.navigation.push('AddrCreate', { addrId, owner: this.owner, type });
  }
}
