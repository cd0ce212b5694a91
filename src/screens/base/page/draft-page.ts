import { Directive } from '@angular/core';
import {
  dataOf,
  FIRST_TRY_STORED,
  isSessionEnd,
  refusal,
  RefusalError,
  Reply,
  Result,
  settled,
  success,
} from '@app/core/entity/result';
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
  /** How many changes were stored when the document was sent without an answer. */
  private unansweredAt?: number;
  private wasSubmitted = false;
  /** Whether a colleague has submitted the new draft that the user is about to leave. */
  private submittedMeanwhile?: Promise<boolean>;

  constructor() {
    super();
    this.requests.beforeEachChange(this.destroyed, () => this.noteSubmission());
  }

  /** Sends the document to be stored and submitted. */
  protected abstract submit(record: T): Reply<unknown>;
  protected abstract delete(): Reply;
  /** Whether a document that was submitted has become a draft again, as a change makes it. */
  protected abstract isDraft(record: T): boolean;

  protected override receive(record: T): unknown {
    this.wasSubmitted ||= !this.isDraft(record);
    return super.receive(record);
  }

  /**
   * The change that is about to be sent makes a draft again of what a colleague has submitted meanwhile.
   * It doesn't wait for this. Colleagues hardly ever submit a draft that is just being written.
   */
  private async noteSubmission(): Promise<void> {
    if (this.isNew || this.isClosed) return;
    if (await this.isSubmittedMeanwhile()) this.wasSubmitted = true;
  }

  /** Whether a colleague has submitted the draft since it was loaded. */
  private async isSubmittedMeanwhile(): Promise<boolean> {
    if (!this.record || this.wasSubmitted || this.unansweredAt !== undefined) return false;
    const stored = await dataOf(this.read()).catch(() => undefined);
    return !!stored && !this.isDraft(stored);
  }

  /** A form without a "Save" button stores its document only by submitting it. */
  protected write(record: T): Reply<unknown> {
    return this.submit(record);
  }

  /** The draft is stored already, and only changed by this. */
  override saveAndClose(): Promise<void> {
    return super.saveAndClose(false);
  }

  async submitAndClose(): Promise<void> {
    await this.sendAndClose((record) => this.submit(record));
  }

  /** Whatever was stored since an unanswered try has made a draft of the document again. */
  protected override async sendOnce<R>(post: () => Reply<R>): Reply<R> {
    const { count } = this.changeCounter;
    if (count !== this.unansweredAt) this.requests.startAnew(this.destroyed);
    this.unansweredAt = count;
    const result = await super.sendOnce(post);
    this.unansweredAt = undefined;
    return result;
  }

  protected override async sendRecord<R>(post: (record: T) => Reply<R>): Reply<R> {
    const { mayBeSubmitted } = this;
    const result = await super.sendRecord(post).catch((error: unknown) => {
      if (error instanceof RefusalError) return refusal(error.message);
      throw error;
    });
    return mayBeSubmitted ? this.explain(result) : result;
  }

  /** Whether the document may have been submitted by a try without an answer. */
  private get mayBeSubmitted(): boolean {
    return this.unansweredAt !== undefined && !this.wasSubmitted;
  }

  /** What follows an unanswered try may be refused because that one was stored. */
  private async explain<R>(result: Result<R>): Reply<R> {
    if (result.ok || this.isDraft(await dataOf(this.read()))) return result;
    return success(true as R, FIRST_TRY_STORED);
  }

  /** The lines, addresses and photos that its editors have stored go with a new draft, too. */
  protected override hasInput(): boolean {
    return this.isEdited || (this.isNew && this.hasStoredSomething);
  }

  /** Nobody else works on a new draft, but a change of it may be stored though its reply got lost. */
  protected override mayHaveChanged(): boolean {
    return super.mayHaveChanged() || this.isUnanswered;
  }

  /** Asks what has become of a new draft while the user still reads the question. */
  protected override leave(mustAsk: boolean): Promise<void> {
    if (this.isNew) this.submittedMeanwhile = this.isSubmittedMeanwhile();
    return super.leave(mustAsk);
  }

  /** A document that was there before stays as it is stored. */
  protected override async discard(): Promise<void> {
    if (this.isNew) await this.deleteDraft();
    else if (this.hasReopened() && !(await this.restore())) return;
    await this.close();
  }

  /** Whether this form may have made a draft of a document that was submitted. */
  protected hasReopened(): boolean {
    return this.wasSubmitted && this.hasStoredSomething;
  }

  private get hasStoredSomething(): boolean {
    return this.changeCounter.count > this.countAtStart || this.isUnanswered;
  }

  private get isUnanswered(): boolean {
    return this.changeCounter.unanswered > this.unansweredAtStart;
  }

  /** One that the server refuses to delete has been submitted although the reply got lost. */
  private async deleteDraft(): Promise<void> {
    this.isClosed = true;
    const { mayBeSubmitted } = this;
    const reply = this.deleteUnlessSubmitted();
    const deletion = mayBeSubmitted ? reply.then((result) => this.explain(result)) : reply;
    const isAnswered = deletion.then(
      () => true,
      () => false,
    );
    const limit = new Promise<boolean>((resolve) => setTimeout(() => resolve(false), PATIENCE));
    if (await this.dialogs.wait(Promise.race([isAnswered, limit]))) await this.run(deletion);
    else void this.dialogs.alert('Without an answer from the server, the draft stays in its list');
  }

  private async deleteUnlessSubmitted(): Reply {
    return (await this.submittedMeanwhile)
      ? refusal('This can no longer be changed')
      : this.delete();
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
