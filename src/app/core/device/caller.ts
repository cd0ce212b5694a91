import { Injectable } from '@angular/core';
import { numberToDial } from '@app/core/entity/field-checks';

/** Hands a telephone number or a mail address to the app that the device has for it. */
@Injectable({ providedIn: 'root' })
export class Caller {
  call(tel: string): void {
    location.href = `tel:${numberToDial(tel)}`;
  }

  mail(address: string): void {
    // Mail apps look for the "@" as it is.
    location.href = `mailto:${encodeURIComponent(address).replace('%40', '@')}`;
  }
}
