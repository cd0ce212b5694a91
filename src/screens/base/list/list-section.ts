import { Directive, OnInit } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Requester } from '../page/requester';
import { RowOption } from './list-page';

/** A card of rows that belong to a record. Each is edited and saved in a modal of its own. */
@Directive()
export abstract class ListSection<T extends object> extends Requester implements OnInit {
  rows: T[] = [];

  abstract readonly heading: string;
  /** Of the button that adds a row. */
  readonly label: string = 'Add';
  readonly mayAdd: boolean = true;
  readonly options: RowOption<T>[] = [
    { text: 'Edit', color: 'medium', run: (row) => this.edit(row) },
    { text: 'Delete', color: 'danger', run: (row) => this.remove(row) },
  ];

  protected abstract fetch(): Reply<T[]>;
  protected abstract delete(row: T): Reply;
  /** Opens the editor, for a new row unless one is given. */
  protected abstract openEditor(row?: T): Promise<unknown>;

  ngOnInit(): void {
    void this.load();
  }

  async load(): Promise<void> {
    this.rows = await this.askList(this.fetch());
  }

  async edit(row?: T): Promise<void> {
    await this.openEditor(row);
    await this.load();
  }

  async remove(row: T): Promise<void> {
    if (await this.run(this.delete(row))) await this.load();
  }
}
