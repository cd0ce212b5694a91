import { Component, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { ComContactService } from '@app/crm/service/com-contact-service';
import { CustomerContactService } from '@app/crm/service/customer-contact-service';
import { Addr } from '@app/erp/entity/addr';
import { FormPage } from '@screens/base/page/form-page';
import { AddressFields } from '@screens/shared/address/address-fields';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** One of the addresses of a company. */
@Component({
  selector: 'addr-create',
  templateUrl: './addr-create.html',
  imports: [AddressFields, formKit, kit],
})
export class AddrCreate extends FormPage<Addr> {
  private readonly comContactService = inject(ComContactService);
  private readonly customerContactService = inject(CustomerContactService);

  /** Absent for a new address. */
  addrId?: number;
  /** The company's id. */
  owner?: number;
  /** Whether the company is the user's own: an `ADDR_T_` code. */
  type?: number;

  protected read(): Reply<Addr> {
    const { addrId, owner, type } = this;
    const { loc: country } = this.shareDataService.transProfile;
    if (!addrId) return answer(Object.assign(new Addr(), { owner, type, country }));
    return this.own
      ? this.comContactService.getComAddrById(addrId)
      : this.customerContactService.getCustAddrById(addrId);
  }

  protected write(addr: Addr): Reply {
    const { comContactService: com, customerContactService: member } = this;
    if (addr.addrId) return this.own ? com.updateComAddr(addr) : member.updateCustAddr(addr);
    return this.own ? com.createComAddr(addr) : member.createCustAddr(addr);
  }

  private get own(): boolean {
    return this.type === TypeParam.ADDR_T_COM_LIST;
  }
}
