/*
 * Offers the `PERIODS` and hands the chosen code to the report. It keeps no choice of its own: the
 * value shown is the screen's `currAction`.
 */
import { Component, Input } from '@angular/core';
import { FormChoice } from '@screens/shared/form/form-choice';
import { PeriodReport, PERIODS } from './period-report';

/** The bar in which a report's period is chosen. */
@Component({
  selector: 'period-select',
  imports: [FormChoice],
  template: `
    <form-choice
      label="Period"
      [options]="periods"
      [value]="screen.currAction"
      (valueChange)="choose($event)"
    />
  `,
})
export class PeriodSelect {
  /**
   * Asks for just the two members it uses, whatever record the report has.
   */
  @Input({ required: true }) screen!: Pick<
    PeriodReport<object>,
    'currAction' | 'changeCurrReportData'
  >;
  protected readonly periods = PERIODS;

  protected choose(period: number): void {
    // Must come first, since `changeCurrReportData` derives the dates from it.
    this.screen.currAction = period;
    void this.screen.changeCurrReportData();
  }
}
