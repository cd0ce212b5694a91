import { DestroyRef, Directive, inject, viewChildren } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RowOption } from '../list/list-page';
import { SessionPage } from './session-page';

/** A piece that provides this token is reloaded together with the detail that shows it. */
export abstract class DetailPiece {
  abstract load(): Promise<void>;
}

/** A document with everything that hangs on it, read anew whenever it comes to the front. */
@Directive()
export abstract class DetailPage<T extends object> extends SessionPage {
  /** Absent until it has loaded. */
  record?: T;
  /** What can be done with it. */
  readonly options: RowOption<T>[] = [];
  private readonly pieces = viewChildren(DetailPiece);
  private readonly destroyRef = inject(DestroyRef);
  private latest = 0;

  /** The document. Nothing when it can't be had. */
  protected abstract read(): Promise<T | undefined>;

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    void this.load();
  }

  async load(): Promise<void> {
    const request = ++this.latest;
    for (const piece of this.pieces()) void piece.load();
    const record = await this.read();
    if (record && request === this.latest) this.record = record;
  }

  /** Asks for the document. One that can't be had is left again, unless the user has gone already. */
  protected find<R>(reply: Reply<R>): Promise<R | undefined> {
    return this.ask(reply, async (text) => {
      await this.alertError(text);
      if (!this.record && !this.destroyRef.destroyed) await this.close();
    });
  }

  /** Changes the document, and shows what has become of it. */
  protected async change(reply: Reply): Promise<void> {
    if (await this.run(reply)) await this.load();
  }

  /** Does away with the document, and leaves it. */
  protected async changeAndClose(reply: Reply): Promise<void> {
    if (await this.run(reply)) await this.close();
  }
}
