/*
 * Lists leave entitlements and offers on each row what the user's rights allow. The two rights are
 * read once, when the page is created, and permittedOptions turns them into the row options.
 * Adding and editing both lead to LeaveRecordCreate, with or without an id.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { daysLeft, LeveRecord } from '@app/crm/entity/leve-record';
import { LeaveRecordService } from '@app/crm/service/leave-record-service';
import { RowOption } from '@screens/base/list/row-option';
import { statusOptions } from '@screens/base/list/status-options';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

/** The leave entitlements of all staff. */
@Component({
  selector: 'leave-record-mgt',
  templateUrl: './leave-record-mgt.html',
  imports: [kit, AddButton, FilterButton],
})
export class LeaveRecordMgt extends WholeListPage<LeveRecord> {
  private readonly service = inject(LeaveRecordService);
  private readonly funcService = inject(FuncService);

  /**
   * Both rights must stay above options, since field initializers run in order and
   * permittedOptions reads them. Further down, they would still be undefined and the list of
   * options would be empty.
   */
  protected readonly editLeaveRecord = this.funcService.checkCurrUserFuncByVal(
    FuncParam.LEAVERECORDEDIT,
  );
  private readonly auditLeaveRecord = this.funcService.checkCurrUserFuncByVal(
    FuncParam.LEAVERECORDAUDIT,
  );
  readonly query = new LeveRecord();
  override readonly options = this.permittedOptions();
  protected readonly daysLeft = daysLeft;

  protected fetch() {
    return this.service.getLeveRecordList(this.query);
  }

  protected gotoEditLeaveRecord({ leveRecordId }: LeveRecord): void {
    void this.navigation.push('LeaveRecordCreate', { leveRecordId });
  }

  protected gotoAddLeaveRecord(): void {
    void this.navigation.push('LeaveRecordCreate');
  }

  private permittedOptions(): RowOption<LeveRecord>[] {
    const edit = { text: 'Edit', run: (row: LeveRecord) => this.gotoEditLeaveRecord(row) };
    // The names are bound by position, so this depends on statusOptions returning enable, disable
    // and delete in that order.
    const [enable, disable, remove] = statusOptions<LeveRecord>(this, {
      enable: (row) => this.service.enableLeveRecordList(row.leveRecordId),
      disable: (row) => this.service.disableLeveRecordList(row.leveRecordId),
      delete: (row) => this.service.deleteLeveRecordListByStat(row.leveRecordId),
    });
    const decisions = this.auditLeaveRecord ? [enable, disable] : [];
    // The edit right alone gives Edit and Delete, the audit right alone gives Enable and Disable,
    // both give Edit, Enable, Disable and Delete, and neither gives an empty list.
    return this.editLeaveRecord ? [edit, ...decisions, remove] : decisions;
  }
}
