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
      <ion-label class="field-label">{{ label | translate }}</ion-label>
      <ion-label class="field-value lines">{{ text }}</ion-label>
    </ion-item>
  `,
})
export class DetailLine {
  @Input({ required: true }) label!: string;
  @Input({ required: true }) text?: string | number | null;
  @Output() readonly act = new EventEmitter<void>();
}
