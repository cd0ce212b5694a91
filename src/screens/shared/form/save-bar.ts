import { Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '@ngx-translate/core';
import { FooterBar } from '../page/footer-bar';

/**
 * The footer of a form: the button that saves it, enabled once the record has loaded. The content
 * stands before that button: a total or another button.
 */
@Component({
  selector: 'save-bar',
  imports: [FooterBar, IonButton, TranslatePipe],
  template: `
    <footer-bar>
      <ng-content />
      <ion-button [color]="color" [disabled]="!screen.record" (click)="screen.saveAndClose()">
        {{ text | translate }}
      </ion-button>
    </footer-bar>
  `,
})
export class SaveBar {
  @Input({ required: true }) screen!: { record?: object; saveAndClose(): Promise<void> };
  @Input({ required: true }) text!: string;
  @Input() color: 'primary' | 'danger' = 'primary';
}
