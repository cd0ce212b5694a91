import { booleanAttribute, Component, EventEmitter, Input, Output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FormNumber } from '@screens/shared/form/form-number';

/** A line of a form for a number that a row of the settings keeps as a text. */
@Component({
  selector: 'setting-number',
  imports: [FormNumber, TranslatePipe],
  template: `
    <form-number
      [label]="label"
      [required]="required"
      [unit]="unit && (unit | translate)"
      [value]="value ? +value : undefined"
      (valueChange)="valueChange.emit('' + $event)"
    />
  `,
})
export class SettingNumber {
  @Input({ required: true }) label!: string;
  @Input({ transform: booleanAttribute }) required = false;
  @Input() unit?: string;
  @Input() value?: string;
  @Output() readonly valueChange = new EventEmitter<string>();
}
