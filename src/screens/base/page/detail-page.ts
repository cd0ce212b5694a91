import { Directive } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RowOption } from '../list/row-option';
import { RecordPage } from './record-page';

/** A record to read and to act on. It is reloaded, with its pieces, whenever it comes to the front. */
@Directive()
export abstract class DetailPage<T extends object> extends RecordPage<T> {
  /** The entries of its `action-menu`. */
  readonly options: RowOption<T>[] = [];

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    void this.load();
  }

  /**
   * Sends a change, and reloads the record. What the server refuses, the record no longer allows, and
   * what got no answer may be stored.
   */
  protected async changeAndLoad(reply: Reply): Promise<void> {
    await this.run(reply);
    await this.load();
  }

  /** Sends a cancellation or deletion, and closes the screen if the server accepts it. */
  protected async changeAndClose(reply: Reply): Promise<void> {
    if (await this.run(reply)) await this.close();
    else await this.load();
  }
}
