/*
 * Gives screens a common frame and fills it with the content they project into its slots. The
 * header offers "Close" when the screen sits in a modal, beside Ionic's back button. The
 * decorators are applied by plain calls after the class is defined, first to the input and then to
 * the class, and the export comes last.
 */
import { __decorate } from 'tslib';
import { Component, inject, Input } from '@angular/core';
import {
  IonBackButton,
  IonButton,
  IonButtons,
  IonContent,
  IonHeader,
  IonModalToken,
  IonTitle,
  IonToolbar,
} from '@ionic/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { Navigation } from '../base/navigation';
/**
 * The frame of every screen: its title and the way back, the buttons marked `start` and `end`,
 * further toolbars marked `toolbar`, the content, and a footer marked `footer`.
 */
let ScreenPage = class ScreenPage {
  /**
   * A translation key, translated in the template.
   */
  heading;
  navigation = inject(Navigation);
  /**
   * Null outside a modal, which removes the "Close" button.
   */
  modal = inject(IonModalToken, { optional: true });
};
// Makes `heading` an input that parents must bind; without this call it would be an ordinary
// field.
__decorate([Input({ required: true })], ScreenPage.prototype, 'heading', void 0);
// `__decorate` returns the class to use from here on, hence the assignment and the `let` above.
ScreenPage = __decorate(
  [
    Component({
      selector: 'screen-page',
      imports: [
        IonBackButton,
        IonButton,
        IonButtons,
        IonContent,
        IonHeader,
        IonTitle,
        IonToolbar,
        TranslatePipe,
      ],
      host: { class: 'ion-page' },
      template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start">
          @if (modal) {
            <ion-button class="close-modal" (click)="navigation.close()">
              {{ 'Close' | translate }}
            </ion-button>
          }
          <ion-back-button [text]="''" [attr.aria-label]="'Back' | translate" />
          <ng-content select="[start]" />
        </ion-buttons>
        <ion-title>{{ heading | translate }}</ion-title>
        <ion-buttons slot="end"><ng-content select="[end]" /></ion-buttons>
      </ion-toolbar>
      <ng-content select="[toolbar]" />
    </ion-header>
    <ion-content><ng-content /></ion-content>
    <ng-content select="[footer]" />
  `,
    }),
  ],
  ScreenPage,
);
export { ScreenPage };
