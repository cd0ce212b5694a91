import { Directive } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { ListPage } from './list-page';

/** A list to choose one row from. It is opened as a modal, and answers the row. */
@Directive()
export abstract class PickerPage<
  T extends object,
  Q extends BaseEntity = BaseEntity,
> extends ListPage<T, T, Q> {
  select(row: T): Promise<void> {
    return this.close(row);
  }
}
