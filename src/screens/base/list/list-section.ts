import { booleanAttribute, Directive, Input } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Piece } from '../loading/piece';
import { RowOption } from './row-option';

/** A card of rows that belong to a record. Each is edited and saved on a screen of its own. */
@Directive()
export abstract class ListSection<T extends object> extends Piece<T[]> {
  /** Shows the rows without their options and without the add button. */
  @Input({ transform: booleanAttribute }) readonly = false;

  abstract readonly heading: string;
  /** The text of the button that adds a row; without one there is no button. */
  abstract readonly addText?: string;
  abstract readonly options: RowOption<T>[];

  protected abstract delete(row: T): Reply;
  /**
   * Opens the editor, for a new row unless one is given. The rows reload if it gives a result, as a
   * modal does. After a pushed editor the screen reloads them when it comes to the front again.
   */
  protected abstract openEditor(row?: T): Promise<unknown>;

  protected readonly editOption: RowOption<T> = {
    text: 'Edit',
    color: 'medium',
    run: (row) => this.edit(row),
  };
  protected readonly deleteOption: RowOption<T> = {
    text: 'Delete',
    color: 'danger',
    run: (row) => this.remove(row),
  };

  async edit(row?: T): Promise<void> {
    if (await this.mayHaveEdited(row)) await this.load();
  }

  /** An editor that was left after a save without an answer may have stored the row all the same. */
  protected async mayHaveEdited(row?: T): Promise<boolean> {
    const { changes } = this.requests;
    return !!(await this.openEditor(row)) || this.requests.changes > changes;
  }

  async remove(row: T): Promise<void> {
    if (await this.run(this.delete(row))) await this.load();
  }
}
