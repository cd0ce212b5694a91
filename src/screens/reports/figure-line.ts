/*
 * Puts two pairs of label and value at opposite ends of a flex line. Where the width doesn't
 * suffice, the second pair wraps below the first and its automatic margin still keeps it at the
 * far end.
 */
import { Component, Input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * The label goes through the translation, the value is printed as given, so a caller formats
 * amounts beforehand.
 */
type Figure = [label: string, value: string | number];

/** Two labelled figures at the ends of a line, so that those of rows and footer form columns. */
@Component({
  selector: 'figure-line',
  imports: [TranslatePipe],
  template: `
    @for (figure of [left, right]; track $index) {
      <div>
        <small class="quiet">{{ figure[0] | translate }}</small>
        <strong class="amount">{{ figure[1] }}</strong>
      </div>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex: 1;
      flex-wrap: wrap;
      align-items: end;
      justify-content: space-between;
      gap: 4px 12px;
      padding-block: 4px;
    }
    :host-context(ion-footer) {
      padding: 0 4px;
    }
    div:last-child {
      margin-inline-start: auto;
      text-align: end;
    }
    small {
      display: block;
      font-size: 0.8125rem;
    }
  `,
})
export class FigureLine {
  @Input({ required: true }) left!: Figure;
  @Input({ required: true }) right!: Figure;
}
