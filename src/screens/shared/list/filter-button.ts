import { Component, inject, Input } from '@angular/core';
import { filterCircle, filterOutline } from 'ionicons/icons';
import { Navigation } from '@screens/base/navigation/navigation';
import { ScreenName, ScreenParams } from '@screens/registry';
import { IconButton } from '../page/icon-button';

/** The screens that are a `FilterPage`. */
type FilterName = {
  [N in ScreenName]: 'filter' extends keyof ScreenParams<N> ? N : never;
}[ScreenName];

/** In the header of a list: opens its filter, applies the answer, and shows that one is in force. */
@Component({
  selector: 'filter-button',
  imports: [IconButton],
  template: `
    <icon-button
      [icon]="isOn ? icons.filterCircle : icons.filterOutline"
      label="Filter"
      (click)="choose()"
    />
  `,
})
export class FilterButton {
  private readonly navigation = inject(Navigation);
  protected readonly icons = { filterCircle, filterOutline };
  @Input({ required: true }) popup!: FilterName;
  @Input({ required: true }) screen!: { query: object; load(): Promise<void> };
  /** The popup's last answer. */
  private filter?: ScreenParams<FilterName>['filter'];

  protected get isOn(): boolean {
    return Object.values(this.filter ?? {}).some(Boolean);
  }

  /** For a list that has dropped its filter by itself. */
  reset(): void {
    this.filter = undefined;
  }

  protected async choose(): Promise<void> {
    // The popup edits a copy, so that dismissing it changes nothing.
    const params: object | undefined = this.filter && { filter: { ...this.filter } };
    const filter = await this.navigation.modal(this.popup, params);
    if (!filter) return;
    this.filter = filter;
    Object.assign(this.screen.query, filter);
    await this.screen.load();
  }
}
