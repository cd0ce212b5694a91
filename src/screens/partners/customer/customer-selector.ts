import { Component, inject } from '@angular/core';
import { dataOf, Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { UserSession } from '@app/core/entity/user-session';
import { Customer } from '@app/crm/entity/customer';
import { CustomerLocalService } from '@app/erp/service/customer-local-service';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { Needed } from '@screens/base/navigation/params';
import { NamePicker, namePickerKit } from '../name-picker';

/** The lists that a session has read, by their titles. A long one takes seconds to read again. */
const formerLists = new WeakMap<UserSession, Map<string, Customer[]>>();

/** Chooses a customer or a supplier. */
@Component({
  selector: 'customer-selector',
  templateUrl: '../name-picker.html',
  imports: [namePickerKit],
})
export class CustomerSelector extends NamePicker<Customer> {
  private readonly customerLocalService = inject(CustomerLocalService);
  private readonly localDataService = inject(LocalDataService);
  title!: Needed<string>;
  /** What those that are offered have in common. */
  query!: Needed<Pick<Customer, 'cust' | 'supplier'>>;
  /** The device's copy is fetched again once, since a name that isn't listed is mostly mistyped. */
  private copy: 'former' | 'outdated' | 'renewed' = 'former';

  /** Shows the list as it last was until the fresh one has come. */
  override ionViewWillEnter(): void {
    this.loader.value = formerLists.get(this.shareDataService.userSession)?.get(this.title);
    super.ionViewWillEnter();
  }

  override async refresh(): Promise<void> {
    await super.refresh();
    if (await this.localDataService.renew('customer')) await super.refresh();
  }

  protected async fetch(): Reply<Customer[]> {
    const { userSession } = this.shareDataService;
    if (this.copy === 'outdated') {
      await dataOf(this.customerLocalService.updateCustomerData());
      this.copy = 'renewed';
    }
    const reply = await this.customerLocalService.getCustomerListByAttr(this.query);
    const lists = formerLists.get(userSession) ?? new Map<string, Customer[]>();
    if (reply.ok) formerLists.set(userSession, lists.set(this.title, reply.data));
    return reply;
  }

  /** The device's copy may lack whom a colleague has just entered. */
  protected override async onNoMatch(): Promise<void> {
    if (!SystemParam.APP_LOCAL_DATA || this.loader.loading || this.copy === 'renewed') return;
    this.copy = 'outdated';
    await super.refresh();
  }

  protected nameOf({ fullName = '' }: Customer) {
    return fullName;
  }
}
