import { schema } from '@app/core/entity/schema';
import { CustAttr } from './cust-attr';
import { UserInfo } from './user-info';

/** A member: a customer, a supplier, or both. */
export class Customer extends UserInfo {
  /** The id of the member's company. */
  entId?: number;
  cust?: number;
  supplier?: number;
  referCode?: string;
  custAttr?: CustAttr;
  /** `frId` is the customer's company, and `toId` the company that it buys from. */
  frId?: number;
  toId?: number;
  memId?: number;
  entMemStat?: number;
  userRelId?: number;
  frRelId?: number;
  toRelId?: number;
  invt?: number;
  gst?: number;

  static override readonly schema = schema<Customer>('Member', {
    ...UserInfo.schema.types,
    entId: 'int',
    cust: 'int',
    supplier: 'int',
    custAttr: CustAttr,
    frId: 'int',
    toId: 'int',
    memId: 'int',
    entMemStat: 'int',
    userRelId: 'int',
    frRelId: 'int',
    toRelId: 'int',
    invt: 'int',
    gst: 'int',
  });
}
