import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { BaseEntity } from '@app/core/entity/base-entity';
import { Reply } from '@app/core/entity/result';
import { isEditable, isRevocable } from '@app/core/entity/status-rules';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';

/** The list of leave requests, claims or attendances. A row is deleted without a question. */
@Directive()
export abstract class StaffRequestList<
  T extends BaseEntity & { stat?: number; usedBy?: number },
> extends ListPage<T, void, T> {
  private readonly funcService = inject(FuncService);
  protected abstract readonly mayEdit: boolean;
  /** Holders of one of these rights may also delete an approved request. */
  protected abstract readonly approverRights: number[];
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
      show: (row) => (this.mayEdit && this.isDeleteable(row)) || this.mayRevoke(row),
      run: (row) => this.changeAndRefresh(this.delete(row)),
    },
  ];

  /** Without a row, for a new request. */
  protected abstract gotoForm(row?: T): Promise<void>;
  protected abstract delete(row: T): Reply;

  private mayRevoke(row: T): boolean {
    return isRevocable(row) && this.funcService.hasAnyRight(this.approverRights);
  }
}
