import { Component, ContentChild, inject, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { addIcons } from 'ionicons';
import { ellipsisHorizontal } from 'ionicons/icons';
import { Choice, Dialogs } from '@screens/base/dialogs/dialogs';
import { RowOption } from '@screens/base/list/list-page';
import { DocumentBookmark } from '../document/document-bookmark';

addIcons({ ellipsisHorizontal });

/** The header button that opens the actions on a record. */
@Component({
  selector: 'action-menu',
  imports: [IonButton, IonIcon, TranslatePipe],
  template: `
    @if (choices.length) {
      <ion-button [attr.aria-label]="'Actions' | translate" (click)="choose()">
        <ion-icon slot="icon-only" name="ellipsis-horizontal" />
      </ion-button>
    }
  `,
})
export class ActionMenu<T extends object> {
  private readonly dialogs = inject(Dialogs);
  @Input({ required: true }) screen!: { record?: T; options: RowOption<T>[] };

  @ContentChild(DocumentBookmark) protected bookmark?: DocumentBookmark;

  protected get choices(): Choice[] {
    const { bookmark } = this;
    const { record, options } = this.screen;
    if (!record) return [];
    const choices: Choice[] = options
      .filter(({ show }) => !show || show(record))
      .map(({ text, color, run }) => ({
        text,
        danger: color === 'danger',
        run: () => run(record),
      }));
    if (bookmark?.isOffered) choices.push({ text: 'Bookmark', run: () => bookmark.add() });
    return choices;
  }

  protected choose(): Promise<void> {
    return this.dialogs.choose(this.choices);
  }
}
