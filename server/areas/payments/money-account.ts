import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { homeCurr } from '@server/areas/company/profile';
import { Account } from '@server/areas/ledger/account';
import { AccountUse } from '@server/areas/ledger/account-use';
import { findAccount } from '@server/areas/ledger/book';
import { refuse } from '@server/channel/refusal';
import { Store } from '@server/store/store';
import { Payment } from './tables';

/** The account that the money leaves or enters: the chosen one, else the cash or the bank account. */
export function moneyAccount({ stmtId, payType }: Pick<Payment, 'stmtId' | 'payType'>): Account {
  return stmtId || (payType === TypeParam.PRODTRANS_PT_CASH ? Account.CASH : Account.BANK);
}

/** Refuses an account that holds no money, and a foreign one in another currency than `curr`. */
export function checkMoneyAccount(store: Store, account: Account, curr: string): void {
  const { kind, stat, curr: kept } = findAccount(store, account);
  if (kind !== AccountUse.MONEY || stat !== StatusParam.COMMON_ACTIVE) {
    refuse('Please select an account');
  }
  if (kept !== curr && kept !== homeCurr(store)) {
    refuse('This account takes only {{curr}}', { curr: kept });
  }
}
