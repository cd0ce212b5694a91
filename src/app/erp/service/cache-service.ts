import { inject, Injectable } from '@angular/core';
import { KeyValueStore } from '@app/core/device/key-value-store';

@Injectable({ providedIn: 'root' })
export class CacheService {
  private readonly store = inject(KeyValueStore);

  /** Forgets the cached lists, and the remembered country and user name. */
  clearStorageData(): Promise<void> {
    return this.store.clear();
  }
}
