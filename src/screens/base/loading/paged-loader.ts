import { Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { Loader } from './loader';

/** The rows that a request asks for: the offset of the first, and how many. */
export interface Page {
  index: number;
  size: number;
}

/** Rows that are read page by page. A reload reads as many as there are already. */
export class PagedLoader<T> extends Loader<T[]> {
  /** Whether the server has no further rows. */
  complete = false;
  /** A further page loads and fails on its own, below the rows. */
  readonly nextPage = new Loader(
    () => this.fetch({ index: this.value?.length ?? 0, size: this.pageSize() }),
    (page) => this.append(page),
  );
  private requested = 0;

  constructor(
    private readonly fetch: (page: Page) => Reply<T[]>,
    private readonly pageSize = (): number => SystemParam.VIEW_LIST_SIZE,
  ) {
    super(
      () => fetch({ index: 0, size: this.requested }),
      // More rows than requested mean that the server has sent the whole list.
      (rows) => (this.complete = rows.length !== this.requested),
    );
  }

  override load(): Promise<void> {
    this.nextPage.clear();
    this.requested = Math.max(this.value?.length ?? 0, this.pageSize());
    return super.load();
  }

  override clear(): void {
    this.nextPage.clear();
    super.clear();
  }

  /** Adds the next page, unless a request is pending: a scroll must not overtake a search. */
  async more(): Promise<void> {
    const isBusy = this.loading || this.nextPage.loading;
    if (this.value && !this.complete && !isBusy) await this.nextPage.load();
  }

  private append(page: T[]): void {
    const { value: rows = [] } = this;
    // A server that ignores paging answers with the first rows again.
    const isRepeated = page.some((row, i) => JSON.stringify(row) === JSON.stringify(rows[i]));
    this.complete = isRepeated || page.length !== this.pageSize();
    if (!isRepeated) this.value = [...rows, ...page];
  }
}
