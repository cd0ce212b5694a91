import { Component, inject } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { keepFieldInView } from '@app/core/device/keyboard';
import { endLaunch } from '@app/core/device/launch';
import { watchTextSize } from '@app/core/device/text-size';
import { BackButton } from './base/navigation/back-button';
import { code } from './base/navigation/code';
import { focusScreens } from './base/navigation/focus';
import { loginScreen } from './base/navigation/login-screen';
import { NavStack } from './base/navigation/navigation';
import { correctOverlayRoles } from './base/navigation/overlays';
import { screens } from './registry';

/** Delay in ms before the code of the other screens is fetched. */
const PREFETCH_DELAY = 1000;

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
    keepFieldInView();
    void endLaunch();
    const entered = () => setTimeout(prefetchScreens, PREFETCH_DELAY);
    document.addEventListener('ionViewDidEnter', entered, { capture: true, once: true });
  }
}

/** Fetches all other screens while the user signs in, the first ones first, so that no tap waits for code. */
async function prefetchScreens(): Promise<void> {
  try {
    await screens.TabsPage();
    await screens.RegisterPage();
    await code();
  } catch {
    // Fetched again, and a failure told, when a screen is opened.
  }
}
