import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslatePipe } from '@ngx-translate/core';

/** One tab of a segment bar. */
export interface Segment<V extends string> {
  value: V;
  text: string;
}

/** The tabs under a screen's title that switch between views of its record. */
@Component({
  selector: 'segment-bar',
  imports: [IonLabel, IonSegment, IonSegmentButton, IonToolbar, TranslatePipe],
  template: `
    <ion-toolbar>
      <ion-segment [value]="value" (ionChange)="choose($event.detail.value)">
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
  @Output() readonly valueChange = new EventEmitter<V>();

  protected choose(value: unknown): void {
    this.valueChange.emit(value as V);
  }
}
