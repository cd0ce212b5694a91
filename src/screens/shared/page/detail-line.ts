import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';

/** A read-only row with a label and a value. It can be tapped if `act` is bound. */
@Component({
  selector: 'detail-line',
  imports: [IonItem, IonLabel, TranslatePipe],
  template: `
    <ion-item [button]="act.observed && !!text" [detail]="false" (click)="text && act.emit()">
      <ion-label>{{ label | translate }}</ion-label>
      <ion-label class="lines value">{{ text }}</ion-label>
    </ion-item>
  `,
  styles: `
    ion-label {
      flex: 0 1 auto;
      width: auto;
    }
    .value {
      flex-shrink: 0;
      max-width: 75%;
      margin-inline: auto 0;
      text-align: end;
    }
  `,
})
export class DetailLine {
  @Input({ required: true }) label!: string;
  @Input({ required: true }) text?: string | number | null;
  @Output() readonly act = new EventEmitter<void>();
}
