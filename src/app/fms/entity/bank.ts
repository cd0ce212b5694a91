import { schema } from '@app/core/entity/schema';

export class Bank {
  bankId?: number;
  name?: string;
  /** The name that pickers show and that is stored with a cheque. */
  labelName?: string;
  stat?: number;

  static readonly schema = schema<Bank>('Bank', { bankId: 'int', stat: 'int' });
}
