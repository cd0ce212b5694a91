/*
 * Adds navigation to a list of relations: `CustDetail` shows a company, and `CustCreate` edits or
 * adds one.
 */
import { Directive } from '@angular/core';
import { Rel } from '@app/crm/entity/rel';
import { RowOption } from '@screens/base/list/row-option';
import { RelList } from './rel-list';

/** A list from which customers or suppliers are opened, edited and added. */
@Directive()
export abstract class RelMgt extends RelList {
  override readonly options: RowOption<Rel>[] = [
    { text: 'Edit', color: 'medium', run: (rel) => this.edit(rel) },
  ];

  /**
   * The role becomes the name of the parameter: a role `x` passes `{ x: true }`, and no `entId`,
   * unlike an edit.
   */
  protected override readonly add?: () => unknown = () =>
    this.navigation.push('CustCreate', { [this.side.role]: true });

  protected open(rel: Rel): void {
    void this.navigation.push('CustDetail', { entId: rel[this.side.id] });
  }

  private edit(rel: Rel): void {
    void this.navigation.push('CustCreate', { entId: rel[this.side.id] });
  }
}
