import { Directive } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { SessionPage } from '../page/session-page';

/** An action on a row or record. */
export interface RowOption<T> {
  text: string;
  color?: string;
  show?: (row: T) => boolean;
  run: (row: T) => unknown;
}

/** A list that grows as the user scrolls. `Q` is the record that asks for it. */
@Directive()
export abstract class ListPage<
  T extends object,
  R = void,
  Q extends BaseEntity = BaseEntity,
> extends SessionPage<R> {
  /** What is asked for: the filters, the order and the size of a page. */
  abstract readonly query: Q;
  protected abstract fetch(query: Q): Reply<T[]>;

  /** Absent until the first answer. */
  rows?: T[];
  /** The server has no more rows. */
  complete = false;
  readonly options: RowOption<T>[] = [];
  private latest = 0;

  /** Coming back to a list shows as much of it as before, in its present state. */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    void this.load(this.rows?.length);
  }

  /** Replaces the rows with the first page, or with as many as are asked for. */
  async load(least = 0): Promise<void> {
    const rows = await this.page(0, Math.max(least, this.size));
    if (rows) this.rows = rows;
  }

  /** Adds the next page. */
  async more(): Promise<void> {
    const { rows = [] } = this;
    const next = await this.page(rows.length, this.size);
    if (next) this.rows = [...rows, ...next];
  }

  /** Does something with a row, and shows what has become of it. */
  async change(row: T, reply: Reply, changes: Partial<T>): Promise<void> {
    if (await this.run(reply)) Object.assign(row, changes);
  }

  /** Does away with a row. */
  async remove(row: T, reply: Reply): Promise<void> {
    if (await this.run(reply)) this.rows = this.rows?.filter((one) => one !== row);
  }

  /** The initial letter under which a name is grouped. Names aren't grouped in China mode. */
  protected letterOf(name: string): string {
    return this.shareDataService.checkTransForChina() ? '' : name.charAt(0).toUpperCase();
  }

  private get size(): number {
    return this.query.size ?? SystemParam.VIEW_LIST_SIZE;
  }

  /**
   * The asked rows. A failure leaves those that are there as they are, as does an answer that a
   * later request has overtaken.
   */
  private async page(index: number, size: number): Promise<T[] | undefined> {
    const request = ++this.latest;
    const answer = await this.ask(this.fetch({ ...this.query, index, size }));
    const refused = !answer && this.rows;
    if (refused || request !== this.latest) return undefined;
    const rows = answer ?? [];
    this.complete = rows.length < size;
    return rows;
  }
}
