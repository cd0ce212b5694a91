import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A bank account of the company or of a staff member. */
export class BankAccount extends BaseEntity {
  bankAccountId?: number;
  /** `ACCOUNT_T_STAFF` for a staff member's account; `owner` is then the user id. */
  type?: number;
  owner?: number;
  bankId?: number;
  bank?: string;
  bankBranchId?: number;
  branch?: string;
  /** The account number. */
  bankAccount?: string;
  bankUserId?: number;
  curr?: string;
  mny?: number;
  /** The account holder's name. */
  text2?: string;
  stat?: number;

  static readonly schema = schema<BankAccount>('BankAccount', {
    bankAccountId: 'int',
    type: 'int',
    owner: 'int',
    bankId: 'int',
    bankBranchId: 'int',
    bankUserId: 'int',
    mny: 'real',
    stat: 'int',
  });
}
