/*
 * Draws the staff of any `StaffPicker` under their letters and hands a tapped row back to it. It
 * keeps no state of its own.
 */
import { Component, Input } from '@angular/core';
import { kit } from '@screens/shared/page/kit';
import { StaffPicker } from './staff-picker';

/** The rows of a staff picker, under their initials. */
@Component({
  selector: 'staff-names',
  imports: [kit],
  template: `
    <record-list [loader]="picker.loader" [groupBy]="picker.letter">
      <ion-item
        *row="picker.loader; let staff"
        button
        [detail]="false"
        (click)="picker.selectCurrStaff(staff)"
      >
        <ion-label>{{ staff.fullName }}</ion-label>
      </ion-item>
    </record-list>
  `,
})
export class StaffNames {
  /**
   * The template uses its `loader`, `letter` and `selectCurrStaff`, which therefore have to stay
   * public.
   */
  @Input({ required: true }) picker!: StaffPicker;
}
