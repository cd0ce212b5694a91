/*
 * Translates between a toggle and the value that a record stores. The type of the current value
 * decides both how it is read and what is emitted: a boolean stays one, anything else is handled
 * as a code.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { TranslatePipe } from '@ngx-translate/core';
import { oneOf } from '@app/core/entity/code';
import { SystemParam } from '@app/core/entity/system-param';
import { FormField } from './form-field';

const { RS_YES, RS_NO } = SystemParam;
const isYes = oneOf(RS_YES);

/** A line of a form that is on or off: `RS_YES` or `RS_NO`, unless its value is a boolean. */
@Component({
  selector: 'form-switch',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [IonItem, IonToggle, TranslatePipe],
  template: `
    <ion-item>
      <ion-toggle
        [checked]="isOn"
        [disabled]="disabled"
        (ionChange)="change($event.detail.checked)"
      >
        {{ label | translate }}
      </ion-toggle>
    </ion-item>
  `,
})
export class FormSwitch<T extends number | boolean> extends FormField<T> {
  protected get isOn(): boolean {
    return typeof this.value === 'boolean' ? this.value : isYes(this.value);
  }

  protected change(on: boolean): void {
    // A field holding false emits true when switched on, and one holding `RS_NO` emits `RS_YES`.
    // An undefined value also yields a code, so a boolean field needs true or false from the
    // start.
    const value = typeof this.value === 'boolean' ? on : on ? RS_YES : RS_NO;
    this.valueChange.emit(value as T);
  }
}
