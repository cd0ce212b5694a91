/*
 * Lays out one form line with two separate targets: a tap on the item emits `pick`, a tap on the
 * icon beside it emits `scan`. It changes nothing itself. The parent handles both events, and the
 * chosen text comes back in through `value`.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';
import { scanOutline } from 'ionicons/icons';
import { IconButton } from '../page/icon-button';

/** A line of a form whose value is chosen on another screen, or found by scanning its code. */
@Component({
  selector: 'scan-pick',
  imports: [IconButton, IonItem, IonLabel, TranslatePipe],
  host: { class: 'row-with-button' },
  template: `
    <ion-item button detail (click)="pick.emit()">
      <ion-label>
        <p class="note-label">{{ label | translate }}</p>
        <h2>{{ value }}</h2>
      </ion-label>
    </ion-item>
    <icon-button [icon]="icons.scanOutline" label="Scan" (click)="scan.emit()" />
  `,
})
export class ScanPick {
  @Input({ required: true }) label!: string;
  /**
   * The parent must bind it, but it may be undefined: with nothing chosen yet, the line shows only
   * its label.
   */
  @Input({ required: true }) value?: string;
  @Output() readonly pick = new EventEmitter<void>();
  @Output() readonly scan = new EventEmitter<void>();

  protected readonly icons = { scanOutline };
}
