import { Directive } from '@angular/core';
import { dataOf, isSessionEnd, Reply, settled, success } from '@app/core/entity/result';
import { FormPage } from './form-page';

/** In ms. Without an answer for so long, a form closes although its draft isn't deleted yet. */
const PATIENCE = 5000;

/**
 * The form of a document. The server stores it as a draft before the form opens; it takes effect
 * when it is submitted.
 */
@Directive()
export abstract class DraftPage<T extends object> extends FormPage<T> {
  /** The draft was created for this visit, so Cancel and Back delete it. */
  override isNew = false;
  private readonly countAtStart = this.changeCounter.count;
  private readonly unansweredAtStart = this.changeCounter.unanswered;
  private wasSubmitted = false;

  /** Sends the document to be stored and submitted. */
  protected abstract submit(record: T): Reply<unknown>;
  protected abstract delete(): Reply;
  /** Whether a document that was submitted has become a draft again, as a change makes it. */
  protected abstract isDraft(record: T): boolean;

  protected override receive(record: T): unknown {
    this.wasSubmitted ||= !this.isDraft(record);
    return super.receive(record);
  }

  /** A form without a "Save" button stores its document only by submitting it. */
  protected write(record: T): Reply<unknown> {
    return this.submit(record);
  }

  async submitAndClose(): Promise<void> {
    await this.sendAndClose((record) => this.submit(record));
  }

  /** The lines, addresses and photos that its editors have stored go with a new draft, too. */
  protected override hasInput(): boolean {
    return this.isEdited || (this.isNew && this.hasStoredSomething);
  }

  /** Nobody else works on a new draft, but a change of it may be stored though its reply got lost. */
  protected override mayHaveChanged(): boolean {
    return super.mayHaveChanged() || this.changeCounter.unanswered > this.unansweredAtStart;
  }

  /** A document that was there before stays as it is stored. */
  protected override async discard(): Promise<void> {
    if (this.isNew) await this.deleteDraft();
    else if (this.wasSubmitted && this.hasStoredSomething && !(await this.restore())) return;
    await this.close();
  }

  private get hasStoredSomething(): boolean {
    return this.changeCounter.count > this.countAtStart;
  }

  /** One that the server refuses to delete has been submitted although the reply got lost. */
  private async deleteDraft(): Promise<void> {
    this.isClosed = true;
    const deletion = this.delete();
    const isAnswered = deletion.then(
      () => true,
      () => false,
    );
    const limit = new Promise<boolean>((resolve) => setTimeout(() => resolve(false), PATIENCE));
    if (await this.dialogs.wait(Promise.race([isAnswered, limit]))) await this.run(deletion);
    else void this.dialogs.alert('Without an answer from the server, the draft stays in its list');
  }

  /**
   * Submits the document again that this form has made a draft. If that fails, the user is told. False
   * if they have to sign in first.
   */
  private async restore(): Promise<boolean> {
    const { ok, message } = await this.dialogs.wait(settled(() => this.submitAsStored()));
    if (isSessionEnd(message)) void this.gotoLoginPage();
    else if (!ok) void this.dialogs.alert(message, 'This is a draft now');
    return !isSessionEnd(message);
  }

  private async submitAsStored(): Reply<unknown> {
    await this.finishWork();
    const stored = await dataOf(this.read());
    return this.isDraft(stored) ? this.submit(stored) : success(true);
  }
}
