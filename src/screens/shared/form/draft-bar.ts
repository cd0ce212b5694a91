import { Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslatePipe } from '@ngx-translate/core';
import { MoneyPipe } from '@app/core/util/pipes';

/** The foot of a document's form: what it comes to, and the ways to keep it. */
@Component({
  selector: 'draft-bar',
  imports: [IonButton, IonFooter, IonToolbar, MoneyPipe, TranslatePipe],
  template: `
    <ion-footer>
      <ion-toolbar>
        <div class="actions">
          <p>
            {{ 'Total' | translate }} {{ curr }}
            <strong class="amount">{{ total | money }}</strong>
          </p>
          <ion-button fill="outline" [disabled]="!screen.record" (click)="screen.save()">
            {{ 'Save' | translate }}
          </ion-button>
          <ion-button [disabled]="!screen.record" (click)="screen.done()">
            {{ 'Submit' | translate }}
          </ion-button>
        </div>
      </ion-toolbar>
    </ion-footer>
  `,
  styles: `
    p {
      flex: 1.4;
      margin: 0;
      align-self: center;
      color: var(--quiet);
      font-size: 13px;
    }
    strong {
      display: block;
      color: var(--ink);
      font-size: 18px;
    }
  `,
})
export class DraftBar {
  @Input({ required: true }) screen!: {
    record?: object;
    save(): Promise<void>;
    done(): Promise<void>;
  };
  @Input() total = 0;
  @Input() curr?: string;
}
