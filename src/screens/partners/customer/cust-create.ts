import { Component, inject } from '@angular/core';
import { oneOf } from '@app/core/entity/code';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { CustAttr } from '@app/crm/entity/cust-attr';
import { Customer } from '@app/crm/entity/customer';
import { CustomerService } from '@app/crm/service/customer-service';
import { CustomerLocalService } from '@app/erp/service/customer-local-service';
import { LookupService } from '@app/erp/service/lookup-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { AddrSection } from '../contact/addr-section';
import { ContactSection } from '../contact/contact-section';

const { RS_YES, RS_NO } = SystemParam;
const { CUST_K_PERSONAL, CUST_K_CORPORATE } = TypeParam;

const PERSONAL = { code: CUST_K_PERSONAL, text: 'Personal' };
const KINDS = [{ code: CUST_K_CORPORATE, text: 'Corporate' }, PERSONAL];
const CHINESE_KINDS = [
  { code: CUST_K_CORPORATE, text: 'Private Enterprises' },
  { code: 3, text: 'Group Enterprises' },
  { code: 4, text: 'State-owned Enterprises' },
  { code: 5, text: 'Institutions' },
  { code: 6, text: 'Foreign-funded Enterprises' },
  { code: 7, text: 'Sino-foreign Joint Ventures' },
  PERSONAL,
];

/** A customer or supplier, and on what terms they pay or are paid. */
@Component({
  selector: 'cust-create',
  templateUrl: './cust-create.html',
  imports: [AddrSection, ContactSection, formKit, kit],
})
export class CustCreate extends FormPage<Customer> {
  private readonly customerService = inject(CustomerService);
  private readonly customerLocalService = inject(CustomerLocalService);
  private readonly lookupService = inject(LookupService);

  /** The member's company; undefined for a new member. */
  entId?: number;
  /** The initial role of a new member. */
  forCust = false;
  forSupplier = false;

  protected readonly china = this.shareDataService.checkTransForChina();
  protected readonly kinds = this.china ? CHINESE_KINDS : KINDS;
  protected readonly payModes = preload(() => this.lookupService.getPayModeChoices());
  protected readonly terms = preload(() => this.lookupService.get('S_K_TRANS_TERMS_LIST'));
  protected readonly currencies = preload(() => this.lookupService.get('S_K_TRANS_CURR_LIST'));
  protected readonly isPersonal = oneOf(CUST_K_PERSONAL);
  private readonly isCorporate = oneOf(CUST_K_CORPORATE);

  /** Updates the device's copy of the customers after a save. */
  ionViewWillLeave(): void {
    if (this.shareDataService.L_UPDATE_CUST) void this.customerLocalService.updateCustomerData();
  }

  protected async read(): Reply<Customer> {
    if (!this.entId) return success(this.create());
    const member = await dataOf(this.customerService.getCustomerByEntId(this.entId));
    const custAttr = await dataOf(this.customerService.getCustomerCustAttrById(member.userId));
    return success({ ...member, custAttr: custAttr ?? new CustAttr() });
  }

  protected async write(member: Customer): Reply {
    const blanks = this.isCorporate(member.kind) ? { lastName: '', salutation: '' } : {};
    const result = await (this.entId
      ? this.customerService.updateMember({ ...member, ...blanks })
      : this.customerService.createCustomer({ ...member, ...blanks, ...newPassword() }));
    if (result.ok) this.shareDataService.L_UPDATE_CUST = true;
    return result;
  }

  /** The label of the first name field. */
  protected nameLabel({ kind }: Customer): string {
    return this.china || (kind && !this.isPersonal(kind)) ? 'FullName' : 'FirstName';
  }

  /** A member needs a role: switching one off switches the other on. */
  protected keepRole(member: Customer, other: 'cust' | 'supplier'): void {
    const role = other === 'cust' ? 'supplier' : 'cust';
    if (member[role] === RS_NO) member[other] = RS_YES;
  }

  private create(): Customer {
    return Object.assign(new Customer(), {
      cust: this.forSupplier ? RS_NO : RS_YES,
      supplier: this.forSupplier ? RS_YES : RS_NO,
      custAttr: new CustAttr(),
    });
  }
}

/** A random password for the new account. The member resets it in order to sign in. */
function newPassword() {
  const numbers = crypto.getRandomValues(new Uint32Array(13));
  const password = Array.from(numbers, (number) => number % 10).join('');
  return { password, confirmPassword: password };
}
