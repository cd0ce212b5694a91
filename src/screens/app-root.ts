import { Component, inject } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { endLaunch } from '@app/core/device/launch';
import { watchTextSize } from '@app/core/device/text-size';
import { BackButton } from './base/navigation/back-button';
import { focusScreens } from './base/navigation/focus';
import { loginScreen } from './base/navigation/login-screen';
import { NavStack } from './base/navigation/navigation';
import { correctOverlayRoles } from './base/navigation/overlays';
import { screens } from './registry';

/** Delay in ms before the home screens are preloaded. */
const PRELOAD_DELAY = 1000;

@Component({
  selector: 'app-root',
  imports: [IonApp, NavStack],
  template: '<ion-app><nav-stack [root]="first" /></ion-app>',
})
export class AppRoot {
  protected readonly first = loginScreen();

  constructor() {
    inject(BackButton).start();
    correctOverlayRoles();
    focusScreens();
    watchTextSize();
    void endLaunch();
    const entered = () => setTimeout(preloadHome, PRELOAD_DELAY);
    document.addEventListener('ionViewDidEnter', entered, { capture: true, once: true });
  }
}

/** Loads the code of the home screens while the user signs in. */
function preloadHome(): void {
  void screens.TabsPage();
  void screens.BusinessPage();
}
