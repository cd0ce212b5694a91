import { booleanAttribute, Component, Input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';
import { RemarkPipe } from '@app/core/util/pipes';

/** A read-only row for a text of several lines, which stands under its label. */
@Component({
  selector: 'detail-note',
  imports: [IonItem, IonLabel, RemarkPipe, TranslatePipe],
  template: `
    <ion-item>
      <ion-label>
        <p class="note-label">{{ label | translate }}</p>
        @if (rich) {
          <h3 class="lines" [innerHTML]="text | remark"></h3>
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
  /** Shows the text's simple markup as formatting. */
  @Input({ transform: booleanAttribute }) rich = false;
}
