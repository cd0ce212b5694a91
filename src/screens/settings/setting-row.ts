/*
 * Draws one row of the settings, with an icon and a translated label.
 */
import { Component, Input } from '@angular/core';
import { kit } from '@screens/shared/page/kit';
import './settings-icons';

@Component({
  selector: 'setting-row',
  imports: [kit],
  template: `
    <ion-item button [detail]="opensScreen">
      <ion-icon slot="start" [name]="icon + '-outline'" color="medium" />
      <ion-label>{{ label | translate }}</ion-label>
    </ion-item>
  `,
})
export class SettingRow {
  @Input({ required: true }) label!: string;
  /**
   * Without its ending, which the template adds: `sync` becomes `sync-outline`.
   */
  @Input({ required: true }) icon!: string;
  /**
   * False leaves out the arrow, for a row that acts on the spot.
   */
  @Input() opensScreen = true;
}
