import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonItem } from '@ionic/angular/ion-item';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { TranslatePipe } from '@ngx-translate/core';
import { FormField } from './form-field';

/** A line of a form for a text of several lines. It grows with what is typed. */
@Component({
  selector: 'form-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormsModule, IonItem, IonTextarea, TranslatePipe],
  template: `
    <ion-item>
      <ion-textarea
        autoGrow
        labelPlacement="stacked"
        [label]="label | translate"
        [required]="required"
        [disabled]="disabled"
        [ngModel]="value"
        (ngModelChange)="valueChange.emit($event)"
      />
    </ion-item>
  `,
})
export class FormNote extends FormField<string> {}
