/*
 * Puts two buttons into a footer and passes each click straight to the screen it was given,
 * keeping no state of its own.
 */
import { Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '@ngx-translate/core';
import { FooterBar } from '../page/footer-bar';

/** The footer of a filter: "Clear" and "Search". */
@Component({
  selector: 'filter-bar',
  imports: [FooterBar, IonButton, TranslatePipe],
  template: `
    <footer-bar>
      <ion-button fill="outline" (click)="screen.reset()">{{ 'Clear' | translate }}</ion-button>
      <ion-button (click)="screen.apply()">{{ 'Search' | translate }}</ion-button>
    </footer-bar>
  `,
})
export class FilterBar {
  /**
   * An object with these two methods is enough; `DateFilter` passes itself. What they return is
   * ignored, so either may be asynchronous.
   */
  @Input({ required: true }) screen!: { reset(): unknown; apply(): unknown };
}
