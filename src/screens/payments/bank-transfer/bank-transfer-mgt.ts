import { Component, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEditable, isEnable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { BankAccountLog } from '@app/fms/entity/bank-account-log';
import { BankAccountLogService } from '@app/fms/service/bank-account-log-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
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

  readonly query = Object.assign(new BankAccountLog(), {
    ordering: ' bankAccountLog.crtDate DESC ',
    size: 10,
  });

  override readonly options: RowOption<BankAccountLog>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: ({ stat }) => isEditable(stat),
      run: (row) => this.gotoEditBankTransfer(row),
    },
    {
      text: 'Approve',
      show: ({ stat }) => isEnable(stat),
      run: (row) => this.approveBankTransferList(row),
    },
    {
      text: 'Reject',
      color: 'danger',
      show: ({ stat }) => isDisable(stat),
      run: (row) => this.rejectBankTransferList(row),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: ({ stat }) => isDeleteable(stat),
      run: (row) => this.deleteBankAccountLog(row),
    },
  ];
  protected readonly day = ({ crtDate }: BankAccountLog) => getDisplayDayFromDB(crtDate);

  protected fetch(query: BankAccountLog) {
    return this.bankAccountLogService.getBankTransferList(query);
  }

  protected gotoBankTransfer(): Promise<void> {
    return this.navigation.push('BankTransfer');
  }

  private gotoEditBankTransfer({ bankAccountLogId }: BankAccountLog): Promise<void> {
    return this.navigation.push('BankTransfer', { bankAccountLogId });
  }

  private approveBankTransferList(row: BankAccountLog): Promise<void> {
    const reply = this.bankAccountLogService.approveBankTransferList(row.bankAccountLogId);
    return this.change(row, reply, { stat: StatusParam.COMMON_ACTIVE });
  }

  private rejectBankTransferList(row: BankAccountLog): Promise<void> {
    const reply = this.bankAccountLogService.rejectBankTransferList(row.bankAccountLogId);
    return this.change(row, reply, { stat: StatusParam.COMMON_UNACTIVE });
  }

  private deleteBankAccountLog({ bankAccountLogId: id }: BankAccountLog): Promise<void> {
    return this.changeAndRefresh(this.bankAccountLogService.deleteBankAccountLogListByStat(id));
  }
}
