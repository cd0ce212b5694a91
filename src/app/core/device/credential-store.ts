import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

/**
 * The phone's protected store. A browser has none that a page may write to, so nothing is kept
 * there: its own password manager fills the forms.
 */
@Injectable({ providedIn: 'root' })
export class CredentialStore {
  async get(key: string): Promise<string | undefined> {
    return (await (await this.storage())?.getItem(key)) ?? undefined;
  }

  async set(key: string, value: string): Promise<void> {
    await (await this.storage())?.setItem(key, value);
  }

  private async storage() {
    if (!Capacitor.isNativePlatform()) return undefined;
    return (await import('@aparajita/capacitor-secure-storage')).SecureStorage;
  }
}
