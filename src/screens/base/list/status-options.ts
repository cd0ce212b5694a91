/*
 * Builds the three row options that change a record's status, for a list that offers `change` and
 * `remove`. Each option asks `allowed` and a status rule whether to show, then hands the caller's
 * request to the list. Enable and Disable patch the row in place once the server accepts, while
 * Delete makes the list read its rows again.
 */
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { BaseListPage } from './base-list-page';
import { RowOption } from './row-option';

interface StatusActions<T> {
  enable: (row: T) => Reply;
  disable: (row: T) => Reply;
  delete: (row: T) => Reply;
  /** Whether the user may change the row at all. */
  allowed?: (row: T) => boolean;
  /** Other words for "Enable" and "Disable". */
  texts?: { enable: string; disable: string };
}

/** Enable, Disable and Delete, each for the rows whose status allows it. */
export function statusOptions<T extends { stat?: number }>(
  list: Pick<BaseListPage<T>, 'change' | 'remove'>,
  {
    allowed = () => true,
    texts = { enable: 'Enable', disable: 'Disable' },
    ...actions
  }: StatusActions<T>,
): RowOption<T>[] {
  // The casts are needed because `T` may narrow `stat`, so TypeScript can't prove that the literal
  // fits `Partial<T>`.
  const active = { stat: StatusParam.COMMON_ACTIVE } as Partial<T>;
  const unactive = { stat: StatusParam.COMMON_UNACTIVE } as Partial<T>;
  return [
    {
      text: texts.enable,
      // A row that `allowed` refuses gets none of the three options, whatever its status.
      show: (row) => allowed(row) && isEnable(row.stat),
      run: (row) => list.change(row, actions.enable(row), active),
    },
    {
      text: texts.disable,
      color: 'medium',
      show: (row) => allowed(row) && isDisable(row.stat),
      run: (row) => list.change(row, actions.disable(row), unactive),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: (row) => allowed(row) && isDeleteable(row.stat),
      run: (row) => list.remove(actions.delete(row)),
    },
  ];
}
