/*
 * Lists the transfers between accounts and offers the actions on each. Editing and adding lead to
 * the same screen, `BankTransfer`. Approving, rejecting and deleting are handed to `statusOptions`
 * together with this screen, and each gives back the reply of the service.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { isEditable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { BankAccountLog } from '@app/fms/entity/bank-account-log';
import { BankAccountLogService } from '@app/fms/service/bank-account-log-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { statusOptions } from '@screens/base/list/status-options';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

/** The transfers between the company's accounts, the newest first. They are approved here. */
@Component({
  selector: 'bank-transfer-mgt',
  templateUrl: './bank-transfer-mgt.html',
  imports: [AddButton, FilterButton, kit],
})
export class BankTransferMgt extends ListPage<BankAccountLog, void, BankAccountLog> {
  private readonly bankAccountLogService = inject(BankAccountLogService);

  /**
   * The list gives this query to `fetch`, which passes it on as it is, so the order and the size
   * are set here alone.
   */
  readonly query = Object.assign(new BankAccountLog(), {
    ordering: ' bankAccountLog.crtDate DESC ',
    size: 10,
  });

  override readonly options: RowOption<BankAccountLog>[] = [
    {
      text: 'Edit',
      color: 'medium',
      // Depends on the status of the row, so a transfer can lose this option once its status
      // changes.
      show: ({ stat }) => isEditable(stat),
      run: (row) => this.gotoEditBankTransfer(row),
    },
    ...statusOptions<BankAccountLog>(this, {
      texts: { enable: 'Approve', disable: 'Reject' },
      // Approval takes the place of the usual enabling, and rejection that of disabling; only the
      // labels and the calls are particular to transfers.
      enable: (row) => this.approveBankTransferList(row),
      disable: (row) => this.rejectBankTransferList(row),
      delete: (row) => this.deleteBankAccountLog(row),
    }),
  ];
  /**
   * Uses the date by which the list is sorted, so transfers of the same day stand next to each
   * other.
   */
  protected readonly day = ({ crtDate }: BankAccountLog) => getDisplayDayFromDB(crtDate);

  protected fetch(query: BankAccountLog) {
    return this.bankAccountLogService.getBankTransferList(query);
  }

  /**
   * Passes no id, which tells a new transfer from an edited one.
   */
  protected gotoBankTransfer(): Promise<void> {
    return this.navigation.push('BankTransfer');
  }

  private gotoEditBankTransfer({ bankAccountLogId }: BankAccountLog): Promise<void> {
    return this.navigation.push('BankTransfer', { bankAccountLogId });
  }

  /**
   * Returns the reply without handling it, as do the two methods for rejecting and deleting, so
   * that its outcome reaches the code behind `statusOptions`.
   */
  private approveBankTransferList({ bankAccountLogId }: BankAccountLog): Reply {
    return this.bankAccountLogService.approveBankTransferList(bankAccountLogId);
  }

  private rejectBankTransferList({ bankAccountLogId }: BankAccountLog): Reply {
    return this.bankAccountLogService.rejectBankTransferList(bankAccountLogId);
  }

  private deleteBankAccountLog({ bankAccountLogId }: BankAccountLog): Reply {
    return this.bankAccountLogService.deleteBankAccountLogListByStat(bankAccountLogId);
  }
}
