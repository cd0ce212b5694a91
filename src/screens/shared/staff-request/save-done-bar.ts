/*
 * Offers "Save" and "Done" below a request form and leaves the work to that form: the first calls
 * its `saveAndStay`, the second its `save`. Both stay disabled until the form has a record.
 */
import { Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '@ngx-translate/core';
import { StaffRequest } from '@app/crm/entity/staff-request';
import { FooterBar } from '../page/footer-bar';
import { StaffRequestForm } from './staff-request-form';

/** The footer of a `StaffRequestForm`. */
@Component({
  selector: 'save-done-bar',
  imports: [FooterBar, IonButton, TranslatePipe],
  template: `
    <footer-bar>
      <ion-button fill="outline" [disabled]="!screen.record" (click)="screen.saveAndStay()">
        {{ 'Save' | translate }}
      </ion-button>
      <ion-button [disabled]="!screen.record" (click)="screen.save()">
        {{ 'Done' | translate }}
      </ion-button>
    </footer-bar>
  `,
})
export class SaveDoneBar<T extends StaffRequest> {
  /**
   * The form itself, not its record, as the template calls its methods.
   */
  @Input({ required: true }) screen!: StaffRequestForm<T>;
}
