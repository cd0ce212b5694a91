import { inject, Injectable } from '@angular/core';
import { CredentialStore } from '@app/core/device/credential-store';
import { KeyValueStore } from '@app/core/device/key-value-store';
import { SystemParam } from '@app/core/entity/system-param';

@Injectable({ providedIn: 'root' })
export class CacheService {
  private readonly store = inject(KeyValueStore);
  private readonly credentials = inject(CredentialStore);

  /** Forgets the cached lists, and the remembered country and account. The user's rights stay. */
  async clearStorageData(): Promise<void> {
    await Promise.all([this.store.clear(), this.credentials.remove(SystemParam.S_K_PASSWORD)]);
  }
}
