import { Component, inject } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { BackButton } from './base/back-button';
import { loginScreen } from './base/login-screen';
import { NavStack } from './base/navigation';

@Component({
  selector: 'app-root',
  imports: [IonApp, NavStack],
  template: '<ion-app><nav-stack [root]="first" /></ion-app>',
})
export class AppRoot {
  protected readonly first = loginScreen();

  constructor() {
    inject(BackButton).start();
  }
}
