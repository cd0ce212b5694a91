import { Directive } from '@angular/core';
import { SessionPage } from '@screens/base/page/session-page';

/**
 * Chooses one kind of document. Its result is the kind's code, or 0 for all kinds. Its template is
 * `kind-filter.html`.
 */
@Directive()
export abstract class KindFilter extends SessionPage<number> {
  protected abstract readonly kinds: { code: number; text: string }[];
}
