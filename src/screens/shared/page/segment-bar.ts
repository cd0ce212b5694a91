/*
 * Draws a row of tabs and reports which one is picked, without storing the choice itself. The
 * parent passes in the tabs and the current `value`; a pick makes the segment fire `ionChange`,
 * and `choose` sends the new value out through `valueChange`. While a loader in `waitsFor` is
 * still fetching its first value, the tabs take up their room but stay invisible, for five seconds
 * at most.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslatePipe } from '@ngx-translate/core';
import { AnyLoader } from '@screens/base/loading/loader';

/** One tab of a segment bar. */
export interface Segment<V extends string> {
  /**
   * Identifies the tab in the template's `track`, so it must be unique within one bar.
   */
  value: V;
  /**
   * A translation key, since the template puts it through the `translate` pipe.
   */
  text: string;
}

/** The tabs under a screen's title that switch between views of its record. */
@Component({
  selector: 'segment-bar',
  imports: [IonLabel, IonSegment, IonSegmentButton, IonToolbar, TranslatePipe],
  template: `
    <ion-toolbar>
      <ion-segment
        [class.awaited]="isAwaited"
        [value]="value"
        (ionChange)="choose($event.detail.value)"
      >
        @for (segment of segments; track segment.value) {
          <ion-segment-button [value]="segment.value">
            <ion-label>{{ segment.text | translate }}</ion-label>
          </ion-segment-button>
        }
      </ion-segment>
    </ion-toolbar>
  `,
  styles: `
    /* Texts that don't fit side by side go on in a second row. */
    ion-segment {
      display: flex;
      flex-wrap: wrap;
      width: auto;
    }
    /* A lost request takes a minute to fail, so after some seconds the tabs show without it. */
    ion-segment.awaited {
      visibility: hidden;
      animation: appear 0s 5s forwards;
    }
    @keyframes appear {
      to {
        visibility: visible;
      }
    }
    ion-segment.ios {
      flex: 1;
      margin: 0 8px 4px;
    }
    ion-segment-button.ios {
      --indicator-color: var(--card);
      font-size: 0.8125rem;
    }
    ion-segment-button.md {
      --color: var(--quiet);
      font-size: 0.875rem;
    }
    ion-label {
      line-height: 1.6;
    }
    ion-segment-button {
      --padding-start: 4px;
      --padding-end: 4px;
      flex: 1 0 auto;
      min-width: var(--target);
      min-height: var(--target);
      letter-spacing: 0;
      text-transform: none;
    }
  `,
})
export class SegmentBar<V extends string> {
  @Input({ required: true }) segments!: readonly Segment<V>[];
  @Input({ required: true }) value?: V;
  /**
   * What decides which tabs there are. Until it has loaded or failed, the bar only takes its room, since
   * a late tab would push another one under the finger.
   */
  @Input() waitsFor: readonly AnyLoader[] = [];
  /**
   * Paired with `value`, this lets a parent write `[(value)]`.
   */
  @Output() readonly valueChange = new EventEmitter<V>();

  /**
   * A loader that reloads while it still has a value doesn't count, so tabs already on show don't
   * vanish on a refresh. With an empty `waitsFor` the result is false and the tabs show at once.
   */
  protected get isAwaited(): boolean {
    return this.waitsFor.some(({ value, loading }) => loading && !value);
  }

  /**
   * The event's value is typed more widely than `V`. The cast holds because the buttons get their
   * values from `segments`.
   */
  protected choose(value: unknown): void {
    this.valueChange.emit(value as V);
  }
}
