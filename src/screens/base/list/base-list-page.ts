import { Directive } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Loader } from '../loading/loader';
import { SessionPage } from '../page/session-page';
import { RowOption } from './row-option';

/** What the paged and the whole list have in common. */
@Directive()
export abstract class BaseListPage<T extends object, R = void> extends SessionPage<R> {
  abstract readonly loader: Loader<T[]>;
  readonly options: RowOption<T>[] = [];

  /** Undefined until they have loaded. */
  get rows(): T[] | undefined {
    return this.loader.value;
  }

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    void this.refresh();
  }

  /** Starts the list anew. The rows of the former search or filter go, even if this fails. */
  load(): Promise<void> {
    this.loader.clear();
    return this.loader.load();
  }

  /** Brings the rows up to date and keeps the scroll position. */
  refresh(): Promise<void> {
    return this.loader.load();
  }

  /** Sends a change of a row, and applies it to the row if the server accepts it. */
  async change(row: T, reply: Reply, changes: Partial<T>): Promise<void> {
    if (await this.run(reply)) Object.assign(row, changes);
  }

  /** Sends the deletion of a row, and reads the rows again if the server accepts it. */
  remove(reply: Reply): Promise<void> {
    return this.changeAndRefresh(reply);
  }

  /** Sends a change, and reads the rows again if the server accepts it. */
  protected async changeAndRefresh(reply: Reply): Promise<void> {
    if (await this.run(reply)) await this.refresh();
  }

  /** Sends a change, and starts the list anew if the server accepts it. */
  protected async changeAndLoad(reply: Reply): Promise<void> {
    if (await this.run(reply)) await this.load();
  }

  /** The capital letter under which a name is grouped. */
  protected letterOf(name: string): string {
    return this.initialOf(name).toUpperCase();
  }

  /** The first character of a name, or a blank if it has none. Names aren't grouped in China mode. */
  protected initialOf(name: string): string {
    // Not `charAt`, which gives one half of an emoji.
    const [first = ' '] = name;
    return this.shareDataService.checkTransForChina() ? '' : first;
  }
}
