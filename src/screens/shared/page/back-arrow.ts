import { Directive, ElementRef, inject } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-back-button.js';
import { Navigation } from '@screens/base/navigation/navigation';

/**
 * Sends a tap on Ionic's back button to `Navigation.back`, so that a form can ask first. It takes the
 * place of Ionic's own directive, which would bring Angular's router along.
 */
@Directive({ selector: 'ion-back-button' })
export class BackArrow {
  constructor() {
    defineCustomElement();
    const navigation = inject(Navigation);
    const button: HTMLElement = inject(ElementRef).nativeElement;
    const back = (event: Event) => {
      event.stopPropagation();
      void navigation.back();
    };
    button.addEventListener('click', back, { capture: true });
  }
}
