/*
 * Draws a document's footer and passes each tap on to the screen it was given. It holds no state:
 * the total arrives already worked out, and saving, submitting and closing are left to the
 * screen's own methods.
 */
import { Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '@ngx-translate/core';
import { MoneyPipe } from '@app/core/util/pipes';
import { FooterBar } from '../page/footer-bar';

/** The footer of a form that is submitted: that button and, where given, a total and a save button. */
@Component({
  selector: 'draft-bar',
  imports: [FooterBar, IonButton, MoneyPipe, TranslatePipe],
  template: `
    <footer-bar>
      @if (total !== undefined) {
        <p>
          {{ 'Total' | translate }} {{ curr }}
          <strong class="amount">{{ total | money }}</strong>
        </p>
      }
      @if (saveText) {
        <ion-button fill="outline" [disabled]="!screen.record" (click)="screen.saveAndClose()">
          {{ saveText | translate }}
        </ion-button>
      }
      <ion-button [disabled]="!screen.record" (click)="screen.submitAndClose()">
        {{ submitText | translate }}
      </ion-button>
    </footer-bar>
  `,
  styles: `
    p {
      flex: 1.4;
      margin: 0;
      align-self: center;
      color: var(--quiet);
      font-size: 0.8125rem;
    }
    strong {
      display: block;
      color: var(--ink);
      font-size: 1.125rem;
    }
  `,
})
export class DraftBar {
  /**
   * Any object of this shape will do. While `record` is unset both buttons are disabled, so a tap
   * can't save or submit before there is a record.
   */
  @Input({ required: true }) screen!: {
    record?: object;
    saveAndClose(): Promise<void>;
    submitAndClose(): Promise<void>;
  };
  @Input({ required: true }) submitText!: string;
  /**
   * An empty text hides the save button just as a missing one does.
   */
  @Input() saveText?: string;
  /**
   * Compared with undefined, so a total of 0 is still shown.
   */
  @Input() total?: number;
  /**
   * Appears only together with a total.
   */
  @Input() curr?: string;
}
