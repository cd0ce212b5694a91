import { Directive } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { ListPage } from './list-page';

/** A list opened as a modal; its result is the chosen row. */
@Directive()
export abstract class PickerPage<
  T extends object,
  Q extends BaseEntity = BaseEntity,
> extends ListPage<T, T, Q> {
  select(row: T): Promise<void> {
    return this.close(row);
  }
}
