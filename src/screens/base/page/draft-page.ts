import { Directive } from '@angular/core';
import {
  dataOf,
  FIRST_TRY_STORED,
  isSessionEnd,
  refusal,
  RefusalError,
  Reply,
  Result,
  success,
} from '@app/core/entity/result';
import { FormPage, isDeleted } from './form-page';

/** The server would delete some documents although they are submitted. Their forms refuse that with this. */
export const SUBMITTED = 'This can no longer be changed';

/**
 * The form of a document. The server stores it as a draft before the form opens; it takes effect
 * when it is submitted.
 */
@Directive()
export abstract class DraftPage<T extends object> extends FormPage<T> {
  /** The draft was made for this visit, so whoever leaves without saving deletes it. */
  isNew = false;
  private readonly changesAtStart = this.requests.changes;
  /** A change makes a draft of what was submitted, so the form submits it again when it is left. */
  protected wasSubmitted = false;
  /** A try to submit the draft got no answer. */
  private mayBeSubmitted = false;

  /** Sends the document to be stored and submitted. */
  protected abstract submit(record: T): Reply<unknown>;
  protected abstract delete(): Reply;
  protected abstract isSubmitted(record: T): boolean;

  protected override receive(record: T): unknown {
    this.wasSubmitted ||= this.isSubmitted(record);
    return super.receive(record);
  }

  /** A form without a "Save" button stores its document only by submitting it. */
  protected write(record: T): Reply<unknown> {
    return this.submit(record);
  }

  async submitAndClose(): Promise<void> {
    const { record } = this;
    if (record && (await this.run(this.trySubmit(record)))) await this.close(record);
  }

  /** If a colleague has changed what the user agrees to, they look at it first. */
  private async trySubmit(record: T): Reply<unknown> {
    try {
      const terms = this.termsOf?.(record);
      const seen = this.work.hasFailed ? this.goodsOf?.(record) : undefined;
      await this.work.finish();
      const goods = seen ?? this.goodsOf?.(record);
      const result = await this.sendRecord(async (present) =>
        this.termsOf?.(present) === terms && this.goodsOf?.(present) === goods
          ? this.submit(present)
          : refusal('This has been changed in the meantime'),
      );
      return await this.explain(result);
    } catch (error) {
      if (error instanceof RefusalError) return this.explain(refusal(error.message));
      this.mayBeSubmitted = !this.wasSubmitted;
      throw error;
    }
  }

  /** What the user agrees to with "Submit", such as the customer. */
  protected termsOf?(record: T): string;

  /**
   * The same for what a save still waits for, such as the prices in another currency. The user needn't have
   * seen them, unless they were told that something has failed.
   */
  protected goodsOf?(record: T): string;

  /** The lines, addresses and photos that its editors have stored go with a new draft, too. */
  protected override hasInput(): boolean {
    return this.isEdited || (this.isNew && this.hasStored());
  }

  /** Whether anything was stored, or may be, since the form opened. */
  protected hasStored(): boolean {
    return this.requests.changes > this.changesAtStart;
  }

  /** Deletes a new draft, and leaves an older document as it was. Whoever is signed in can always leave. */
  protected override async undo(): Promise<void> {
    const stopped = this.work.stop();
    try {
      if (this.isNew) return await this.deleteDraft();
      await stopped;
      if (this.hasStored() && this.mustRestore()) await this.restore(await dataOf(this.read()));
    } catch (error) {
      if (!(error instanceof RefusalError) || isSessionEnd(error.message)) throw error;
      void this.dialogs.alertError(error.message);
    }
  }

  private async deleteDraft(): Promise<void> {
    const result = await this.explain(signedIn(await this.delete()));
    await this.run(Promise.resolve(result));
  }

  /** A document that was a draft before keeps what the editors of this form have stored. */
  protected mustRestore(): boolean {
    return this.wasSubmitted;
  }

  /** Submits the document again that this form has made a draft. */
  protected async restore(stored: T): Promise<void> {
    if (!this.wasSubmitted || this.isSubmitted(stored)) return;
    const { ok, message } = signedIn(await this.submit(stored));
    if (!ok) void this.dialogs.alert(message, 'This is a draft now');
  }

  /** The server may refuse only because an earlier "Submit" was stored, though its answer got lost. */
  private async explain<R>(result: Result<R>): Reply<R> {
    if (result.ok || !this.mayBeSubmitted) return result;
    const stored = await dataOf(this.read());
    const isSubmitted = this.isSubmitted(stored) && !isDeleted(stored);
    return isSubmitted ? success(true as R, FIRST_TRY_STORED) : result;
  }
}

/** Throws if the user has to sign in first, so that the form stays open. */
function signedIn<R>(result: Result<R>): Result<R> {
  if (isSessionEnd(result.message)) throw new RefusalError(result.message);
  return result;
}
