/*
 * Creates or edits one address, with the `type` deciding which service reads and saves it. Company
 * and member addresses are found by `addrId`, and a staff member's by owner and type. Reading
 * yields either the stored address or a blank one that already carries the owner and type, and
 * saving comes back through `write`, which picks the matching service again.
 */
import { Component, inject } from '@angular/core';
import { oneOf } from '@app/core/entity/code';
import { mapReply, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { ComContactService } from '@app/crm/service/com-contact-service';
import { CustomerContactService } from '@app/crm/service/customer-contact-service';
import { Addr } from '@app/erp/entity/addr';
import { AddrService } from '@app/erp/service/addr-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { AddressFields } from '@screens/shared/address/address-fields';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

const { ADDR_T_COM_LIST, ADDR_T_MEMBER_LIST, ADDR_T_STAFF } = TypeParam;
/**
 * The types that may be saved. Reading accepts others as well.
 */
const isEditable = oneOf(ADDR_T_COM_LIST, ADDR_T_MEMBER_LIST, ADDR_T_STAFF);

/** The form of an address: the company's own, a member's or a staff member's. */
@Component({
  selector: 'addr-create',
  templateUrl: './addr-create.html',
  imports: [AddressFields, formKit, kit],
})
export class AddrCreate extends FormPage<Addr> {
  private readonly addrService = inject(AddrService);
  private readonly comContactService = inject(ComContactService);
  private readonly customerContactService = inject(CustomerContactService);

  /** 0 for a new address. */
  addrId = 0;
  /** The id of the company or of the staff member. */
  owner: Needed<Id>;
  /** An `ADDR_T_` code. */
  type!: Needed<number>;

  protected read(): Reply<Addr> {
    const { addrId, owner, type } = this;
    const country = this.shareDataService.checkTransForChina() ? 'CN' : '';
    // Serves twice: as the search key for a staff address, and as the record to fill in when there
    // is none yet.
    const blank = Object.assign(new Addr(), { addrId, owner, type, country });
    if (type !== ADDR_T_COM_LIST && type !== ADDR_T_MEMBER_LIST) {
      // A staff member has one address, which is found without its id.
      return mapReply(this.addrService.getAddrByAttr(blank), (addr) => addr ?? blank);
    }
    // With id 0 there is nothing to fetch, so the form starts from the blank address.
    if (!addrId) return this.begin(blank);
    return type === ADDR_T_COM_LIST
      ? this.comContactService.getComAddrById(addrId)
      : this.customerContactService.getCustAddrById(addrId);
  }

  /** An address of any other type is only shown. */
  override async saveAndClose(): Promise<void> {
    // For another type this does nothing at all: no request is sent and the form stays open.
    if (isEditable(this.type)) await super.saveAndClose();
  }

  protected write(addr: Addr): Reply {
    // `saveAndClose` lets three types through, so what is neither staff nor company here is a
    // member's address.
    if (this.type === ADDR_T_STAFF) return this.saveStaffAddr(addr);
    return this.type === ADDR_T_COM_LIST ? this.saveComAddr(addr) : this.saveCustAddr(addr);
  }

  private saveStaffAddr(addr: Addr): Reply {
    // One call covers both a first save and a change, so the id is not tested as it is for the
    // other types.
    return this.addrService.saveStaffAddr(addr);
  }

  private saveComAddr(addr: Addr): Reply {
    const service = this.comContactService;
    // Id 0 creates and any other id updates, so the id from `read` must stay on the record.
    return addr.addrId ? service.updateComAddr(addr) : service.createComAddr(addr);
  }

  private saveCustAddr(addr: Addr): Reply {
    const service = this.customerContactService;
    return addr.addrId ? service.updateCustAddr(addr) : service.createCustAddr(addr);
  }
}
