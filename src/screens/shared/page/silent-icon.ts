import { Directive } from '@angular/core';

/** Hides every icon from screen readers: the text or the button's label beside it says enough. */
@Directive({ selector: 'ion-icon', host: { 'aria-hidden': 'true' } })
export class SilentIcon {}
