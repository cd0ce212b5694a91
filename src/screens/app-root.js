/*
 * Defines the root component, which opens a navigation stack on the sign-in screen; `__decorate`
 * attaches the template before the class is exported.
 */
import { __decorate } from 'tslib';
import { Component } from '@angular/core';
import { IonApp } from '@ionic/angular';
import { loginScreen } from './base/login-screen';
import { NavStack } from './base/navigation';
let AppRoot = class AppRoot {
  first = loginScreen();
};
AppRoot = __decorate(
  [
    Component({
      selector: 'app-root',
      imports: [IonApp, NavStack],
      template: '<ion-app><nav-stack [root]="first" /></ion-app>',
    }),
  ],
  AppRoot,
);
export { AppRoot };
