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

  /** Saves the document and submits it. */
  protected abstract submit(record: T): Reply<unknown>;
  protected abstract delete(): Reply;

  async done(): Promise<void> {
    const { record } = this;
    if (record && (await this.run(this.submit(record)))) await this.close(record);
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
