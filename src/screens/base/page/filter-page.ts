import { Directive } from '@angular/core';
import { SessionPage } from './session-page';

/**
 * The popup of a `filter-button`. `F` holds fields of the list's query, and whatever else the popup
 * needs to show them again, such as a staff member's name beside the id.
 */
@Directive()
export abstract class FilterPage<F extends object> extends SessionPage<F> {
  filter = this.blank();

  /** The filter that lets every row pass: each of its fields is 0 or "". */
  protected abstract blank(): F;

  /** Closes with the filter, which the list then takes. */
  apply(): Promise<void> {
    return this.close(this.filter);
  }

  /** Closes with the filter that lets every row pass. */
  reset(): Promise<void> {
    return this.close(this.blank());
  }
}
