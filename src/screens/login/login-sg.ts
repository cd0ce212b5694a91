/*
 * Defines a small sign-in screen: a heading and one button inside the shared `screen-page`.
 */
import { Component } from '@angular/core';
import { IonButton } from '@ionic/angular';
import { ScreenPage } from '../shared/screen-page';

@Component({
  selector: 'login-sg',
  imports: [ScreenPage, IonButton],
  template: `<screen-page heading="Sign In"><ion-button>Sign In</ion-button></screen-page>`,
})
export class LoginSGPage {
  autologin = true;
}
