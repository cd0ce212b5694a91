import { DestroyRef, Directive, inject } from '@angular/core';
import { Reply, success } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { onBack } from '../navigation/back-handler';
import { RecordPage } from './record-page';

/**
 * A record to fill in: `read` gives the stored one, or a new one. Nothing can be saved until it has
 * loaded. The form closes once it is saved, with the record as its result.
 */
@Directive({ host: { '(ionInput)': 'isEdited = true', '(ionChange)': 'isEdited = true' } })
export abstract class FormPage<T extends object> extends RecordPage<T, T> {
  /** Asked before the form drops what was typed. */
  protected readonly question: string = 'Do you want to cancel?';
  /** The fields set this by themselves; a screen sets it for a value that it changes without one. */
  protected isEdited = false;
  private isLeaving = false;

  constructor() {
    super();
    inject(RequestService).trackForm(inject(DestroyRef));
    onBack(() => this.back());
  }

  /** Sends the record to be stored. */
  protected abstract write(record: T): Reply<unknown>;

  /** What was typed stays while another screen is open on top. */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    if (!this.record && !this.loader.loading) void this.load();
  }

  /** Stores a choice at once, without Save. It turns back if the server doesn't accept it. */
  protected async saveAtOnce<R extends object>(
    record: R,
    changes: Partial<R>,
    send: () => Reply,
  ): Promise<boolean> {
    const names = Object.keys(changes) as (keyof R)[];
    const before = Object.fromEntries(names.map((name) => [name, record[name]]));
    const wasEdited = this.isEdited;
    Object.assign(record, changes);
    const isStored = !!(await this.run(send()));
    // The choice has marked the form as edited meanwhile, but leaving would lose nothing of it.
    this.isEdited = wasEdited;
    if (!isStored) Object.assign(record, before);
    return isStored;
  }

  async saveAndClose(): Promise<void> {
    if (!this.record) return;
    const saved = this.write(this.record).then((result) =>
      result.ok ? success(true, result.message || 'Save successfully') : result,
    );
    await this.changeAndClose(saved);
  }

  /** Sends a change of the record, and closes the form if the server accepts it. */
  protected async changeAndClose(reply: Reply<unknown>): Promise<void> {
    if (await this.run(reply)) await this.close(this.record);
  }

  /** Leaves without saving, after a question if the user would lose something. */
  back(): Promise<void> {
    return this.leave(this.hasInput());
  }

  /** Leaves without saving, always after a question. */
  cancel(): Promise<void> {
    return this.leave(true);
  }

  protected hasInput(): boolean {
    return this.isEdited;
  }

  protected discard(): Promise<void> {
    return this.close();
  }

  private async leave(mustAsk: boolean): Promise<void> {
    if (this.isLeaving) return;
    this.isLeaving = true;
    if (!mustAsk || (await this.dialogs.confirm(this.question))) await this.discard();
    this.isLeaving = false;
  }
}
