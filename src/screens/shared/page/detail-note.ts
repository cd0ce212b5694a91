import { Component, Input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';

/** A read-only row for a plain text of several lines, which stands under its label. */
@Component({
  selector: 'detail-note',
  imports: [IonItem, IonLabel, TranslatePipe],
  template: `
    <ion-item>
      <ion-label>
        <p>{{ label | translate }}</p>
        <h3 class="lines">{{ text }}</h3>
      </ion-label>
    </ion-item>
  `,
})
export class DetailNote {
  @Input({ required: true }) label!: string;
  @Input({ required: true }) text?: string;
}
