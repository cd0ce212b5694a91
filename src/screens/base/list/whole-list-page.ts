import { Directive } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Loader } from '../loading/loader';
import { BaseListPage } from './base-list-page';

/** A list that the server sends in one reply. */
@Directive()
export abstract class WholeListPage<T extends object, R = void> extends BaseListPage<T, R> {
  readonly loader = new Loader<T[]>(() => this.fetch());

  protected abstract fetch(): Reply<T[]>;
}
