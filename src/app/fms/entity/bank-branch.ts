/*
 * A branch of the bank in `bankId`; its schema lists the integer fields only.
 */
import { schema } from '@app/core/entity/schema';

export class BankBranch {
  bankBranchId?: number;
  bankId?: number;
  name?: string;
  stat?: number;

  static readonly schema = schema<BankBranch>('BankBranch', {
    bankBranchId: 'int',
    bankId: 'int',
    stat: 'int',
  });
}
