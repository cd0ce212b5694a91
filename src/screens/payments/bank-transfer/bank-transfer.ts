import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { getDayFromDB } from '@app/core/util/data-converter';
import { BankAccount } from '@app/fms/entity/bank-account';
import { BankAccountLog } from '@app/fms/entity/bank-account-log';
import { BankAccountLogService } from '@app/fms/service/bank-account-log-service';
import { BankAccountService } from '@app/fms/service/bank-account-service';
import { Loader } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { UserChanges } from '@screens/base/page/user-changes';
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
  protected override readonly changes = new UserChanges(['frId', 'toId']);

  bankAccountLogId?: number;
  readonly currBankAccountList = new Loader(
    () => this.bankAccountService.getComBankAccountList({ stat: StatusParam.COMMON_ACTIVE }),
    () => this.changeCurrFrom(this.record!),
  );
  currToBankAccountList: BankAccount[] = [];

  protected read(): Reply<BankAccountLog> {
    const { bankAccountLogId: id } = this;
    if (!id) return this.begin(Object.assign(new BankAccountLog(), { crtDate: today() }));
    return mapReply(this.bankAccountLogService.getBankAccountLogById(id), (transfer) => ({
      ...transfer,
      crtDate: getDayFromDB(transfer.crtDate),
    }));
  }

  /** The choice of the deposit account needs both the accounts and the transfer. */
  protected override onLoaded(): Promise<void> {
    return this.currBankAccountList.load();
  }

  /** Others may have changed either account. */
  protected override async readAgain(): Promise<void> {
    await super.readAgain();
    this.changeCurrFrom(this.record!);
  }

  /** Takes the payer's currency, and drops a deposit account that is no longer offered. */
  changeCurrFrom(transfer: BankAccountLog): void {
    const accounts = this.currBankAccountList.value ?? [];
    const payer = accounts.find(({ bankAccountId }) => bankAccountId === transfer.frId);
    const offered = accounts.filter((one) => one !== payer && one.curr === payer?.curr);
    this.currToBankAccountList = offered;
    if (!payer) return;
    transfer.curr = payer.curr ?? transfer.curr;
    // With 0, unlike without a value, the server doesn't keep the stored account.
    if (!offered.some((one) => one.bankAccountId === transfer.toId)) transfer.toId = 0;
  }

  protected write(transfer: BankAccountLog): Reply {
    return this.bankAccountLogId
      ? this.bankAccountLogService.updateBankTransfer(transfer)
      : this.bankAccountLogService.createBankTransfer(transfer);
  }
}
