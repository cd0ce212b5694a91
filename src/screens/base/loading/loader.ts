import { inject, signal } from '@angular/core';
import { isSessionEnd, Reply, settled, UNEXPECTED_FAILURE } from '@app/core/entity/result';
import { gotoLoginPage } from '../navigation/login-screen';
import { Navigation } from '../navigation/navigation';

interface State<T> {
  value?: T;
  loading?: boolean;
  error?: string;
}

/**
 * Something that is read from the server and shown: its value, whether it is loading, and why it
 * failed. Of overlapping loads only the latest counts. `<load-state>` shows it and offers a retry.
 * Create it in a field initialiser, since it injects.
 */
export class Loader<T> {
  private readonly navigation = inject(Navigation);
  private readonly state = signal<State<T>>({});
  private latest = 0;
  /** How often it was cleared, by which a list tells new rows from updated ones. */
  clearings = 0;

  /**
   * @param read Sends the requests. One that needs several replies unwraps them with `dataOf`.
   * @param onLoaded Runs after each load that succeeded and wasn't overtaken.
   */
  constructor(
    private readonly read: () => Reply<T>,
    private readonly onLoaded?: (value: T) => unknown,
  ) {}

  /** The last value that loaded. It stays during a reload, and after a failed one. */
  get value(): T | undefined {
    return this.state().value;
  }

  set value(value: T | undefined) {
    this.state.update((state) => ({ ...state, value }));
  }

  get loading(): boolean {
    return !!this.state().loading;
  }

  /** The text that tells the user why the last load failed. */
  get error(): string | undefined {
    return this.state().error;
  }

  /** Reads the value again. A failure sets `error` and doesn't reject. */
  async load(): Promise<void> {
    const request = ++this.latest;
    this.state.update(({ value }) => ({ value, loading: true }));
    const { ok, data, message } = await settled(this.read);
    if (request !== this.latest) return;
    if (ok) {
      this.state.set({ value: data });
      await this.onLoaded?.(data);
    } else {
      this.state.update(({ value }) => ({ value, error: message || UNEXPECTED_FAILURE }));
      if (isSessionEnd(message)) void gotoLoginPage(this.navigation);
    }
  }

  /** Forgets the value and any pending load, because they belong to another record or query. */
  clear(): void {
    this.latest++;
    this.clearings++;
    this.state.set({});
  }
}

/** Starts every load anew that has failed and is shown. */
export function retryLoads(): void {
  window.dispatchEvent(new Event('retryLoads'));
}

/** A loader of any type, for what only shows its state or reloads it. */
export type AnyLoader = Readonly<Pick<Loader<unknown>, 'value' | 'loading' | 'error' | 'load'>>;

/**
 * A loader that starts by itself, for the choices of a form. It waits a tick, so that `read` can
 * use the screen's parameters.
 */
export function preload<T>(read: () => Reply<T>, onLoaded?: (value: T) => unknown): Loader<T> {
  const loader = new Loader(read, onLoaded);
  queueMicrotask(() => void loader.load());
  return loader;
}
