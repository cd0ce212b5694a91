/*
 * Wraps the browser's date field so that its parent hears only of valid days. A change is emitted
 * if the field passes its own checks, and leaving the field puts back the value the parent holds.
 * So 2009-12-31 or a cleared field is never emitted and disappears on blur.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { getCurrYear } from '@app/core/util/data-converter';

/** A day that a report is asked for. It reports only days from 2010 to the end of this year. */
@Component({
  selector: 'report-date',
  imports: [TranslatePipe],
  template: `
    <label>
      {{ label | translate }}
      <input
        #field
        type="date"
        required
        min="2010-01-01"
        [max]="currYear + '-12-31'"
        [value]="value"
        (change)="field.validity.valid && valueChange.emit(field.value)"
        (blur)="field.value = value"
      />
    </label>
  `,
  styles: `
    :host {
      display: inline-block;
      box-sizing: border-box;
      width: 50%;
      padding: 0 12px 10px;
      color: var(--quiet);
      font-size: 0.8125rem;
    }
    input {
      display: flex;
      align-items: center;
      box-sizing: border-box;
      width: 100%;
      min-height: var(--target);
      margin-top: 4px;
      padding: 0 6px;
      border: 0;
      border-radius: 10px;
      background: var(--ground);
      color: var(--ink);
      font: inherit;
      /* An iPhone, which is 375 px wide, zooms in on what is smaller than 16 px. */
      font-size: clamp(14px, 4.27vw, 16px);
    }
  `,
})
export class ReportDate {
  @Input({ required: true }) label!: string;
  /** "YYYY-MM-DD" */
  @Input({ required: true }) value!: string;
  /**
   * The parent has to bind the new day back to value, or the old one returns on blur.
   */
  @Output() readonly valueChange = new EventEmitter<string>();
  /**
   * Read once when the component is created; it makes the latest day that can be chosen, such as
   * 2020-12-31 for 2020.
   */
  protected readonly currYear = getCurrYear();
}
