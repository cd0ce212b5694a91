import { replaceRefusal, Reply } from '@app/core/entity/result';
import { Loader } from '@screens/base/loading/loader';

/** The rows of a refused list, told from an empty list by their identity. */
const REFUSED: never[] = [];

/**
 * A list behind a tab that is offered only if the server sends the list. While it loads, that is assumed. A
 * refusal is no failure.
 */
export class OptionalList<T> extends Loader<T[]> {
  constructor(read: () => Reply<T[]>, onLoaded?: () => unknown) {
    super(async () => replaceRefusal(await read(), REFUSED), onLoaded);
  }

  get isOffered(): boolean {
    return this.value ? this.value !== REFUSED : this.loading;
  }
}
