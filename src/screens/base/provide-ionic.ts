import { provideAppInitializer } from '@angular/core';
import { AngularDelegate, ConfigToken } from '@ionic/angular/common';
import { ModalController } from '@ionic/angular/modal-controller';
import { initialize, IonicConfig } from '@ionic/core/components';

/** Sets Ionic up as its own `provideIonicAngular` does, but without loading Angular's router. */
export function provideIonic(config: IonicConfig = {}) {
  return [
    { provide: ConfigToken, useValue: config },
    AngularDelegate,
    ModalController,
    provideAppInitializer(() => {
      // Without this class Ionic's stylesheet hides every component.
      document.documentElement.classList.add('ion-ce');
      initialize(config);
    }),
  ];
}
