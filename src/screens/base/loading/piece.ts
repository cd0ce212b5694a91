import { Directive, DoCheck, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Requester } from '../page/requester';
import { Loader } from './loader';
import { ScreenFrame } from './screen-frame';

/**
 * A part of a screen that loads its own data about a record, and fails on its own. It reloads
 * whenever the screen has reloaded its record. Its template has a `<load-state [loader]="loader">`.
 */
@Directive()
export abstract class Piece<T> extends Requester implements DoCheck {
  private readonly frame = inject(ScreenFrame, { optional: true });
  private loadedFor: { owner?: Id; record?: unknown } = {};

  readonly loader = new Loader<T>(
    () => this.read(this.owner!),
    (value) => this.onLoaded?.(value),
  );

  /** The id of the record. Nothing is loaded without one. */
  abstract readonly owner: Id;
  protected abstract read(owner: number): Reply<T>;
  protected onLoaded?(value: T): unknown;

  ngDoCheck(): void {
    const { owner, loadedFor } = this;
    const record = this.frame?.loader?.value;
    if (owner === loadedFor.owner && record === loadedFor.record) return;
    if (owner !== loadedFor.owner) this.loader.clear();
    this.loadedFor = { owner, record };
    void this.load();
  }

  async load(): Promise<void> {
    if (this.owner) await this.loader.load();
  }

  /** For a change that can alter the screen's record too. All its pieces reload with it. */
  protected async reloadScreen(): Promise<void> {
    await this.frame?.loader?.load();
  }
}
