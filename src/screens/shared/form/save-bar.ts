import { Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslatePipe } from '@ngx-translate/core';

/** The foot of a form: Save, once there is something to save. */
@Component({
  selector: 'save-bar',
  imports: [IonButton, IonFooter, IonToolbar, TranslatePipe],
  template: `
    <ion-footer>
      <ion-toolbar>
        <div class="actions">
          <ion-button [disabled]="!screen.record" (click)="screen.save()">
            {{ 'Save' | translate }}
          </ion-button>
        </div>
      </ion-toolbar>
    </ion-footer>
  `,
})
export class SaveBar {
  @Input({ required: true }) screen!: { record?: object; save(): Promise<void> };
}
