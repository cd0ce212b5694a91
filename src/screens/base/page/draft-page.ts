import { Directive } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { FormPage } from './form-page';

/**
 * The form of a document. The server stores it as a draft before the form opens; it takes effect
 * when it is submitted.
 */
@Directive()
export abstract class DraftPage<T extends object> extends FormPage<T> {
  /** The draft was created for this visit, so Cancel and Back delete it. */
  isNew = false;
  private readonly countAtStart = this.changeCounter.count;

  /** Sends the document to be stored and submitted. */
  protected abstract submit(record: T): Reply<unknown>;
  protected abstract delete(): Reply;

  /** A form without a "Save" button stores its document only by submitting it. */
  protected write(record: T): Reply<unknown> {
    return this.submit(record);
  }

  async submitAndClose(): Promise<void> {
    if (this.record) await this.changeAndClose(this.submit(this.record));
  }

  /** The lines, addresses and photos that its editors have stored go with a new draft, too. */
  protected override hasInput(): boolean {
    return this.isEdited || (this.isNew && this.changeCounter.count > this.countAtStart);
  }

  /**
   * A document that was there before stays as it was stored. So does a draft that the server refuses to
   * delete, which has been submitted although the reply got lost.
   */
  protected override async discard(): Promise<void> {
    if (!this.isNew) return this.close();
    const deletion = this.delete();
    await this.run(deletion);
    const isAnswered = await deletion.then(
      () => true,
      () => false,
    );
    if (isAnswered) await this.close();
  }
}
