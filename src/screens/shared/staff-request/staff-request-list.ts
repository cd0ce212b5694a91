import { Directive } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { Reply } from '@app/core/entity/result';
import { isEditable } from '@app/core/entity/status-rules';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';

/** The list of leave requests, claims or attendances. A row is deleted without a question. */
@Directive()
export abstract class StaffRequestList<T extends BaseEntity & { stat?: number }> extends ListPage<
  T,
  void,
  T
> {
  protected abstract readonly mayEdit: boolean;
  protected readonly isEditable = isEditable;
  protected abstract readonly isDeleteable: (row: T) => boolean;
  override readonly options: RowOption<T>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: ({ stat }) => this.mayEdit && this.isEditable(stat),
      run: (row) => this.gotoForm(row),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: (row) => this.mayEdit && this.isDeleteable(row),
      run: (row) => this.changeAndRefresh(this.delete(row)),
    },
  ];

  /** Without a row, for a new request. */
  protected abstract gotoForm(row?: T): Promise<void>;
  protected abstract delete(row: T): Reply;
}
