import { Component, inject } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { endLaunch } from '@app/core/device/launch';
import { BackButton } from './base/back-button';
import { loginScreen } from './base/login-screen';
import { NavStack } from './base/navigation';
import { screens } from './registry';

/** When the first screen stands, in milliseconds. */
const SETTLED = 1500;

@Component({
  selector: 'app-root',
  imports: [IonApp, NavStack],
  template: '<ion-app><nav-stack [root]="first" /></ion-app>',
})
export class AppRoot {
  protected readonly first = loginScreen();

  constructor() {
    inject(BackButton).start();
    void endLaunch();
    setTimeout(fetchHome, SETTLED);
  }
}

/** While the user types a password, the screens behind it are fetched. */
function fetchHome(): void {
  void screens.TabsPage();
  void screens.BusinessPage();
}
