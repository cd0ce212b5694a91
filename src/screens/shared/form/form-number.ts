import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslatePipe } from '@ngx-translate/core';
import { NumberField } from './form-field';

/** A line of a form for a number, with what it counts. */
@Component({
  selector: 'form-number',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormsModule, IonInput, IonItem, TranslatePipe],
  template: `
    <ion-item>
      <ion-input
        type="number"
        inputmode="decimal"
        [label]="label | translate"
        [required]="required"
        [disabled]="disabled"
        [ngModel]="shown"
        (ngModelChange)="type($event)"
      >
        @if (unit) {
          <span slot="end" class="quiet">{{ unit }}</span>
        }
      </ion-input>
    </ion-item>
  `,
})
export class FormNumber extends NumberField {
  @Input() unit?: string;
}
