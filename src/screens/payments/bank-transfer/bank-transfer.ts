import { Component, inject } from '@angular/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { getDayFromDB } from '@app/core/util/data-converter';
import { BankAccount } from '@app/fms/entity/bank-account';
import { BankAccountLog } from '@app/fms/entity/bank-account-log';
import { BankAccountLogService } from '@app/fms/service/bank-account-log-service';
import { BankAccountService } from '@app/fms/service/bank-account-service';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';

/** The form of a transfer between two of the company's accounts in one currency. */
@Component({
  selector: 'bank-transfer',
  templateUrl: './bank-transfer.html',
  imports: [DetailLine, formKit, kit],
})
export class BankTransfer extends FormPage<BankAccountLog> {
  private readonly bankAccountLogService = inject(BankAccountLogService);
  private readonly bankAccountService = inject(BankAccountService);

  bankAccountLogId?: number;
  currBankAccountList: BankAccount[] = [];
  currToBankAccountList: BankAccount[] = [];

  /** The choice of the deposit account needs both the accounts and the transfer. */
  protected async read(): Reply<BankAccountLog> {
    const [accounts, transfer] = await Promise.all([
      dataOf(this.bankAccountService.getComBankAccountList({ stat: StatusParam.COMMON_ACTIVE })),
      this.loadingCurrBankTransfData(),
    ]);
    this.currBankAccountList = accounts;
    this.changeCurrFrom(transfer);
    return success(transfer);
  }

  private async loadingCurrBankTransfData(): Promise<BankAccountLog> {
    const { bankAccountLogId: id } = this;
    if (!id) return Object.assign(new BankAccountLog(), { crtDate: today() });
    const stored = await dataOf(this.bankAccountLogService.getBankAccountLogById(id));
    return { ...stored, crtDate: getDayFromDB(stored.crtDate) };
  }

  /** Takes the payer's currency, and drops a deposit account that is no longer offered. */
  changeCurrFrom(transfer: BankAccountLog): void {
    const accounts = this.currBankAccountList;
    const payer = accounts.find(({ bankAccountId }) => bankAccountId === transfer.frId);
    const offered = payer ? accounts.filter((one) => one !== payer && one.curr === payer.curr) : [];
    this.currToBankAccountList = offered;
    transfer.curr = payer?.curr ?? transfer.curr;
    // With 0, unlike without a value, the server doesn't keep the stored account.
    if (transfer.toId && !offered.some((one) => one.bankAccountId === transfer.toId)) {
      transfer.toId = 0;
    }
  }

  protected write(transfer: BankAccountLog): Reply {
    return this.bankAccountLogId
      ? this.bankAccountLogService.updateBankTransfer(transfer)
      : this.bankAccountLogService.createBankTransfer(transfer);
  }
}
