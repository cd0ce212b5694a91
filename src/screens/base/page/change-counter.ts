import { Injectable } from '@angular/core';

/** Counts the requests that the user has set off and the server has accepted, on any screen. */
@Injectable({ providedIn: 'root' })
export class ChangeCounter {
  count = 0;
}
