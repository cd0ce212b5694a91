import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, PAGING, Params } from '@app/core/util/fields';
import { asList, asOptional, asOutcome, asRecord } from '@app/core/util/readers';
import { Benefit } from '../entity/benefit';
import { CustAttr } from '../entity/cust-attr';
import { Customer } from '../entity/customer';
import { Ent } from '../entity/ent';

const MEMBER_FIELDS = [
  'owner',
  'kind',
  'cust',
  'supplier',
  'referCode',
  'userName',
  'password',
  'confirmPassword',
  'firstName',
  'lastName',
  'firstNamecn',
  'lastNamecn',
  'salutation',
  'dob',
  'tel',
  'fax',
  'mobile',
  'email',
  'citizenship',
  'race',
  'ic',
  'icscan',
  'passport',
  'passportscan',
  'photo',
  'text1',
  'text2',
  'text3',
] satisfies (keyof Customer)[];

const ATTR_FIELDS = [
  'custAttrId',
  'val1',
  'val2',
  'val3',
  'val4',
  'val5',
  'val6',
  'val7',
  'val8',
  'val9',
  'val10',
  'val11',
  'val12',
  'date1',
  'num1',
  'num2',
  'num3',
  'num4',
  'float1',
  'float2',
] satisfies (keyof CustAttr)[];

/** The company's customers and suppliers. */
@Injectable({ providedIn: 'root' })
export class CustomerService {
  private readonly _requestService = inject(RequestService);

  /** Makes an account too, so the customer needs a password. */
  createCustomer(customer: Customer): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'user/createMember.action',
      params: memberParams(customer),
      read: asOutcome,
    });
  }

  updateMember(customer: Customer): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'user/updateMember.action',
      params: { 'user.userId': customer.userId, ...memberParams(customer) },
      read: asOutcome,
    });
  }

  getActiveMemberList(customer: Partial<Customer>): Reply<Customer[]> {
    return this._requestService.requestByPostWithToken({
      url: 'user/getActiveMemberList.action',
      params: fields('member', customer, ['stat', ...PAGING]),
      read: asList(Customer),
    });
  }

  getActiveCustomerList(customer: Partial<Customer>): Reply<Customer[]> {
    return this._requestService.requestByPostWithToken({
      url: 'user/getActiveMemberListForCustomer.action',
      params: fields('member', customer, PAGING),
      read: asList(Customer),
    });
  }

  getActiveSupplierList(customer: Partial<Customer>): Reply<Customer[]> {
    return this._requestService.requestByPostWithToken({
      url: 'user/getActiveMemberListForSupplier.action',
      params: fields('member', customer, PAGING),
      read: asList(Customer),
    });
  }

  getEntById(entId: Id): Reply<Ent> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getEntById.action',
      params: { entId },
      read: asRecord(Ent),
    });
  }

  getCustomerByEntId(entId: Id): Reply<Customer> {
    return this._requestService.requestByPostWithToken({
      url: 'user/getMemberByEntId.action',
      params: { entId },
      read: asRecord(Customer),
    });
  }

  getCustomerCustAttrById(userId: Id): Reply<CustAttr | null> {
    return this._requestService.requestByPostWithToken({
      url: 'user/getCustAttrByAttr.action',
      params: { 'custAttr.owner': userId },
      read: asOptional(CustAttr),
    });
  }

  /** The payment details of an invoice's customer or supplier. */
  getCustPaymentDataByInvId(invId: Id): Reply<CustAttr | null> {
    return this._requestService.requestByPostWithToken({
      url: 'user/getCustPaymentDataByInvId.action',
      params: { 'inv.invId': invId },
      read: asOptional(CustAttr),
    });
  }

  getCustomeByAttr(customer: Partial<Customer>): Reply<Customer> {
    return this._requestService.requestByPostWithToken({
      url: 'user/getMemberByUserAttr.action',
      params: fields('member', customer, ['userCode', 'custCode', 'cust', 'frId', 'toId', 'stat']),
      read: asRecord(Customer),
    });
  }

  getRelSupplierList(params: Params): Reply<Ent[]> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getRelSupplierList.action',
      params,
      read: asList(Ent),
    });
  }

  getRelSupplierListWithOwner(params: Params): Reply<Ent[]> {
    return this._requestService.requestByPostWithToken({
      url: 'ent/getRelSupplierListWithOwner.action',
      params,
      read: asList(Ent),
    });
  }

  /** The points and discount that the customer `frId` has at the company `toId`. */
  getMemberBenefit(frId: Id, toId: Id): Reply<Benefit> {
    return this._requestService.requestByPostWithToken({
      url: 'user/getMemberBenefit.action',
      params: { 'benefit.frId': frId, 'benefit.toId': toId },
      read: asRecord(Benefit),
    });
  }
}

function memberParams(customer: Customer): Params {
  return {
    ...fields('user', customer, MEMBER_FIELDS),
    ...fields<Partial<CustAttr>>('custAttr', customer.custAttr ?? {}, ATTR_FIELDS),
  };
}
