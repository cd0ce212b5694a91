import { Component } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslatePipe } from '@ngx-translate/core';

/** The one row of a card that has nothing to list. */
@Component({
  selector: 'empty-row',
  imports: [IonItem, TranslatePipe],
  template: `
    <ion-item>
      <span class="quiet">{{ 'No Data' | translate }}</span>
    </ion-item>
  `,
})
export class EmptyRow {}
