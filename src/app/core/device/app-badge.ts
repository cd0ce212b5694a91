import { Injectable } from '@angular/core';

/** The number on the app's icon. */
@Injectable({ providedIn: 'root' })
export class AppBadge {
  async set(count: number): Promise<void> {
    const { Badge } = await import('@capawesome/capacitor-badge');
    try {
      if (count) await Badge.requestPermissions();
      await Badge.set({ count });
    } catch {
      // Not every home screen and browser shows numbers.
    }
  }
}
