import { Directive, Input, OnInit } from '@angular/core';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { IonItemOptions } from '@ionic/angular/ion-item-options';
import { IonItemSliding } from '@ionic/angular/ion-item-sliding';
import { IonList } from '@ionic/angular/ion-list';
import { Reply } from '@app/core/entity/result';
import { Prod } from '@app/pms/entity/prod';
import { Asking } from '../base/asking';
import { RowOption } from '../base/list-page';
import { kit } from '../shared/kit';

/** What the template that all sections share uses. */
export const sectionKit = [IonItemOption, IonItemOptions, IonItemSliding, IonList, kit] as const;

/** Rows that belong to a product. They are changed in an editor of their own, not by the form. */
@Directive()
export abstract class ProdSection<T extends object> extends Asking implements OnInit {
  @Input({ required: true }) prod!: Prod;
  rows: T[] = [];

  abstract readonly heading: string;
  /** Of the button that adds a row. */
  readonly label: string = 'Add';
  readonly mayAdd: boolean = true;
  readonly options: RowOption<T>[] = [
    { text: 'Edit', color: 'medium', run: (row) => this.edit(row) },
    { text: 'Delete', color: 'danger', run: (row) => this.remove(row) },
  ];

  protected abstract fetch(): Reply<Record<string, T[]>>;
  protected abstract delete(row: T): Reply;
  /** Opens the editor, for a new row unless one is given. */
  protected abstract open(row?: T): Promise<unknown>;
  protected abstract nameOf(row: T): string | undefined;
  protected abstract numberOf(row: T): string;

  ngOnInit(): void {
    void this.load();
  }

  async load(): Promise<void> {
    this.rows = await this.askList(this.fetch());
  }

  async edit(row?: T): Promise<void> {
    await this.open(row);
    await this.load();
  }

  async remove(row: T): Promise<void> {
    if ((await this.run(this.delete(row))) !== undefined) await this.load();
  }
}
