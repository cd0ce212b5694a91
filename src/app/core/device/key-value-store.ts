import { Injectable } from '@angular/core';
import { Preferences } from '@capacitor/preferences';

/**
 * Small texts that outlive the app. A device that is full, or a browser that blocks the storage,
 * keeps none, and the app works without. Nothing secret belongs here.
 */
@Injectable({ providedIn: 'root' })
export class KeyValueStore {
  async get(key: string): Promise<string | undefined> {
    const stored = await Preferences.get({ key }).catch(console.warn);
    return stored?.value ?? undefined;
  }

  async set(key: string, value: string): Promise<void> {
    // Without room for the new text, the former one must not be taken for it.
    await Preferences.set({ key, value }).catch(() => this.remove(key));
  }

  async remove(key: string): Promise<void> {
    await Preferences.remove({ key }).catch(console.warn);
  }

  async clear(): Promise<void> {
    await Preferences.clear().catch(console.warn);
  }
}
