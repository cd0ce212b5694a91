/*
 * Finds the address that belongs to one user id, or starts a blank one, and sends it to the
 * address service on save. One object is both the search criteria and the fallback form.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Addr } from '@app/erp/entity/addr';
import { AddrService } from '@app/erp/service/addr-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { AddressFields } from '@screens/shared/address/address-fields';
import { SaveBar } from '@screens/shared/form/save-bar';
import { kit } from '@screens/shared/page/kit';

/** A staff member's one address. */
@Component({
  selector: 'staff-addr-create',
  imports: [kit, AddressFields, SaveBar],
  template: `
    <screen-page heading="Staff Address">
      @if (record; as currAddr) {
        <div class="card"><address-fields [addr]="currAddr" /></div>
      }
      <save-bar footer text="Save" [screen]="this" />
    </screen-page>
  `,
})
export class StaffAddrCreate extends FormPage<Addr> {
  private readonly addrService = inject(AddrService);

  userId!: Needed<number>;

  protected read(): Reply<Addr> {
    // Owner and type are set before the search because this same object becomes the record when
    // nothing is found. For userId 7 without an address, the form opens on an Addr with owner 7
    // and the staff type.
    const blank = Object.assign(new Addr(), { owner: this.userId, type: TypeParam.ADDR_T_STAFF });
    return mapReply(this.addrService.getAddrByAttr(blank), (addr) => addr ?? blank);
  }

  protected write(addr: Addr): Reply {
    return this.addrService.saveStaffAddr(addr);
  }
}
