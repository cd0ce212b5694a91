import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormChoice } from './form-choice';
import { FormField } from './form-field';

const HOURS = Array.from({ length: 24 }, (_, hour) => String(hour).padStart(2, '0'));

/** A line of a form for a time ("HH:mm") on a full or half hour. A time field would take any minute. */
@Component({
  selector: 'form-half-hour',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormChoice],
  template: `
    <form-choice
      key="time"
      text="time"
      [label]="label"
      [required]="required"
      [options]="times"
      [former]="value"
      [value]="value"
      (valueChange)="valueChange.emit($event)"
    />
  `,
})
export class FormHalfHour extends FormField<string> {
  protected readonly times = HOURS.flatMap((hour) => [
    { time: `${hour}:00` },
    { time: `${hour}:30` },
  ]);
}
