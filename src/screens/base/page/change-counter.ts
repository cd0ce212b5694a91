import { Injectable } from '@angular/core';

/** Counts the changes that users have sent, on any screen. */
@Injectable({ providedIn: 'root' })
export class ChangeCounter {
  /** Those that the server has accepted. */
  count = 0;
  /** Those without an answer, which may be stored all the same. */
  unanswered = 0;
}
