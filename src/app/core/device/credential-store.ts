import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

/**
 * The phone's protected store. A browser has none that a page may write to, so nothing is kept
 * there: its own password manager fills the forms.
 */
@Injectable({ providedIn: 'root' })
export class CredentialStore {
  async get(key: string): Promise<string | undefined> {
    if (!Capacitor.isNativePlatform()) return undefined;
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    // A phone can lose the key to what it has kept, and the user then types it again.
    return (await SecureStorage.getItem(key).catch(console.warn)) ?? undefined;
  }

  async set(key: string, value: string): Promise<void> {
    if (!Capacitor.isNativePlatform()) return;
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    await SecureStorage.setItem(key, value);
  }

  async remove(key: string): Promise<void> {
    if (!Capacitor.isNativePlatform()) return;
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    await SecureStorage.removeItem(key);
  }
}
