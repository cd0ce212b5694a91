import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A bank account of the company, or of somebody of its staff. */
export class BankAccount extends BaseEntity {
  bankAccountId?: number;
  /** `ACCOUNT_T_STAFF` for one of the staff, whose user id is then the owner. */
  type?: number;
  owner?: number;
  bankId?: number;
  bank?: string;
  bankBranchId?: number;
  branch?: string;
  /** The number. */
  bankAccount?: string;
  bankUserId?: number;
  curr?: string;
  mny?: number;
  /** In whose name it is held. */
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
