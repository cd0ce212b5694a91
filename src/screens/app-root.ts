import { Component } from '@angular/core';
import { IonApp } from '@ionic/angular';
import { loginScreen } from './base/login-screen';
import { NavStack } from './base/navigation';

@Component({
  selector: 'app-root',
  imports: [IonApp, NavStack],
  template: '<ion-app><nav-stack [root]="first" /></ion-app>',
})
export class AppRoot {
  protected readonly first = loginScreen();
}
