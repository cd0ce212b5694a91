import { inject, Injectable } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { Customer } from '@app/crm/entity/customer';
import { CustomerService } from '@app/crm/service/customer-service';
import { LocalDataService } from './local-data-service';

/** Customers and suppliers from the device's copy, or from the server where the device has none. */
@Injectable({ providedIn: 'root' })
export class CustomerLocalService {
  private readonly _localDataService = inject(LocalDataService);
  private readonly _customerService = inject(CustomerService);

  /**
   * Only the device's copy is searched by name. The server lists all customers, suppliers or both.
   */
  getCustomerListByAttr(customer: Partial<Customer>): Reply<Customer[]> {
    const { fullName, cust, supplier } = customer;
    const found = this._localDataService.find('customer', { fullName, cust, supplier }, customer);
    if (found) return answer(found);
    if (cust) return this._customerService.getActiveCustomerList(customer);
    if (supplier) return this._customerService.getActiveSupplierList(customer);
    return this._customerService.getActiveMemberList(customer);
  }

  /** Looks a member up, by the code on their card for instance. */
  getCustomerByAttr(customer: Partial<Customer>): Reply<Customer> {
    const { userCode, fullName, cust, supplier } = customer;
    const found = this._localDataService.findOne('customer', {
      userCode,
      fullName,
      cust,
      supplier,
    });
    return found ? answer(found) : this._customerService.getCustomeByAttr(customer);
  }

  updateCustomerData(): Reply {
    return this._localDataService.refill('customer');
  }
}
