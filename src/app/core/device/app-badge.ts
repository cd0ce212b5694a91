import { inject, Injectable } from '@angular/core';
import { Notifications } from './notifications';

/** The number on the app's icon. */
@Injectable({ providedIn: 'root' })
export class AppBadge {
  private readonly notifications = inject(Notifications);
  private latest = 0;

  async set(count: number): Promise<void> {
    this.latest = count;
    const { Badge } = await import('@capawesome/capacitor-badge');
    try {
      const { display } = await Badge.checkPermissions();
      // An iPhone asks only once, for what the first request names: so that is the one for reminders.
      if (display === 'granted' || (count && (await this.notifications.mayNotify())))
        // While the phone was asked, another number may have come.
        await Badge.set({ count: this.latest });
    } catch {
      // Not every home screen and browser shows numbers.
    }
  }
}
