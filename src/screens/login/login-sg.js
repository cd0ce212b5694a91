/*
 * Defines a small sign-in screen with a heading and a button, as a plain class to which
 * `__decorate` applies the component's metadata.
 */
import { __decorate } from 'tslib';
import { Component } from '@angular/core';
import { IonButton } from '@ionic/angular';
import { ScreenPage } from '../shared/screen-page';
let LoginSGPage = class LoginSGPage {
  autologin = true;
};
// The result is assigned back because a decorator may return another class, which is why the
// binding is a `let`.
LoginSGPage = __decorate(
  [
    Component({
      selector: 'login-sg',
      imports: [ScreenPage, IonButton],
      template: `<screen-page heading="Sign In"><ion-button>Sign In</ion-button></screen-page>`,
    }),
  ],
  LoginSGPage,
);
export { LoginSGPage };
