import { DestroyRef, Directive, inject } from '@angular/core';
import { answer, dataOf, RefusalError, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { onBack } from '../navigation/back-handler';
import { Leaving } from './leaving';
import { PendingWork } from './pending-work';
import { RecordPage } from './record-page';
import { UserChanges } from './user-changes';

/**
 * A record to fill in: `read` gives the stored one, or begins a new one. Nothing can be saved until it
 * has loaded. The form closes once it is saved, with the record as its result.
 *
 * Others may change the record meanwhile. So it is read again before it is sent, and what the user
 * hasn't changed goes as it is stored by then. For that `T` holds all that the form sends, `read`
 * changes nothing on the screen, and whatever `onLoaded` sets counts as the user's own.
 */
@Directive({ host: { '(ionInput)': 'isEdited = true', '(ionChange)': 'isEdited = true' } })
export abstract class FormPage<T extends object> extends RecordPage<T, T> {
  private readonly destroyed = inject(DestroyRef);
  private readonly leaving = new Leaving();
  protected readonly changes = new UserChanges();
  /** What each save waits for. */
  protected readonly work = new PendingWork();
  /** Asked before the form drops what was typed. */
  protected readonly question: string = 'Do you want to cancel?';
  /** False while the record is new, so that nobody else can have changed it. */
  protected isStored = true;
  /** The fields set this by themselves; a screen sets it for a value that it changes without one. */
  protected isEdited = false;
  /** The user leaves the form, or has left it. Then it sends nothing more but what takes back its changes. */
  protected isClosed = false;

  constructor() {
    super();
    onBack(() => this.back());
  }

  /** Sends the record to be stored. */
  protected abstract write(record: T): Reply<unknown>;

  /** What was typed stays while another screen is open on top. */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    if (!this.record && !this.loader.loading) void this.load();
  }

  /** What `read` answers where there is nothing to read. */
  protected begin(record: T): Reply<T> {
    this.isStored = false;
    return answer(record);
  }

  protected override receive(record: T): unknown {
    this.changes.open(record);
    return super.receive(record);
  }

  /**
   * Begins work that each save waits for, such as fetching the terms of the customer who was chosen. It
   * throws if it fails; then the user is told, nothing is sent, and the next save begins with it.
   */
  protected needs(step: () => Promise<unknown>): Promise<boolean> {
    return this.finishWork(this.work.add(step));
  }

  /** False if what a save waits for has failed, which the user is told. */
  protected async finishWork(work = this.work.finish()): Promise<boolean> {
    const finished = work.then(() => success(true));
    return !!(await this.ask(finished, (text) => this.alertError(text)));
  }

  /** Puts the user's changes on the record as it is stored by now, which the form then shows. */
  protected async readAgain(): Promise<void> {
    const { changes } = this.requests;
    const stored = await dataOf(this.read());
    // What was asked before a change was stored is out of date.
    if (this.requests.changes > changes) return this.readAgain();
    if (isDeleted(stored)) throw new RefusalError('This has been deleted in the meantime');
    if (this.record) this.changes.merge(this.record, stored);
  }

  /** Sends the record once all that it depends on has come, and brings it up to date before. */
  protected async sendRecord<R>(post: (record: T) => Reply<R>): Reply<R> {
    await this.work.finish();
    if (this.isStored) await this.readAgain();
    return post(this.record!);
  }

  /** Notes that the record is stored as it stands, though the form stays open. */
  protected markStored(): void {
    this.isStored = true;
    this.changes.open(this.record!);
    this.isEdited = false;
  }

  /** Stores a choice at once, without Save. It turns back if the server doesn't accept it. */
  protected async saveAtOnce<R extends object>(
    record: R,
    changes: Partial<R>,
    post: () => Reply,
  ): Promise<boolean> {
    if (this.isClosed) return false;
    const names = Object.keys(changes) as (keyof R)[];
    const before = Object.fromEntries(names.map((name) => [name, record[name]]));
    const wasEdited = this.isEdited;
    Object.assign(record, changes);
    const isStored = !!(await this.run(this.requests.hurry(post)));
    // Leaving loses nothing of this choice, though its field has marked the form as edited.
    this.isEdited = wasEdited;
    if (isStored) this.changes.keep(record, changes);
    else Object.assign(record, before);
    this.work.hasFailed ||= !isStored;
    return isStored;
  }

  async saveAndClose(isOnce = !this.isStored): Promise<void> {
    await this.sendAndClose(async (record) => {
      const result = await this.write(record);
      return result.ok ? success(true, result.message || 'Save successfully') : result;
    }, isOnce);
  }

  /**
   * Sends the record, and closes the form if the server accepts it.
   *
   * @param isOnce Whether this makes, pays or submits something. Then it counts as one request until the
   * server has answered, also if the user changes something between two tries.
   */
  protected async sendAndClose(post: (record: T) => Reply<unknown>, isOnce = true): Promise<void> {
    if (!this.record) return;
    const send = (record: T) => (isOnce ? this.sendOnce(() => post(record)) : post(record));
    if (await this.run(this.sendRecord(send))) await this.close(this.record);
  }

  /** Sends what makes something. Until the server has answered, each try counts as the same request. */
  protected sendOnce<R>(post: () => Reply<R>): Reply<R> {
    return this.requests.sendOnce(this.destroyed, post);
  }

  override async close(record?: T): Promise<void> {
    this.isClosed = true;
    void this.work.stop();
    await super.close(record);
  }

  /** Leaves without saving, after a question if the user would lose something. */
  back(): Promise<void> {
    return this.leave(this.hasInput());
  }

  /** Leaves without saving, always after a question. */
  cancel(): Promise<void> {
    return this.leave(true);
  }

  private async leave(mustAsk: boolean): Promise<void> {
    if (this.isClosed) return;
    this.isClosed = await this.leaving.leave(mustAsk ? this.question : undefined, async () => {
      this.isClosed = true;
      await this.undo?.();
    });
    if (this.isClosed) await this.close();
  }

  protected hasInput(): boolean {
    return this.isEdited;
  }

  /** Takes back what the form has stored before it was saved. */
  protected undo?(): Promise<void>;

  /** For a field that stores itself once it is left. False if the user leaves the form, too. */
  protected async isStaying(): Promise<boolean> {
    return (await this.leaving.isStaying()) && !this.isClosed;
  }
}

/** Whether the record is marked as deleted, or one of those that it consists of. */
export function isDeleted(record: object): boolean {
  return [record, ...Object.values(record)].some(
    (part) => (part as { stat?: number } | undefined)?.stat === StatusParam.COMMON_DELETE,
  );
}
