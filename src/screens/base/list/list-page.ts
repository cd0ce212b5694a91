import { Directive } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { PagedLoader } from '../loading/paged-loader';
import { BaseListPage } from './base-list-page';

/** A list that loads page by page as the user scrolls. `Q` is the record that asks for it. */
@Directive()
export abstract class ListPage<
  T extends object,
  R = void,
  Q extends BaseEntity = BaseEntity,
> extends BaseListPage<T, R> {
  /** The search, the filters, the order and the size of a page. After a change, call `load`. */
  abstract readonly query: Q;
  readonly loader = new PagedLoader<T>(
    (page) => this.fetch({ ...this.query, ...page }),
    () => this.query.size ?? SystemParam.VIEW_LIST_SIZE,
  );

  protected abstract fetch(query: Q): Reply<T[]>;
}
