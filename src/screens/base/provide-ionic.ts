import { provideAppInitializer } from '@angular/core';
import type { AnimationBuilder } from '@ionic/angular';
import { AngularDelegate, ConfigToken } from '@ionic/angular/common';
import { ModalController } from '@ionic/angular/modal-controller';
import {
  initialize,
  IonicConfig,
  iosTransitionAnimation,
  mdTransitionAnimation,
} from '@ionic/core/components';

type TransitionOptions = Parameters<typeof mdTransitionAnimation>[1];

/**
 * The platform's own. Ionic would fetch it when the first screen opens, which stays blank if the
 * connection is lost by then.
 */
const navAnimation: AnimationBuilder = (nav, options: TransitionOptions) =>
  options.mode === 'ios'
    ? iosTransitionAnimation(nav, options)
    : mdTransitionAnimation(nav, options);

/** Sets Ionic up as its own `provideIonicAngular` does, but without loading Angular's router. */
export function provideIonic(config: IonicConfig = {}) {
  return [
    { provide: ConfigToken, useValue: config },
    AngularDelegate,
    ModalController,
    provideAppInitializer(() => {
      // Without this class Ionic's stylesheet hides every component.
      document.documentElement.classList.add('ion-ce');
      initialize({ navAnimation, ...config });
    }),
  ];
}
