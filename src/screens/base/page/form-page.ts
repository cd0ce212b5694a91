import { Directive } from '@angular/core';
import { Reply, success } from '@app/core/entity/result';
import { onBack } from '../navigation/back-handler';
import { SessionPage } from './session-page';

/** A record to fill in. It closes once it is saved, and answers the record to who asked for it. */
@Directive({ host: { '(ionInput)': 'isEdited = true', '(ionChange)': 'isEdited = true' } })
export abstract class FormPage<T extends object> extends SessionPage<T> {
  /** Absent until it has loaded; until then nothing can be saved. */
  record?: T;
  /** The fields set this by themselves; a screen sets it for a value that it takes from a picker. */
  protected isEdited = false;
  private isLeaving = false;

  constructor() {
    super();
    onBack(() => this.back());
  }

  /** The stored record, or a fresh one. Nothing when it can't be had. */
  protected abstract read(): Promise<T | undefined>;
  protected abstract write(record: T): Reply<unknown>;

  /** Asks for the stored record, and tells why it can't be had. */
  protected find(reply: Reply<T>): Promise<T | undefined> {
    return this.ask(reply, (text) => this.alertError(text));
  }

  /** What was typed stays while another screen is open on top. */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    if (!this.record) void this.load();
  }

  async load(): Promise<void> {
    this.record = await this.read();
  }

  async save(): Promise<void> {
    if (!this.record) return;
    const saved = this.write(this.record).then((result) =>
      result.ok ? success(true, result.message || 'Save successfully') : result,
    );
    if (await this.run(saved)) await this.close(this.record);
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
    if (!mustAsk || (await this.dialogs.confirm('Do you want to cancel?'))) await this.discard();
    this.isLeaving = false;
  }
}
