import { schema } from '@app/core/entity/schema';

export class Bank {
  bankId?: number;
  name?: string;
  /** What pick lists show, and cheques keep. */
  labelName?: string;
  stat?: number;

  static readonly schema = schema<Bank>('Bank', { bankId: 'int', stat: 'int' });
}
