/*
 * Reads and saves customers and suppliers, which the server's actions call members. Saving
 * flattens a customer and its nested custAttr into one set of parameters through memberParams,
 * used alike for creating and updating. Reading takes the opposite route: the customer and its
 * attributes have separate requests, and the attributes may be absent. Saved values go under the
 * prefix "user", but searches use "member", so the prefix has to match the kind of request.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, PAGING, Params } from '@app/core/util/fields';
import { asList, asOptional, asOutcome, asRecord } from '@app/core/util/readers';
import { Benefit } from '../entity/benefit';
import { CustAttr } from '../entity/cust-attr';
import { Customer } from '../entity/customer';
import { Ent } from '../entity/ent';

/**
 * Has no userId, because createCustomer shares this list; updateMember adds the id itself. A new
 * property of Customer is not saved until its name is added here.
 */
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

/**
 * These go under the "custAttr" prefix, apart from the customer's own fields. custAttrId is
 * included so that existing attributes can be identified; owner is not sent from here.
 */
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
export class CustomerService extends ActionService {
  /** Makes an account too, so the customer needs a password. */
  createCustomer = (customer: Customer) =>
    this.ask('user/createMember.action', asOutcome, memberParams(customer));

  /**
   * The id is written out under the "user" prefix to join the fields from memberParams. Since
   * MEMBER_FIELDS lacks userId, the later spread does not bring in a second value for it.
   */
  updateMember = (customer: Customer) =>
    this.ask('user/updateMember.action', asOutcome, {
      'user.userId': customer.userId,
      ...memberParams(customer),
    });

  /**
   * Sends stat besides the paging fields. The customer and supplier variants below send paging
   * alone, so a stat given to them has no effect on the request.
   */
  getActiveMemberList = (customer: Partial<Customer>) =>
    this.ask(
      'user/getActiveMemberList.action',
      asList(Customer),
      fields('member', customer, ['stat', ...PAGING]),
    );

  getActiveCustomerList = (customer: Partial<Customer>) =>
    this.ask(
      'user/getActiveMemberListForCustomer.action',
      asList(Customer),
      fields('member', customer, PAGING),
    );

  getActiveSupplierList = (customer: Partial<Customer>) =>
    this.ask(
      'user/getActiveMemberListForSupplier.action',
      asList(Customer),
      fields('member', customer, PAGING),
    );

  getEntById = (entId: Id) => this.ask('ent/getEntById.action', asRecord(Ent), { entId });
  getCustomerByEntId = (entId: Id) =>
    this.ask('user/getMemberByEntId.action', asRecord(Customer), { entId });
  /**
   * The attributes are looked up by their owner, which is the customer's userId and not its entId.
   * The optional reader allows for a customer that has none.
   */
  getCustomerCustAttrById = (userId: Id) =>
    this.ask('user/getCustAttrByAttr.action', asOptional(CustAttr), { 'custAttr.owner': userId });

  /** The payment details of an invoice's customer or supplier. */
  getCustPaymentDataByInvId = (invId: Id) =>
    this.ask('user/getCustPaymentDataByInvId.action', asOptional(CustAttr), { 'inv.invId': invId });

  getCustomeByAttr = (customer: Partial<Customer>) =>
    this.ask(
      'user/getMemberByUserAttr.action',
      asRecord(Customer),
      fields('member', customer, ['userCode', 'custCode', 'cust', 'frId', 'toId', 'stat']),
    );

  getRelSupplierList = (params: Params) =>
    this.ask('ent/getRelSupplierList.action', asList(Ent), params);
  getRelSupplierListWithOwner = (params: Params) =>
    this.ask('ent/getRelSupplierListWithOwner.action', asList(Ent), params);

  /** The points and discount that the customer `frId` has at the company `toId`. */
  getMemberBenefit = (frId: Id, toId: Id) =>
    this.ask('user/getMemberBenefit.action', asRecord(Benefit), {
      'benefit.frId': frId,
      'benefit.toId': toId,
    });
}

/**
 * Merges two prefixed groups into one flat object. A null or undefined custAttr becomes {}, so a
 * customer without attributes can still be saved; the Partial type argument is what lets that
 * empty object pass the type check.
 */
function memberParams(customer: Customer): Params {
  return {
    ...fields('user', customer, MEMBER_FIELDS),
    ...fields<Partial<CustAttr>>('custAttr', customer.custAttr ?? {}, ATTR_FIELDS),
  };
}
