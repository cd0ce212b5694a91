import { Component, inject, viewChild } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { CustAttr } from '@app/crm/entity/cust-attr';
import { Customer } from '@app/crm/entity/customer';
import { CustomerService } from '@app/crm/service/customer-service';
import { CustomerLocalService } from '@app/erp/service/customer-local-service';
import { LookupService } from '@app/erp/service/lookup-service';
import { Loader, preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { UserChanges } from '@screens/base/page/user-changes';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { AddrSection } from '../contact/addr-section';
import { ContactSection } from '../contact/contact-section';

const { RS_YES, RS_NO } = SystemParam;
const { BIZMEMMGT, BIZMEM_SUPPLIER } = FuncParam;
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
  private readonly funcService = inject(FuncService);
  private readonly lookupService = inject(LookupService);
  private readonly currAddrList = viewChild(AddrSection);
  private readonly currContactList = viewChild(ContactSection);
  /** A member has at least one of the two roles. The others are the bank and the account. */
  protected override readonly changes = new UserChanges(['cust', 'supplier'], ['val12', 'val6']);

  /** The member's company; undefined for a new member. */
  entId?: number;
  /** The role of a new member: a customer, unless `forSupplier` is set. */
  forCust = false;
  forSupplier = false;

  /** One for the form, so that a second "Done" after a lost reply sends the same. */
  private readonly password = newPassword();

  protected readonly transForChina = this.shareDataService.checkTransForChina();
  protected readonly kinds = this.transForChina ? CHINESE_KINDS : KINDS;
  protected readonly currList = preload(() => this.lookupService.get('S_K_TRANS_CURR_LIST'));
  protected readonly payModeList = preload(() => this.lookupService.getPayModeChoices());
  protected readonly currTermsList = new Loader(() =>
    this.lookupService.getTermsChoices(this.record?.custAttr?.num2),
  );

  private readonly managesSuppliers = this.funcService.checkCurrUserFuncByVal(BIZMEM_SUPPLIER);
  /** Each switch can turn the other on, so they take the rights for both roles. */
  protected readonly mayChangeRoles =
    this.managesSuppliers && this.funcService.checkCurrUserFuncByVal(BIZMEMMGT);

  /** Shows what the address or contact editor has saved. */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    void this.currContactList()?.load();
    void this.currAddrList()?.load();
  }

  /** Updates the device's copy of the customers after a save. */
  ionViewWillLeave(): void {
    if (this.shareDataService.L_UPDATE_CUST) void this.customerLocalService.updateCustomerData();
  }

  protected async read(): Reply<Customer> {
    if (!this.entId) return this.begin(this.newMember());
    const member = await dataOf(this.customerService.getCustomerByEntId(this.entId));
    return success({ ...member, custAttr: await this.loadingCurrCustAttrData(member) });
  }

  protected override onLoaded(): void {
    if (!this.transForChina) void this.currTermsList.load();
  }

  protected async write(currCustomer: Customer): Reply {
    const member = {
      ...currCustomer,
      ...(currCustomer.kind === CUST_K_CORPORATE && { lastName: '', salutation: '' }),
      cust: yesOrNo(currCustomer.cust === RS_YES),
      supplier: yesOrNo(currCustomer.supplier === RS_YES),
    };
    const result = await (this.entId
      ? this.customerService.updateMember(member)
      : this.customerService.createCustomer({ ...member, ...this.password }));
    if (result.ok) this.shareDataService.L_UPDATE_CUST = true;
    return result;
  }

  protected get isCust(): boolean {
    return this.record?.cust === RS_YES;
  }

  protected get isSupplier(): boolean {
    return this.record?.supplier === RS_YES;
  }

  protected get isPersonal(): boolean {
    return this.record?.kind === CUST_K_PERSONAL;
  }

  /** The label of the field `firstName`, which holds the whole name of a company. */
  protected get l_firstName(): string {
    return !this.record?.kind || this.isPersonal ? 'FirstName' : 'FullName';
  }

  /** The account to which a supplier is paid is for those who manage suppliers. */
  protected get mayChangeAccount(): boolean {
    return this.managesSuppliers || !this.isSupplier;
  }

  /** A member needs a role: switching one off switches the other on. */
  protected changeCust(isOn: boolean): void {
    this.changeRoles(isOn, !isOn || this.isSupplier);
  }

  protected changeSupplier(isOn: boolean): void {
    this.changeRoles(!isOn || this.isCust, isOn);
  }

  private changeRoles(isCust: boolean, isSupplier: boolean): void {
    Object.assign(this.record!, { cust: yesOrNo(isCust), supplier: yesOrNo(isSupplier) });
  }

  /** The member stays editable if the server refuses their attributes. */
  private async loadingCurrCustAttrData({ userId }: Customer): Promise<CustAttr> {
    return (await dataOf(this.customerService.getCustomerCustAttrById(userId))) ?? new CustAttr();
  }

  private newMember(): Customer {
    const role = this.forSupplier ? { supplier: RS_YES } : { cust: RS_YES };
    return Object.assign(new Customer(), role, { custAttr: new CustAttr() });
  }
}

function yesOrNo(isYes: boolean): number {
  return isYes ? RS_YES : RS_NO;
}

/** A random password for the new account. The member resets it in order to sign in. */
function newPassword() {
  const numbers = crypto.getRandomValues(new Uint32Array(13));
  const password = Array.from(numbers, (number) => number % 10).join('');
  return { password, confirmPassword: password };
}
