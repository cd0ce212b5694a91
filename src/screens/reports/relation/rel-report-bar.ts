/*
 * Lets the user choose what a relation report covers and writes each choice straight into the
 * report's screen. A new day calculates at once and a new company loads at once, while the two
 * dates of a stage report are only stored until something loads the screen.
 */
import { Component, Input } from '@angular/core';
import { FormChoice } from '@screens/shared/form/form-choice';
import { ReportDate } from '../report-date';
import { RelReportBase } from './rel-report-base';

/** The bar in which a relation report's day or period and its relation are chosen. */
@Component({
  selector: 'rel-report-bar',
  imports: [FormChoice, ReportDate],
  template: `
    @if (screen.isStage) {
      <report-date label="Start Date" [(value)]="screen.startDate" />
      <report-date label="End Date" [(value)]="screen.endDate" />
    } @else {
      <report-date
        label="Date"
        [(value)]="screen.bizDate"
        (valueChange)="screen.changeCurrReportDate()"
      />
    }
    <form-choice
      label="Company"
      key="entId"
      text="name"
      [options]="screen.relSupplierList"
      [(value)]="screen.currEntId"
      (valueChange)="screen.changeCurrRelData()"
    />
  `,
})
export class RelReportBar {
  /**
   * The report itself and not a copy, so the bar keeps no state of its own.
   */
  @Input({ required: true }) screen!: Omit<RelReportBase<object>, 'loader' | 'options'>;
}
