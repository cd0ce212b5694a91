import { booleanAttribute, Component, Input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';

/** A read-only row for a text of several lines, which stands under its label. */
@Component({
  selector: 'detail-note',
  imports: [IonItem, IonLabel, TranslatePipe],
  template: `
    <ion-item>
      <ion-label>
        <p class="note-label">{{ label | translate }}</p>
        @if (rich) {
          <h3 class="lines" [innerHTML]="text ?? ''"></h3>
        } @else {
          <h3 class="lines">{{ text }}</h3>
        }
      </ion-label>
    </ion-item>
  `,
})
export class DetailNote {
  @Input({ required: true }) label!: string;
  @Input({ required: true }) text?: string;
  /** Shows the text's markup as formatting, after Angular has sanitised it. */
  @Input({ transform: booleanAttribute }) rich = false;
}
