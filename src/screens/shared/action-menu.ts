/*
 * Shows an ellipsis button that opens a dialog with the options for the screen's current record.
 * The record and its options are read from `screen` each time they are needed, so the button
 * appears once a record is there with at least one option to offer. An option without a `show`
 * test is always offered.
 */
import { Component, inject, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { addIcons } from 'ionicons';
import { ellipsisHorizontal } from 'ionicons/icons';
import { Dialogs } from '../base/dialogs';
import { RowOption } from '../base/list-page';

addIcons({ ellipsisHorizontal });

/** In the header of a record: what can be done with it. */
@Component({
  selector: 'action-menu',
  imports: [IonButton, IonIcon, TranslatePipe],
  template: `
    @if (offered.length) {
      <ion-button [attr.aria-label]="'Actions' | translate" (click)="choose()">
        <ion-icon slot="icon-only" name="ellipsis-horizontal" />
      </ion-button>
    }
  `,
})
export class ActionMenu<T extends object> {
  private readonly dialogs = inject(Dialogs);
  @Input({ required: true }) screen!: { record?: T; options: RowOption<T>[] };

  protected get offered(): RowOption<T>[] {
    const { record, options } = this.screen;
    return record ? options.filter(({ show }) => !show || show(record)) : [];
  }

  protected choose(): Promise<void> {
    // The button exists only while `offered` has entries, which takes a record. Held in a
    // constant, it stays the record that `run` receives, even if the screen gets another one while
    // the dialog is open.
    const record = this.screen.record!;
    return this.dialogs.choose(
      this.offered.map(({ text, color, run }) => ({
        text,
        danger: color === 'danger',
        run: () => run(record),
      })),
    );
  }
}
