/**
 * A record that several people may edit, each in a form that posts all of it. So it is read again before
 * it is posted, and of the form only the user's own changes are put on it.
 */
export class SharedRecord<T extends object> {
  /** What was stored when the form opened. */
  opened!: Readonly<T>;
  private edited?: T;
  /** A change that was posted stays one, since it may have been stored although the reply got lost. */
  private readonly changed = new Set<keyof T>();

  constructor(private readonly read: () => Promise<T>) {}

  /** Reads the record, and gives a copy for the form to edit. */
  async open(): Promise<T> {
    this.opened = await this.read();
    this.changed.clear();
    this.edited = { ...this.opened };
    return this.edited;
  }

  /** Notes what the form has stored before it is saved, which is no change any more. */
  keep(stored: Partial<T>): void {
    this.opened = { ...this.opened, ...stored };
  }

  /**
   * What is to be posted, which the form then shows too. A record that the user has chosen in place of this
   * one counts whole.
   */
  async merge(edited: T): Promise<T> {
    if (edited !== this.edited) return edited;
    const stored = await this.read();
    for (const name of Object.keys(edited) as (keyof T)[]) {
      if (edited[name] !== this.opened[name]) this.changed.add(name);
    }
    this.opened = stored;
    const changes = [...this.changed].map((name) => [name, edited[name]]);
    return Object.assign(edited, stored, Object.fromEntries(changes));
  }
}
