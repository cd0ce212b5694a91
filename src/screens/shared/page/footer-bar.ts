import { Component } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonToolbar } from '@ionic/angular/ion-toolbar';

/** The row of buttons at the foot of a screen. */
@Component({
  selector: 'footer-bar',
  imports: [IonFooter, IonToolbar],
  template: `
    <ion-footer>
      <ion-toolbar>
        <div class="actions"><ng-content /></div>
      </ion-toolbar>
    </ion-footer>
  `,
})
export class FooterBar {}
