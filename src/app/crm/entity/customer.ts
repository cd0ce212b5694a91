import { schema } from '@app/core/entity/schema';
import { CustAttr } from './cust-attr';
import { UserInfo } from './user-info';

/** A member: the person behind a customer, a supplier or one that is both. */
export class Customer extends UserInfo {
  /** The member's company. */
  entId?: number;
  cust?: number;
  supplier?: number;
  referCode?: string;
  custAttr?: CustAttr;
  /** A customer's company, and in `toId` the company whose customer it is. */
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
