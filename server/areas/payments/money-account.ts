import { TypeParam } from '@app/core/entity/type-param';
import { Account } from '@server/areas/ledger/account';
import { Payment } from './tables';

/** The account that the money leaves or enters: the chosen one, else the cash or the bank account. */
export function moneyAccount({ stmtId, payType }: Pick<Payment, 'stmtId' | 'payType'>): Account {
  return stmtId || (payType === TypeParam.PRODTRANS_PT_CASH ? Account.CASH : Account.BANK);
}
