/*
 * Gathers what can be done with the screen's record and shows its button only if there is
 * something. The template and `choose()` read the same `choices` getter, which combines the
 * screen's options with the bookmark, if one is placed inside this component.
 */
import { Component, ContentChild, inject, Input } from '@angular/core';
import { ellipsisHorizontal } from 'ionicons/icons';
import { Choice, Dialogs } from '@screens/base/dialogs/dialogs';
import { RowOption } from '@screens/base/list/row-option';
import { DocumentBookmark } from '../document/document-bookmark';
import { choicesFor } from '../list/row-options';
import { IconButton } from './icon-button';

/** The header button that opens the actions on a record. */
@Component({
  selector: 'action-menu',
  imports: [IconButton],
  template: `
    @if (choices.length) {
      <icon-button [icon]="icons.ellipsisHorizontal" label="Actions" (click)="choose()" />
    }
  `,
})
export class ActionMenu<T extends object> {
  private readonly dialogs = inject(Dialogs);
  protected readonly icons = { ellipsisHorizontal };
  @Input({ required: true }) screen!: { record?: T; options: RowOption<T>[] };

  @ContentChild(DocumentBookmark) protected bookmark?: DocumentBookmark;

  /**
   * Built anew at each read, so the button appears once the record is there and a tap offers what
   * holds at that moment. It runs with change detection and must therefore stay cheap and change
   * nothing.
   */
  protected get choices(): Choice[] {
    const { bookmark } = this;
    const { record, options } = this.screen;
    if (!record) return [];
    const choices = choicesFor(record, options);
    // Comes last, after the screen's own options.
    if (bookmark?.isOffered) choices.push({ text: 'Bookmark', run: () => bookmark.add() });
    return choices;
  }

  protected choose(): Promise<void> {
    return this.dialogs.choose(this.choices);
  }
}
